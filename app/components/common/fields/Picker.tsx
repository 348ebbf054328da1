/*
 * Shows a field whose options carry their own marks: an option counts as chosen when both `show`
 * and `selected` are set. The options are seeded from the descriptor, and a press opens a sheet
 * over them. On submit the sheet hands back the marked values, `remark` turns them into a new
 * list, and that list goes to the field and to the model before the host is told. The form reads
 * the result through the handle, as a value, a list of values or a whole option.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Images } from '../../../assets/Images';
import { isEmpty, readBound, writeBound } from '../../../core/bound';
import { OptionSheet } from '../choosers/OptionSheet';
import { ChooserBox, fieldName } from '../forms/FieldFrame';
import type { FieldEvents, FieldProps, PickerOption } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';
import { useOptionList } from '../forms/useOptionList';

type Props = FieldProps<'picker'> & Pick<FieldEvents, 'onChange'> & { errorMessage?: string };

const EMPTY = 'Please enter value';

/** The drop-down field. With a model, `model[id]` holds the list of options with their marks. */
export const Picker = observer((props: Props) => {
  const { id = '', model, name, placeHolder, filter, multiSelect: isMultiple, editable: isLocked } = props;
  const { field, setValue } = useField<PickerOption[]>({
    seed: useOptionList<PickerOption>(props),
    empty: [],
  });
  const [isOpen, setOpen] = useState(false);
  // A function, not a constant, so that the handle and the effect read the marks as they are at
  // the time of the call.
  const chosen = () => field.value.filter((option) => option.show && option.selected);

  // Runs on mounting and when the model or the id changes, not after each choice, since `submit`
  // writes by itself. A list already in the model is left alone.
  useEffect(() => {
    // a choice that the descriptor makes is the model's too
    if (isEmpty(readBound(model, id)) && chosen().length) writeBound(model, id, field.value);
  }, [model, id]);
  const control = useFieldHandle(
    id,
    {
      // With `multiSelect` the answer is an array, empty when nothing is chosen. With `filter`, or
      // for this one id, it is the whole option or undefined, and no error is set. Otherwise it is
      // the bare value, or null together with the error, which `disableError` keeps blank.
      getValue: () => {
        const [option] = chosen();
        if (isMultiple) {
          if (!option && props.require && !props.disableError) field.error = EMPTY;
          return chosen().map(({ value }) => value);
        }
        if (filter || id === 'leave_master_id') return option;
        if (option) return option.value;
        field.error = props.disableError ? '' : EMPTY;
        return null;
      },
      setError: (text) => {
        field.error = text;
      },
      hasError: () => !!field.error,
    },
    props.handleRef,
  );

  const open = () => {
    field.error = '';
    setOpen(true);
  };
  const submit = (marked: PickerOption['value'][]) => {
    setOpen(false);
    const options = remark(field.value, marked);
    setValue(options);
    const stored = readBound(model, id);
    // The model may hold a list of its own objects, so the same marks are applied to that list
    // instead of replacing it. The field's options are written only where the model has no filled
    // array.
    writeBound(model, id, Array.isArray(stored) && stored.length ? remark(stored, marked) : options);

    // With several choices the host hears of the first one in list order. If nothing or just "All"
    // is marked, no option is selected and `onChange` is not called.
    const choice = options.find((option) => option.selected);
    if (choice) props.onChange?.(id, choice.id, choice.label, choice.value);
  };

  const caption = props.TopHeaderTitleHide ? props.headerName : name;
  return (
    <>
      <ChooserBox
        ref={control}
        name={fieldName(caption, name, placeHolder)}
        caption={caption}
        label={caption ? undefined : name}
        value={chosen()
          .slice(0, isMultiple ? undefined : 1)
          .map((option) => option.label)
          .join()}
        placeHolder={placeHolder}
        icon={Images.dropdown}
        active={isOpen}
        locked={isLocked}
        waits={props.waits}
        filter={filter}
        error={field.error}
        errorMessage={props.errorMessage}
        showError={!props.disableError}
        onPress={open}
      />
      {isOpen && !isLocked && (
        <OptionSheet
          title={name === 'Select Year' ? name : `Select ${name ?? ''}`.trim()}
          options={field.value}
          isMultiple={isMultiple}
          isTwoColumns={props.multi}
          searchLabel={props.search ? (props.searchText ?? 'Search') : undefined}
          onCancel={() => setOpen(false)}
          onSubmit={submit}
        />
      )}
    </>
  );
});

/** A form names its pickers by the label on the border, unless the descriptor asks for the title. */
export function FormPicker(props: Props) {
  return <Picker {...props} TopHeaderTitleHide={props.TopHeaderTitleHide ?? true} />;
}

/**
 * Marks the options anew. Of thousands only a few change, and the others stay the same objects. "All" stands
 * for no choice: it is shown as marked, but never selected.
 */
function remark(options: readonly PickerOption[], marked: readonly PickerOption['value'][]): PickerOption[] {
  // With marked [0, 2] and the options All = 0, A = 1, B = 2, "All" gets show true and selected
  // false, B gets both true, and an unmarked A is returned as the same object.
  return options.map((option) => {
    const show = marked.includes(option.value);
    const selected = show && option.label !== 'All';
    return !!option.show === show && !!option.selected === selected ? option : { ...option, show, selected };
  });
}
