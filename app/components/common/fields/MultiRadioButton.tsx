/*
 * Draws a list of options as radio buttons and keeps the choice as the selected flag of the
 * options themselves. A choice is reported to the screen first, then marked in the array that the
 * model holds, if it holds one, and last in the field's own list, which is the one drawn and read
 * by the form.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { readBound } from '../../../core/bound';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { walkedByArrows } from '../../../platform/optionKeys';
import { Text } from '../basics/Text';
import type { FieldEvents, FieldProps, RadioOption } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';
import { useOptionList } from '../forms/useOptionList';
import { RadioButton } from './CustomRadio';

type Props = FieldProps<'MultiRadio'> & Pick<FieldEvents, 'onChangeWithId'>;

/** A group of radio buttons. */
export const MultiRadioButton = observer((props: Props) => {
  const { id = '', model, headerName, editable: isLocked } = props;
  const { field } = useField<RadioOption[]>({ seed: useOptionList<RadioOption>(props), empty: [] });
  // The value is the whole option, not its value property, and undefined while none is selected.
  useFieldHandle(id, { getValue: () => field.value.find((option) => option.selected) }, props.handleRef);

  const choose = (chosen: RadioOption) => {
    // This comes before the lock is checked, so a call on a locked group still reports the option
    // but marks nothing. The option passed still has its former selected flag.
    props.onChangeWithId?.(id, chosen);
    if (isLocked) return;
    const stored = readBound(model, id);
    // The model's options are changed in place and keep their other properties. Anything but an
    // array is left untouched.
    if (Array.isArray(stored)) mark(stored, chosen);
    field.value = field.value.map((option) => ({ ...option, selected: option.value === chosen.value }));
  };
  return (
    <View style={styles.field}>
      {headerName && <Text style={styles.caption}>{headerName}</Text>}
      <View
        {...walkedByArrows}
        role="radiogroup"
        aria-label={headerName}
        aria-disabled={isLocked}
        style={styles.row}
      >
        {field.value.map((option) => (
          <RadioButton
            key={option.value}
            renderValue={option.name}
            isSelected={!!option.selected}
            isLocked={isLocked}
            selectValue={() => choose(option)}
          />
        ))}
      </View>
    </View>
  );
});

/**
 * Every flag is set anew, which clears the former choice: with the values 1, 2 and 3, choosing 2
 * gives false, true, false. Options must differ in value, or several would be marked.
 */
function mark(options: RadioOption[], chosen: RadioOption) {
  for (const option of options) option.selected = option.value === chosen.value;
}

const styles = StyleSheet.create({
  field: { marginTop: spacing[4] },
  caption: { ...Specs.fontSemibold, color: palette.TEXTLABEL, fontSize: FontSizes.thirTeen },
  row: { columnGap: spacing[5], flexDirection: 'row', flexWrap: 'wrap' },
});
