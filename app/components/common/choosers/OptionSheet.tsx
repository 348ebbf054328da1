import { memo, useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { searchData } from '../../../core/Utils';
import { walkedByArrows } from '../../../platform/optionKeys';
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
 * open, so that each opening starts anew. Of a long list it draws what is near the eye.
 */
export function OptionSheet(props: Props) {
  const { title, options, isMultiple = false, isTwoColumns, searchLabel } = props;
  const [search, setSearch] = useState('');
  const [draft, setDraft] = useState<OptionValue[]>();
  const marked = useMemo(
    () => new Set(draft ?? givenMarks(options, isMultiple)),
    [draft, options, isMultiple],
  );
  const found = useMemo(() => searchData(options, search, ['label']), [options, search]);

  const latest = useRef(marked);
  latest.current = marked;
  const toggle = useCallback(
    (value: OptionValue) => {
      const others = [...latest.current].filter((other) => other !== value);
      if (!isMultiple) setDraft([value]);
      else setDraft(latest.current.has(value) ? others : [...others, value]);
    },
    [isMultiple],
  );
  // A mark that the search hides is not what the user means to confirm.
  const submit = () => {
    if (found.some((option) => marked.has(option.value))) props.onSubmit([...marked]);
  };
  return (
    <CustomFilterModal isVisible title={title} onCancelPress={props.onCancel} onOkPress={submit}>
      {searchLabel && <FloatingLabelInput label={searchLabel} onChange={(text) => setSearch(String(text))} />}
      <FlatList
        {...walkedByArrows}
        role={isMultiple ? 'group' : 'radiogroup'}
        aria-label={title}
        data={found}
        extraData={marked}
        keyExtractor={({ value }) => String(value)}
        numColumns={isTwoColumns ? 2 : 1}
        // ages and quantities come whole
        initialNumToRender={found.length < 100 ? found.length : 14}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        renderItem={({ item: { label, value } }) => (
          <View style={isTwoColumns ? styles.half : styles.whole}>
            <Option {...{ label, value, isMultiple }} isMarked={marked.has(value)} onToggle={toggle} />
          </View>
        )}
      />
    </CustomFilterModal>
  );
}

interface OptionProps extends Pick<PickerOption, 'label' | 'value'> {
  isMultiple: boolean;
  isMarked: boolean;
  onToggle(value: OptionValue): void;
}

const Option = memo(({ label, value, isMultiple, isMarked, onToggle }: OptionProps) =>
  isMultiple ? (
    <Checkbox name={label} isChecked={isMarked} onSelect={() => onToggle(value)} />
  ) : (
    <CustomRadio renderValue={label} isSelected={isMarked} selectValue={() => onToggle(value)} />
  ),
);

/** What is marked before the user touches it. "All" is shown as marked though it never counts as chosen. */
function givenMarks(options: PickerOption[], isMultiple: boolean): OptionValue[] {
  const shown = options.filter((option) => option.show);
  const chosen = shown.filter((option) => option.selected);
  const marks = chosen.length ? chosen : shown;
  return (isMultiple ? marks : marks.slice(0, 1)).map((option) => option.value);
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1, maxHeight: 400 },
  whole: { width: '100%' },
  half: { width: '50%' },
});
