import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { searchData } from '../../../core/Utils';
import { Checkbox } from '../fields/Checkbox';
import { CustomRadio } from '../fields/CustomRadio';
import { FloatingLabelInput } from '../fields/FloatingLabelInput';
import type { PickerOption } from '../forms/fields';
import { CustomFilterModal } from './CustomFilterModal';

type OptionValue = PickerOption['value'];

interface Props {
  title: string;
  options: PickerOption[];
  /** Several options may be chosen. */
  isMultiple?: boolean;
  isTwoColumns?: boolean;
  /** The label of the search box; without it there is none. */
  searchLabel?: string;
  onCancel(): void;
  /** Called with the values of the marked options, at least one. */
  onSubmit(marked: OptionValue[]): void;
}

/**
 * The sheet in which options are marked. The marks are a draft until "Submit". Mount it only while it is
 * open, so that each opening starts anew.
 */
export function OptionSheet(props: Props) {
  const { title, options, isMultiple = false, searchLabel } = props;
  const [search, setSearch] = useState('');
  const [draft, setDraft] = useState<OptionValue[]>();
  const marked = draft ?? givenMarks(options, isMultiple);
  const found = searchData(options, search, ['label']);

  const toggle = (value: OptionValue) => {
    if (!isMultiple) setDraft([value]);
    else if (marked.includes(value)) setDraft(marked.filter((other) => other !== value));
    else setDraft([...marked, value]);
  };
  // A mark that the search hides is not what the user means to confirm.
  const submit = () => {
    if (found.some((option) => marked.includes(option.value))) props.onSubmit(marked);
  };
  return (
    <CustomFilterModal isVisible title={title} onCancelPress={props.onCancel} onOkPress={submit}>
      {searchLabel && <FloatingLabelInput label={searchLabel} onChange={(text) => setSearch(String(text))} />}
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        <View role={isMultiple ? 'group' : 'radiogroup'} aria-label={title} style={styles.options}>
          {found.map(({ label, value }) => {
            const isMarked = marked.includes(value);
            return (
              <View key={value} style={props.isTwoColumns ? styles.half : styles.whole}>
                {isMultiple ? (
                  <Checkbox name={label} isChecked={isMarked} onSelect={() => toggle(value)} />
                ) : (
                  <CustomRadio renderValue={label} isSelected={isMarked} selectValue={() => toggle(value)} />
                )}
              </View>
            );
          })}
        </View>
      </ScrollView>
    </CustomFilterModal>
  );
}

/** What is marked before the user touches it. "All" is shown as marked though it never counts as chosen. */
function givenMarks(options: PickerOption[], isMultiple: boolean): OptionValue[] {
  const shown = options.filter((option) => option.show);
  const chosen = shown.filter((option) => option.selected);
  const marks = chosen.length ? chosen : shown;
  return (isMultiple ? marks : marks.slice(0, 1)).map((option) => option.value);
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1, maxHeight: 400 },
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  whole: { width: '100%' },
  half: { width: '50%' },
});
