/*
 * Draws a list of rows as cards and lets the user delete, tick or fill them in, working directly
 * on the array and row objects it was given. Number inputs are bound to the entry inside the row,
 * so the handle can return the same array as the value. The checks scan the row entries
 * themselves, because the inner fields are cut off from the form's registry. Once the form has
 * asked for the value, `isAsked` travels down to the cells and lets them name the missing numbers.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { isRecord } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import { useStores } from '../../../core/stores';
import { palette, spacing } from '../../../core/theme';
import { capitalizeFirstLetter, isBelowZero } from '../../../core/Utils';
import { Image } from '../basics/Image';
import { hasLongWord } from '../basics/longWord';
import { AttachementKeyValue, TextKeyValue } from '../cards/KeyValue';
import { keyOf } from '../cards/keyOf';
import { FieldError, useFault } from '../forms/FieldError';
import { FieldGroup } from '../forms/FieldGroup';
import type { AddFormRow, FieldProps } from '../forms/fields';
import { FieldRegistry, useFieldHandle } from '../forms/useField';
import { Checkbox } from './Checkbox';
import { FloatingLabelInput } from './FloatingLabelInput';

/** One card a row, with a control that deletes it or a box that ticks it. It changes the list it was given. */
export const AddViewFooter = observer((props: FieldProps<'addViewFooter'>) => {
  // A truthy `editable` locks the cards: no delete control, no tick box, and no row counts in the
  // checks below.
  const { id, data: rows = [], title, editable: isLocked } = props;
  const [isAsked, setAsked] = useState(false);
  // Tells which rows the checks look at. With `checkBox` set, an unticked row may have empty
  // numbers without holding up the form; without it, every row of an unlocked list counts.
  const isMeant = (row: AddFormRow) => !isLocked && (!props.checkBox || !!row.isChecked);
  // Looks at all values of a row, including those behind the last visible cell.
  const anyEntry = (isWrong: (entry: unknown) => boolean) =>
    rows.some((row) => isMeant(row) && Object.values(row).some(isWrong));
  // Without `checkBox` this means an empty list; with it, a list in which nothing is ticked, so
  // three unticked rows still count as none.
  const hasNone = !isLocked && !!props.require && !rows.some(isMeant);
  const fault = useFault(isAsked && hasNone && 'Please enter value');
  const control = useFieldHandle(
    id,
    {
      getValue: () => {
        setAsked(true);
        return rows;
      },
      // Answers from the current rows, whether or not the value was asked for; `isAsked` governs
      // just the messages.
      hasError: () => hasNone || anyEntry(lacksNumber) || anyEntry(isRefused),
      // Narrower than `hasError`: a missing row or an empty number is an error but not a refusal.
      isRefused: () => anyEntry(isRefused),
    },
    props.handleRef,
  );
  // This return has to stay below the hooks, since React needs them to run in the same order at
  // each render.
  if (!rows.length) return null;

  // Takes a row drawn from this very list. For a foreign row `indexOf` would give -1, and
  // `splice(-1, 1)` would remove the last row instead.
  const remove = (row: AddFormRow) => {
    rows.splice(rows.indexOf(row), 1);
    // The host hears of the deletion after the list has changed, and gets the removed row in an
    // array of one.
    props.DeletedValue?.([row]);
  };
  const list = (
    <>
      <FieldError {...fault} />
      <View ref={control} {...fault.control} role="list" tabIndex={-1}>
        {rows.map((row) => (
          <View key={keyOf(row)} role="listitem" style={styles.card}>
            {!isLocked && props.checkBox && <RowCheckbox row={row} />}
            {!isLocked && !props.checkBox && (
              <Pressable
                role="button"
                aria-label="Delete row"
                onPress={() => remove(row)}
                style={styles.delete}
              >
                <Image source={Images.deleteIcon} style={styles.deleteImage} />
              </Pressable>
            )}
            <Cells row={row} isAsked={isAsked && isMeant(row)} />
          </View>
        ))}
      </View>
    </>
  );
  return (
    // the fields in the rows answer to their rows, not to the form
    <FieldRegistry.Provider value={undefined}>
      {title ? <FieldGroup title={title}>{list}</FieldGroup> : list}
    </FieldRegistry.Provider>
  );
});

