import { observer } from 'mobx-react-lite';
import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { writeBound } from '../../../core/bound';
import { spacing } from '../../../core/theme';
import { cleanObj } from '../../../core/Utils';
import { Button } from '../basics/Button';
import { AddViewFooter } from '../fields/AddViewFooter';
import { Dialog } from '../frames/Dialog';
import { fieldName } from './FieldFrame';
import { FieldGroup } from './FieldGroup';
import type { FormProps } from './Form';
import { FormFooterButton } from './FormFooterButton';
import type { AddFormRow, FieldDescriptor, FieldEvents, FieldProps } from './fields';
import { flattenRows } from './flattenRows';
import type { FormHandle } from './formHandle';
import { useFieldHandle } from './useField';
import { useSharedRows } from './useSharedRows';

type Props = FieldProps<'addForm'> &
  FieldEvents & {
    NestedForm: ComponentType<FormProps>;
    /** The fields of the form around the editor, itself among them. */
    formData?: FieldDescriptor[];
  };

/** A list of like rows. Each is typed into a form of its own, in a dialog. */
export const RowEditor = observer((props: Props) => {
  const { id, model, title, buttonTitle = '+ Add', editable: isLocked, NestedForm } = props;
  const rows = useSharedRows({ given: props.initialValue, model, modelKey: 'addformDataKey' });
  const [isOpen, setOpen] = useState(false);
  const form = useRef<FormHandle>(undefined);
  /** The form whose row is being added: a second press must not add it again. */
  const adding = useRef<FormHandle>(undefined);
  const unmark = useRef<() => void>(undefined);

  useFieldHandle(
    id,
    {
      getValue: () => {
        const flat = flattenRows(rows);
        writeBound(model, id, flat);
        return flat;
      },
      getFormData: () => form.current?.getForm() ?? {},
    },
    props.handleRef,
  );

  const open = () => {
    props.onOpen?.();
    unmark.current = keepMarks(props.form);
    setOpen(true);
  };
  const close = () => {
    form.current = undefined;
    unmark.current?.();
    setOpen(false);
  };

  /** Adds a row. Answers false when a field is missing or a file could not be sent: the dialog stays open. */
  const collect = async (nested: FormHandle): Promise<boolean> => {
    const values = nested.getForm();
    const row = await nested.getFormForAddForm((entries) => isComplete(entries, props.form));
    if (!row || form.current !== nested) return false;
    // The host may look something up and refuse the row. It does so in the descriptor.
    await props.onAddPressValue?.(values);
    const descriptor = props.formData?.find((field) => field.id === id);
    const { disableAddData } = descriptor?.type === 'addForm' ? descriptor : props;
    if (!disableAddData) rows.push(cleanObj(row));
    return true;
  };

  const add = async () => {
    const nested = form.current;
    if (!nested || adding.current === nested) return;
    if (props.onAddPress) {
      props.onAddPress();
      close();
      return;
    }
    adding.current = nested;
    const isDone = await collect(nested);
    if (adding.current === nested) adding.current = undefined;
    if (isDone && form.current === nested) close();
  };

  const name = fieldName(title, buttonTitle);
  return (
    <FieldGroup title={title} name={name}>
      {!isLocked && (
        <Button
          preset="outline"
          text={buttonTitle}
          onPress={open}
          style={[styles.addButton, props.buttonContainerStyle]}
        />
      )}
      <AddViewFooter data={rows} editable={isLocked} DeletedValue={props.DeletedValue} />
      {!isLocked && (
        <Dialog isVisible={isOpen} title={name} onClose={close} scroll={false}>
          <NestedForm
            formData={props.form ?? []}
            handleRef={(handle) => {
              form.current = handle;
            }}
            onChange={props.onChange}
            onChangeWithId={props.onChangeWithId}
            enableAutomaticScroll
            formStyle={styles.form}
            contentStyle={styles.formContent}
          />
          {props.operationButton && (
            <Button
              preset="outline"
              text={props.operationButton}
              onPress={() => props.operationHandlePress?.()}
              style={props.operationButtonStyle}
            />
          )}
          <FormFooterButton secondButton="Add" firstButtonClick={close} secondButtonClick={add} />
        </Dialog>
      )}
    </FieldGroup>
  );
});

/** Pickers mark the choice in their descriptors. The next row starts with the marks that these have now. */
function keepMarks(form: FieldDescriptor[] = []): () => void {
  const options = form.flatMap((field) => (field.type === 'picker' ? field.data : []));
  const marks = options.map(({ show, selected }) => ({ show, selected }));
  return () => {
    for (const [index, option] of options.entries()) Object.assign(option, marks[index]);
  };
}

function isComplete(row: AddFormRow, form: FieldDescriptor[] = []): boolean {
  return form.every(({ id, require }) => !require || !id || !!row[id]);
}

const styles = StyleSheet.create({
  addButton: { alignSelf: 'flex-end', marginTop: spacing[2], minHeight: 44, minWidth: '50%' },
  form: { elevation: 0, padding: 0, shadowOpacity: 0 },
  formContent: { padding: 0, paddingBottom: spacing[2] },
});
