/*
 * Runs single rows through `flattenRows` and compares whole records, so an extra field fails as
 * well as a wrong one.
 */
import { observable } from 'mobx';
import { flattenRows } from './flattenRows';

const text = { id: 'place', value: 'Pune', name: 'Place *', require: true };
const option = {
  label: 'Train',
  show: true,
  selected: true,
  id: 'mode',
  value: 3,
  name: 'Mode',
  require: false,
};

test.each([
  ['no fields at all', {}, {}],
  [
    'entries, the later one winning',
    { place: text, mode: option },
    { ...option, require: false, place: 'Pune', mode: '3' },
  ],
  ['the number 0', { count: { value: 0 } }, { value: 0, count: '0' }],
  ['a broken number', { count: { value: 1.5 } }, { value: 1.5, count: 1.5 }],
  [
    'an entry without a value',
    { 0: { label: 'Bill', key: 'name' } },
    { label: 'Bill', key: 'name', 0: { label: 'Bill', key: 'name' } },
  ],
  ['plain values', { Age: 12, Name: '', gone: null }, { Age: 12, Name: '', gone: null }],
  ['functions and missing values', { onChangeValue: () => 1, left: undefined, Age: 1 }, { Age: 1 }],
  ['a key that an entry brings too', { value: 'own', mode: { value: 'x' } }, { value: 'x', mode: 'x' }],
])('flattens %s', (_, row, flat) => {
  // The tested row comes second, so its id must be its position, '1'; the first row shows that an
  // id of its own is overwritten.
  expect(flattenRows(observable([{ id: 'replaced' }, row]))).toEqual([
    { id: '0', is_active_in: '1' },
    { ...flat, id: '1', is_active_in: '1' },
  ]);
});
