/*
 * Shows the rows of a field and adds new ones through a dialog. Opening it creates an entry, a
 * separate object that the nested form types into, so the list stays as it is until the end.
 * Adding goes in a fixed order: collect the values, check them, ask `accept`, upload the picked
 * documents, then push the row and close. A stop at any step leaves the dialog and its entry in
 * place for another try. The nested form comes in as a property, and `Form` is imported for its
 * type alone.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { GENERIC_FAILURE } from '../../../core/answers';
import { readBound, writeBound } from '../../../core/bound';
import { useStores } from '../../../core/stores';
import { spacing } from '../../../core/theme';
import { showToast } from '../../../core/Utils';
import { Button } from '../basics/Button';
import { useOnePress } from '../basics/useOnePress';
import { isPickedFile } from '../choosers/useFilePicker';
import { AddViewFooter } from '../fields/AddViewFooter';
import { Dialog } from '../frames/Dialog';
import { Loader } from '../frames/Loader';
import { FieldError, useFault } from './FieldError';
import { fieldName } from './FieldFrame';
import { FieldGroup } from './FieldGroup';
import type { FormProps } from './Form';
import { FormFooterButton } from './FormFooterButton';
import type { AddFormRow, FieldProps } from './fields';
import type { FormHandle } from './formHandle';
import { rowOf } from './rows';
import { useFieldHandle } from './useField';
import { useFieldList } from './useFieldList';
import { useRows } from './useRows';

type Props = FieldProps<'addForm'> & { NestedForm: ComponentType<FormProps> };

const EMPTY = 'Please enter value';

/** A list of like rows, which the model holds under the field's id. Each is typed into a form of its own, in a dialog. */
export const RowEditor = observer((props: Props) => {
  const { id, model, title, buttonTitle = '+ Add', editable: isLocked } = props;
  const rows = useRows(model, id);
  /** What the open dialog types into. */
  const [entry, setEntry] = useState<object>();
  // Set once the form has asked for the value, so an untouched editor shows no message. The
  // message also depends on there being no rows: the first row removes it, and deleting the last
  // one brings it back.
  const [isMissing, setMissing] = useState(false);

  const fault = useFault(isMissing && rows.length === 0 && EMPTY);
  const control = useFieldHandle(
    id,
    {
      getValue: () => {
        setMissing(!!props.require);
        return rows;
      },
      // Worked out from the rows and not from `isMissing`, which changes only with the next
      // render.
      hasError: () => !!props.require && rows.length === 0,
    },
    props.handleRef,
  );

  const name = fieldName(title, buttonTitle);
  return (
    <FieldGroup title={title} name={name}>
      {!isLocked && (
        <Button
          ref={control}
          {...fault.control}
          preset="outline"
          text={buttonTitle}
          onPress={() => setEntry(props.entry?.() ?? observable({}))}
          style={styles.addButton}
        />
      )}
      <AddViewFooter data={rows} editable={isLocked} DeletedValue={props.DeletedValue} />
      <FieldError {...fault} />
      {entry && !isLocked && (
        <RowDialog
          {...props}
          title={name ?? ''}
          entry={entry}
          rows={rows}
          onClose={() => setEntry(undefined)}
        />
      )}
    </FieldGroup>
  );
});

interface DialogProps extends Omit<Props, 'entry'> {
  title: string;
  entry: object;
  /**
   * The list that the editor itself shows; pushing to it is what adds the row.
   */
  rows: AddFormRow[];
  onClose(): void;
}

/** The form of one row. It stays open, with all that was typed, until the row is in the list. */
const RowDialog = observer(({ NestedForm, form, accept, entry, rows, title, onClose }: DialogProps) => {
  const { GlobalStore } = useStores();
  const fields = useFieldList(entry, typeof form === 'function' ? form(entry) : form);
  const handle = useRef<FormHandle>(null);
  // A ref, because a running `add` must see the present state after its awaits; a state value
  // would be the one from the render it started in.
  const isClosed = useRef(false);
  useEffect(
    () => () => {
      isClosed.current = true;
    },
    [],
  );

  /** Uploads the documents picked for the row. Answers what stopped that. */
  const upload = async () => {
    // One document at a time, and the first failure ends it. If the second fails, the first one's
    // stored record is already in the entry.
    for (const field of fields) {
      const file = readBound(entry, field.id);
      if (field.type !== 'attachment' || !isPickedFile(file)) continue;
      // The first document in the answer decides. `{ success: false }` gives an empty list and the
      // general message, which is then returned as the refusal.
      const { response: [document] = [], message = GENERIC_FAILURE } = await GlobalStore.uploadDocumentData(
        field.processingId,
        file,
      );
      if (!document) return message;
      const { base_path: path, filename, original_filename: docName } = document;
      writeBound(entry, field.id, { path, docName, filename });
    }
    return undefined;
  };

  const [add, isBusy] = useOnePress(async () => {
    // Called for its effect: the fields show their messages for what is missing. The values
    // themselves are read from the entry below.
    handle.current?.getForm();
    const typed = rowOf(fields, entry);
    if (fields.some((field) => field.require && field.id && field.type !== 'attachment' && !typed[field.id]))
      return;
    if (handle.current?.isRefused()) return;
    // what was checked is what goes in: until then nobody types on
    Keyboard.dismiss();
    // `accept` goes first, so a row that it refuses uploads nothing. Only undefined lets the row
    // through; even an empty text counts as a refusal.
    const refusal = (await accept?.(entry)) ?? (await upload());
    if (refusal !== undefined) return showToast(refusal);
    // Cancel may have closed the dialog during the awaits, and a row the user gave up must not
    // appear.
    if (isClosed.current) return;
    // Built again rather than taken from `typed`, since the upload has meanwhile replaced the
    // picked files in the entry with their stored records.
    rows.push(rowOf(fields, entry));
    onClose();
  });

  return (
    <Dialog isVisible title={title} onClose={onClose} scroll={false}>
      <Loader loading={isBusy} />
      <NestedForm
        formData={fields}
        handleRef={handle}
        inside="dialog"
        buttons={<FormFooterButton secondButton="Add" firstButtonClick={onClose} secondButtonClick={add} />}
      />
    </Dialog>
  );
});

const styles = StyleSheet.create({
  addButton: { alignSelf: 'flex-end', marginTop: spacing[2], minHeight: 44, minWidth: '50%' },
});
