/*
 * Checks how field descriptors and values become rows, how rows become plain records to send, and
 * how a claim's total follows its rows. Typed and stored values take the same path through
 * `rowOf`, so both must give the same record in `plainRows`.
 */
import type { FieldDescriptor } from './fields';
import { plainRows, rowOf, totalOf, wholeSum } from './rows';

const fields: FieldDescriptor[] = [
  { type: 'input', id: 'reason', name: 'Reason' },
  { type: 'picker', id: 'country', name: 'Country *', require: true, data: [{ label: 'Nepal', value: 5 }] },
  { type: 'dateInput', id: 'from', name: 'From', dateFormet: 'DD/MM/YYYY' },
  { type: 'monthInput', id: 'month', name: 'Month' },
  { type: 'attachment', id: 'proof' },
];

test('a row shows what was entered or stored, and goes out as plain values', () => {
  const typed = rowOf(fields, {
    reason: 'Tour',
    country: [{ label: 'Nepal', value: 5, selected: true }],
    from: '2026-03-05',
    month: '2026-03-01',
    proof: { path: 'x/1.pdf', docName: 'My proof', filename: '1.pdf' },
  });
  expect(typed).toMatchObject({
    country: { name: 'Country *', label: 'Nepal' },
    from: { label: '05-03-2026' },
    month: { label: '03/2026' },
    proof: { type: 'attachement', fileName: '1.pdf' },
  });
  // `extra` has no descriptor and gets no entry; '5' finds the option 5 because both are compared
  // as texts.
  const stored = rowOf(fields, {
    reason: 'Tour',
    country: '5',
    from: '05/03/2026',
    month: '03/2026',
    extra: 1,
  });
  // `month` names no format to send, so '03/2026' goes out as the full day '2026-03-01'.
  const sent = { reason: 'Tour', country: '5', from: '05/03/2026', month: '2026-03-01' };
  expect(plainRows([typed, stored])).toEqual([{ ...sent, proof: 'x/1.pdf' }, sent]);
});

test('a stored choice that is no longer on offer keeps its name; what is empty is left out', () => {
  const row = rowOf(fields, { country: { value: 7, label: 'Bhutan' }, reason: '', from: null });
  expect(row).toEqual({
    country: { id: 'country', name: 'Country *', require: true, value: 7, label: 'Bhutan' },
  });
  // With neither an option 9 nor a label to name it, the choice gets no entry.
  expect(rowOf(fields, { country: 9 })).toEqual({});
});

test('a sum counts whole parts', () => {
  const rows = ['150.75', '300', '', undefined, 'x'].map((fee) => ({ fee: { value: fee } }));
  expect(wholeSum(rows, 'fee')).toBe(450);
});

test('a stored total that came without its rows gives way to those that are entered', () => {
  const stored = { total: '299.70', rows: [] };
  expect(totalOf([], 'fee', stored)).toBe('299.70');
  expect(totalOf([{ fee: { value: '299' } }], 'fee', stored)).toBe('299');
});

// The stored rows count 3 × 99 = 297. Of 299.70 that leaves 2 above, fewer than the 3 rows, so it
// may be paise: it stays while a stored row is left (198 + 2 = 200) and goes with the last (50).
// Of 500 it leaves 203, which stays even without rows (50 + 203 = 253).
test.each([
  ['299.70', ['99.90', '99.90', '99.90'], '299.70'],
  ['299.70', ['99.90', '99.90'], '200'],
  ['299.70', ['99.90', '99.90', '99.90', '50.50'], '349'],
  ['299.70', ['50.50'], '50'],
  ['500', ['99.90', '50.50'], '352'],
  ['500', ['50.50'], '253'],
  ['500', [], '203'],
  [300, ['99.90', '99.90', '99.90'], '300'],
  [null, ['99.90', '99.90', '99.90'], '297'],
])('a stored total of %s with the rows %j is %s', (total, fees, expected) => {
  const rowsOf = (values: string[]) => values.map((value) => ({ fee: { value } }));
  const stored = { total, rows: rowsOf(['99.90', '99.90', '99.90']) };
  expect(totalOf(rowsOf(fees), 'fee', stored)).toBe(expected);
});
