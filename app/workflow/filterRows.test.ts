/*
 * Checks filterData on a small list of rows: first dates, status and request id, alone and
 * combined, then the fields that compare names or process ids.
 */
import { filterData } from './filterRows';
import { toOption } from './options';

/**
 * The rows mix date notations, number and text statuses, and ids that differ only in case. The
 * last row has no values, so it must drop out of each filter below: without a day it fails as soon
 * as one end of the range is set.
 */
const rows = [
  { uniqueId: 'NP-1', requestDate: '2023-01-01', statusId: 4 },
  { uniqueId: 'np-9', requestDate: '2023-01-15', statusId: '4' },
  { uniqueId: 'NP-9', requestDate: '31/01/2023', statusId: 2 },
  { uniqueId: 'NP-3', requestDate: '2023-01-31 10:00:00', statusId: 4 },
  { uniqueId: 'NP-4', requestDate: '2023-01-01T10:00:00', statusId: 4 },
  { uniqueId: 'NP-5', requestDate: '2023-02-10', statusId: 4 },
  { uniqueId: undefined, requestDate: undefined, statusId: undefined },
];
const approved = toOption('Approved', 4);
const from_date = '2023-01-01';
const to_date = '2023-01-31';

// "2,8" is split into 2 and 8, and only NP-9 has one of them. In the last case the id fits np-9
// and NP-9, and status 4 then leaves np-9 alone.
test.each([
  ['both dates, which belong to the range', { from_date, to_date }, ['NP-1', 'np-9', 'NP-9', 'NP-3', 'NP-4']],
  ['a single day', { from_date: to_date, to_date }, ['NP-9', 'NP-3']],
  ['From alone', { from_date: to_date }, ['NP-9', 'NP-3', 'NP-5']],
  ['To alone', { to_date: from_date }, ['NP-1', 'NP-4']],
  ['From and status', { from_date: to_date, status_id: approved }, ['NP-3', 'NP-5']],
  ['several statuses', { status_id: toOption('Pending', '2,8') }, ['NP-9']],
  ['request id in any case', { request_id: 'nP-9 ' }, ['np-9', 'NP-9']],
  ['all at once', { from_date, to_date, request_id: 'np-9', status_id: approved }, ['np-9']],
])('%s', (_name, values, expected) => {
  expect(filterData(rows, values).map((row) => row.uniqueId)).toEqual(expected);
});

// Leave type and status are compared by the option's label, the process by its value. "12" equals
// 12 while "120" does not, and a missing process id becomes NaN, which equals nothing.
test('compares names in any case, and process ids as numbers', () => {
  const casual = { leaveName: 'CASUAL Leave', status: 'approved', processId: '12' };
  const earned = { leaveName: 'Earned Leave', status: 'Approved', processId: '120' };
  const nothing = {};
  const list = [casual, earned, nothing];
  const leaveType = toOption('Casual Leave', 1);
  const status = toOption('Approved', 4);

  expect(filterData(list, { leaveType })).toEqual([casual]);
  expect(filterData(list, { status })).toEqual([casual, earned]);
  expect(filterData(list, { status, leaveType })).toEqual([casual]);
  expect(filterData(list, { processName: toOption('Briefcase', 12) })).toEqual([casual]);
});
