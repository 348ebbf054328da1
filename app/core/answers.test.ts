/*
 * Checks how answers of the API are judged and read: whether a status means success, whether the
 * server has decided at all, how data becomes rows or a record, and which text explains a refusal.
 */
import { asList, asRecord, failure, isAnswered, isSuccess, SIGNED_OUT } from './answers';

test.each([
  [200, true],
  ['200', true],
  [201, true],
  [204, true],
  [202, false],
  [422, false],
  [0, false],
])('the status %j means success: %s', (status, expected) => {
  expect(isSuccess({ status })).toBe(expected);
});

// A 401 counts as a decision unless its text, at the top or inside `data`, says that the session
// or token is no longer valid.
test.each([
  [{ status: 200 }, true],
  [{ status: 401, message: 'Not yours to decide' }, true],
  [{ status: 401, message: 'Invalid token' }, false],
  [{ status: 401, data: { message: 'Invalid token' } }, false],
  [{ status: 401, message: SIGNED_OUT }, false],
  [{ status: 500 }, false],
  [{ status: 0 }, false],
])('%j is an answer: %s', (answer, expected) => {
  expect(isAnswered(answer)).toBe(expected);
});

// A record passes for a list only if its keys are all digits, so { id: 1 } gives no rows.
test.each<[unknown, unknown[], unknown]>([
  [[{ id: 1 }, null], [{ id: 1 }], { id: 1 }],
  [{ 0: { id: 1 }, 2: { id: 3 } }, [{ id: 1 }, { id: 3 }], { 0: { id: 1 }, 2: { id: 3 } }],
  [{ id: 1 }, [], { id: 1 }],
  [[], [], undefined],
  [null, [], undefined],
  [undefined, [], undefined],
  ['<h1>Sorry</h1>', [], undefined],
])('%j read as a list and as a record', (data, list, record) => {
  expect(asList(data as [])).toEqual(list);
  expect(asRecord(data as object)).toEqual(record);
});

test.each([
  [[], 'Not yet'],
  [['rule'], 'The date is missing'],
  [['message'], 'Refused'],
] as const)('a refusal that is explained first by its %j says "%s"', (first, message) => {
  // All three places hold a text here, so the result shows the order alone: the reason wins by
  // default, and `first` moves another place ahead of it.
  const data = { reason: 'Not yet', validation_errors: { date: { required: 'The date is missing' } } };
  expect(failure({ status: 409, data, message: 'Refused' }, first)).toEqual({ status: false, message });
});
