/*
 * Shows the filter fields of a list in a modal and reads them when the filter is applied. Each
 * drawn field registers a handle under its id through FieldRegistry, and applying asks those
 * handles for their values in the order of formData. Until then entries live in the fields alone,
 * since these are drawn without a model. Clearing tells the owner and then mounts the fields again
 * from their descriptors.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isEmpty } from '../../../core/bound';
import { FontSizes, palette, Specs } from '../../../core/theme';
import { Text } from '../basics/Text';
import { CustomFilterModal } from '../choosers/CustomFilterModal';
import { DateInput } from '../fields/DateInput';
import { FloatingLabelInput } from '../fields/FloatingLabelInput';
import { Picker } from '../fields/Picker';
import type { FieldDescriptor, FieldHandle, PickerOption } from './fields';
import { FieldRegistry } from './useField';

/** By field id: a day as YYYY-MM-DD, a text, or the option chosen. Empty fields are left out. */
export type FilterValues = Record<string, string | PickerOption>;

interface Props {
  formData: FieldDescriptor[];
  /** The list's name. */
  name: string;
  /**
   * Has to leave formData without applied values: the fields start again from these descriptors,
   * so a value left in them would come back.
   */
  onClear(): void;
  onCancel(): void;
  onApply(values: FilterValues): void;
}

/** The filter sheet of a list. What is chosen holds once it is applied. */
export const FilterForm = observer((props: Props) => {
  const { formData, name, onClear, onCancel, onApply } = props;
  const { width, fontScale } = useWindowDimensions();
  // A larger font counts like a narrower screen: a width of 360 at font scale 1.3 gives about 277,
  // so the fields stand one to a line instead of two.
  const isNarrow = width / fontScale < 310;
  const [clearings, setClearings] = useState(0);
  // Kept for the life of the sheet. Changing the map causes no redraw, which is fine because it is
  // read only on applying.
  const fields = useRef(new Map<string, FieldHandle>()).current;

  const register = useRef((id: string, handle: FieldHandle) => {
    fields.set(id, handle);
    return () => {
      // When the fields are mounted anew, an old one may leave after its successor has taken the
      // id. Without this check it would delete the new handle, and applying would miss that field.
      if (fields.get(id) === handle) fields.delete(id);
    };
  }).current;

  const apply = () => {
    // A descriptor whose field is not drawn has no handle and gives undefined, which the filter
    // below drops. With from_date '2025-03-02' and an empty to_date, only from_date is handed on.
    const values = formData.map(({ id = '' }) => [id, fields.get(id)?.getValue()]);
    onApply(Object.fromEntries(values.filter(([, value]) => !isEmpty(value))));
  };
  const clear = () => {
    onClear();
    // The descriptors may hold nothing that changes, while the fields do: they start anew.
    setClearings(clearings + 1);
  };
  return (
    <CustomFilterModal
      isVisible
      title={`Filter ${name}`}
      beside={
        <Pressable role="button" onPress={clear} style={styles.clear}>
          <Text style={styles.clearText}>Clear Filters</Text>
        </Pressable>
      }
      secondButton="Apply Filter"
      onCancelPress={onCancel}
      onOkPress={apply}
    >
      <FieldRegistry.Provider value={register}>
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll}>
          <View key={clearings} style={styles.fields}>
            {formData.map((field, index) => (
              <View key={field.id ?? index} style={isNarrow ? styles.line : styles.cell}>
                <FilterField field={field} />
              </View>
            ))}
          </View>
        </ScrollView>
      </FieldRegistry.Provider>
    </CustomFilterModal>
  );
});

const FilterField = observer(({ field }: { field: FieldDescriptor }) => {
  // The model is overridden after the spread, so a choice cannot reach a model in the descriptor
  // before it is applied.
  if (field.type === 'picker') return <Picker {...field} model={undefined} filter />;
  if (field.type === 'from_to_date') {
    const { id, name, placeHolder, selectedDate, editable } = field;
    // The applied day goes in as a starting value only; DateInput keeps later changes to itself
    // until its handle is read.
    const date = { id, name, placeHolder, editable, initialDate: selectedDate };
    return <DateInput {...date} filter isNotrequire />;
  }
  if (field.type === 'input') {
    return (
      <FloatingLabelInput
        {...field}
        model={undefined}
        initialValue={field.selectedValue}
        filter
        isNotrequire
      />
    );
  }
  // Other types, such as a checkbox, draw nothing here. They register no handle and so never
  // appear among the applied values.
  return null;
});

const styles = StyleSheet.create({
  clear: { justifyContent: 'center', minHeight: 44 },
  clearText: { ...Specs.fontSemibold, color: palette.darkGreen, fontSize: FontSizes.fourTeen },
  scroll: { flexGrow: 0, flexShrink: 1 },
  fields: { columnGap: '4%', flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '48%' },
  line: { width: '100%' },
});
