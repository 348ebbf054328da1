/*
 * Draws records as a table whose columns come from the first row, with tick boxes under the key
 * SELECT. The rows come from the model if it holds an array, otherwise from `data`. A tick is
 * written into the row object, followed by a forced redraw, and the field handle returns those
 * same rows, so the form finds the choice in their SELECT values.
 */
import { observer } from 'mobx-react-lite';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { readBound } from '../../../core/bound';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import { keyOf } from '../cards/keyOf';
import { fieldName } from '../forms/FieldFrame';
import type { FieldProps } from '../forms/fields';
import { useFieldHandle } from '../forms/useField';
import { Checkbox } from './Checkbox';

type Row = Record<string, unknown>;

/**
 * These keys get no column, but they stay in the rows that `getValue` returns.
 */
const HIDDEN = ['id', 'payCode'];

/** A table under the keys of its first row. The key SELECT is a column of check boxes. */
export const AddViewTable = observer((props: FieldProps<'addViewTable'>) => {
  const { id, model, title, data = [] } = props;
  const held = readBound(model, id);
  // An empty array in the model still wins over `data`, so a model that was emptied shows no rows.
  const rows: Row[] = Array.isArray(held) ? held : data;
  // a plain row does not tell of its tick
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useFieldHandle(id, { getValue: () => rows }, props.handleRef);
  // The first row decides for all: a key that appears just in later rows gets no column, and one
  // that a later row lacks gives an empty cell. Without rows there are no columns, and the head is
  // left out.
  const columns = Object.keys(rows[0] ?? {}).filter((key) => !HIDDEN.includes(key));
  // The first column besides SELECT names the tick boxes. Columns SELECT, name and amount give the
  // box of a row its name value as label.
  const nameColumn = columns.find((key) => key !== 'SELECT') ?? '';

  const select = (row: Row) => {
    // A row that has no SELECT yet becomes true at the first tap, as undefined is negated.
    row.SELECT = !row.SELECT;
    redraw();
  };
  return (
    <View {...(title && { role: 'group', 'aria-label': fieldName(title) })} style={styles.table}>
      {title && <Text style={styles.title}>{title}</Text>}
      {columns.length > 0 && (
        <View style={[styles.row, styles.head]}>
          {columns.map((key) => (
            <Text key={key} style={[styles.cell, styles.headText]}>
              {key}
            </Text>
          ))}
        </View>
      )}
      <View role="list">
        {rows.map((row) => (
          <View key={keyOf(row)} role="listitem" style={styles.row}>
            {columns.map((key) =>
              key === 'SELECT' ? (
                <View key={key} style={[styles.cell, styles.check]}>
                  <Checkbox
                    label={String(row[nameColumn] ?? '')}
                    isChecked={!!row.SELECT}
                    onSelect={() => select(row)}
                  />
                </View>
              ) : (
                <Text key={key} style={styles.cell}>
                  {String(row[key] ?? '')}
                </Text>
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * Head and body cells share `flex: 1` and `minWidth: 0`, which keeps columns aligned: width
 * depends on the number of columns, not on the length of the text.
 */
const styles = StyleSheet.create({
  table: { marginTop: spacing[4] },
  title: {
    ...Specs.fontSemibold,
    color: palette.TEXTLABEL,
    fontSize: FontSizes.thirTeen,
    marginBottom: spacing[2],
  },
  row: {
    alignItems: 'center',
    borderBottomColor: palette.borderGrey,
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 48,
  },
  head: { backgroundColor: palette.LIGHT, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  cell: {
    ...Specs.fontRegular,
    color: palette.darkBlack,
    flex: 1,
    fontSize: FontSizes.thirTeen,
    minWidth: 0,
    padding: spacing[1],
    textAlign: 'center',
  },
  // the longest title has just room on the smallest phone
  headText: { ...Specs.fontBold, fontSize: FontSizes.twelve, paddingHorizontal: 0 },
  check: { alignItems: 'center' },
});