const RowCheckbox = observer(({ row }: { row: AddFormRow }) => {
  // The tick is kept in the row itself, where `isMeant` reads it. The row is updated before its
  // callback runs, so the host sees the new state; the callback is optional, hence the type test.
  const toggle = () => {
    row.isChecked = !row.isChecked;
    row.check = { name: 'check', value: !row.isChecked, label: 'check', key: 'check' };
    if (typeof row.onChangeValue === 'function') row.onChangeValue(row);
  };
  // The box is named after the first value in key order, so a host that puts another key first
  // changes what a screen reader says.
  const [first] = Object.values(row);
  return <Checkbox label={String(shownValue(first))} isChecked={!!row.isChecked} onSelect={toggle} />;
});

/** Once the form has asked for its values, an empty number says that it is missing. */
const Cells = observer(({ row, isAsked }: { row: AddFormRow; isAsked: boolean }) => {
  const { GlobalStore } = useStores();
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.cells}>
      {shownEntries(row).map(([key, entry]) => {
        // An entry's own `name` goes before its key as the title.
        const title = capitalizeFirstLetter(isRecord(entry) && entry.name ? String(entry.name) : key);
        // A long word in either the title or the value gives the cell a line of its own.
        const isWhole = [title, shownValue(entry)].some(hasLongWord);
        // The minimum width grows with the system font: at a scale of 1.5 it is 165, so cells wrap
        // sooner when the text is larger.
        const cell = [styles.cell, { minWidth: 110 * fontScale }, isWhole && styles.whole];
        // Whatever is neither a number input nor a document is plain text. After this test the
        // entry is known to be a record of one of those two types.
        if (!isRecord(entry) || !endsRow(entry)) {
          return <TextKeyValue key={key} title={title} value={shownValue(entry)} style={cell} />;
        }
        if (entry.type === 'attachement') {
          const open = () => GlobalStore.getDocument(String(entry.value), String(entry.fileName));
          return <AttachementKeyValue key={key} title={title} getDocument={open} style={cell} />;
        }
        return (
          <View key={key} style={cell}>
            <FloatingLabelInput
              id="value"
              model={entry}
              initialValue={shownValue(entry.initialValue)}
              label={title}
              keyboardType="numeric"
              isNumber
              editable={entry.editable === false}
              errorMessage={isAsked && lacksNumber(entry) ? `Please enter ${title}` : undefined}
            />
          </View>
        );
      })}
    </View>
  );
});

const endsRow = (entry: unknown) =>
  isRecord(entry) && (entry.type === 'input' || entry.type === 'attachement');

/**
 * Applies to entries of type 'input' alone, so an empty text cell never holds up the form.
 */
const lacksNumber = (entry: unknown) => isRecord(entry) && entry.type === 'input' && isEmpty(entry.value);

/** The number's own field says why. */
const isRefused = (entry: unknown) =>
  isRecord(entry) && entry.type === 'input' && entry.editable !== false && isBelowZero(entry.value);

/** A number or a document is the last cell. What a host keeps in the row behind it is not for the eye. */
function shownEntries(row: AddFormRow): [string, unknown][] {
  // Key order decides what is visible: the cut comes right after the first input or document, and
  // a host has to put its private keys after it.
  const entries = Object.entries(row);
  const last = entries.findIndex(([, entry]) => endsRow(entry));
  // With the keys name, amount (an input) and isChecked, `last` is 1 and the slice keeps name and
  // amount. With no such entry `last` is -1 and the whole row is shown.
  return last < 0 ? entries : entries.slice(0, last + 1);
}

function shownValue(entry: unknown): string | number {
  // The `||` lets an empty label fall through to the value, while a value of 0 survives: `{ label:
  // '', value: 0 }` gives 0. Null, booleans and nested objects end as an empty string on the next
  // line.
  const value = isRecord(entry) ? entry.label || entry.value : entry;
  return typeof value === 'string' || typeof value === 'number' ? value : '';
}

/**
 * A basis of 40% puts two cells on a line, as three would need 120%; `flexGrow` then shares out
 * the rest. The `whole` basis of 100% overrides it because it comes later in the cell's style
 * array.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: palette.white,
    borderColor: palette.lighterGrey,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    marginTop: spacing[3],
    padding: spacing[3],
  },
  delete: {
    alignItems: 'center',
    height: 44,
    justifyContent: 'center',
    marginLeft: -spacing[2],
    marginTop: -spacing[1],
    width: 44,
  },
  deleteImage: { height: 20, tintColor: palette.angry, width: 20 },
  cells: { columnGap: spacing[3], flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing[3] },
  cell: { flexBasis: '40%', flexGrow: 1, maxWidth: '100%' },
  whole: { flexBasis: '100%' },
});
