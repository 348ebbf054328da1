/*
 * Checks the filter store of a real RootStore against exact results: the queries built from chosen
 * values, the marks left in the fields and the options loaded for the pickers. The store changes
 * fields in place, so each test that marks or fills them builds its own array or observable copy,
 * hands it over and reads the same one back. In the last group NetworkOps.get gives an answer that
 * is set just before the load.
 */
import { observable } from 'mobx';
import type { FieldDescriptor } from '../components/common/forms/fields';
import { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';
import {
  CommonFilterData,
  CommonFilterDataWithCommonStatus,
  filterPicker,
  fromToDates,
} from './filterFields';
import { toOption, withAll } from './options';

const { FilterStore } = new RootStore();
const pending = toOption('Pending', 2);
/**
 * Looks like an option that has been picked already, with both marks set. A query takes its value,
 * 4, and none of the marks.
 */
const approved = { label: 'Approved', value: 4, show: true, selected: true };

/**
 * Gives undefined for an unknown id and for a field that is no picker, so a wrong id fails the
 * comparison instead of throwing.
 */
const optionsOf = (fields: FieldDescriptor[], id: string) => {
  const field = fields.find((other) => other.id === id);
  return field?.type === 'picker' ? field.data : undefined;
};
/**
 * Leaves out hidden options, as flatMap drops an empty array, and keeps label and mark of the
 * others.
 */
const marksOf = (fields: FieldDescriptor[], id: string) =>
  optionsOf(fields, id)?.flatMap(({ label, show, selected }) => (show ? [{ label, selected }] : []));

describe('queries', () => {
  const dates = { from_date: '2023-01-05', to_date: '2023-01-31' };
  const status_id = approved;
  const full = { ...dates, status_id, request_id: 'A&b=1/2', request_for: toOption('Laptop', 1) };
  // The day comes first here: 2023-01-05 in the values becomes 05/01/2023 in the query.
  const slashed = 'from_date=05/01/2023&to_date=31/01/2023';
  // The typed text A&b=1/2 after encoding. A bare "&" would end the value and begin another
  // parameter.
  const typed = 'A%26b%3D1%2F2';

  // Each row holds a method, its values and the whole query. The comparison is exact, so the order
  // of the parameters counts, and so does whether an absent value leaves its key out, as the dates
  // do in the second Noc row, or leaves it empty, as they do for PreApproval. The constant
  // assertion keeps the method names literal, which lets them index the store.
  test.each([
    ['constructFilterUrl', { from_date: '2023-01-05', status: approved }, 'from_date=2023-01-05&status=4'],
    ['constructFilterUrlNoc', { ...dates, request_id: 'NP-7' }, `${slashed}&request_id=NP-7`],
    ['constructFilterUrlNoc', { request_id: 'A&b=1/2', status_id }, `request_id=${typed}&status_id=4`],
    [
      'constructFilterUrlLeave',
      { ...dates, status_id: pending },
      'availed_from=2023-01-05&availed_from=2023-01-31&process_status_id=2',
    ],
    [
      'constructFilterUrlOtherReimbursement',
      full,
      'status_id=4&request_from_date=05/01/2023&request_to_date=31/01/2023' +
        `&employee_other_allowance_uniq_id=${typed}`,
    ],
    ['constructFilterUrlPreApproval', { status_id }, 'process_status_id=4&from_date=&to_date='],
    ['constructFilterUrlBriefcase', full, `process_status_id=4&${slashed}`],
    ['constructFilterUrlMedicalAuth', full, `status_id=4&${slashed}`],
    ['constructFilterUrlLaptopReimbursement', full, `status=4&${slashed}&request_for=1`],
    ['constructFilterUrlForNocLeaveCountry', full, `status_id=4&${slashed}`],
    ['constructFilterUrlForNocOtherExamination', full, `status_id=4&${slashed}`],
    ['constructFilterUrlForNocPassportDependent', full, `status_id=4&${slashed}&request_id=${typed}`],
    ['constructFilterUrlForLeaveBalanceNew', {}, 'process_status_id=&office_id=&leave_type_id='],
    [
      'constructFilterUrlForLeaveBalanceNew',
      { leaveType: toOption('Casual', 3), office: toOption('Pune', 7), status: approved },
      'process_status_id=4&office_id=7&leave_type_id=3',
    ],
    ['constructUrlForLaptopMobileHandsetBuyBackFilter', full, `status=4&${slashed}&requestfor=1`],
    ['constructFilterUrlForGiftNotingDown', full, `request_id=${typed}&${slashed}&status_id=4`],
    ['constructFilterUrlForSportsAndCultureActivity', full, `request_id=${typed}&${slashed}&status_id=4`],
    ['constructFilterUrlForMovablePropertyConfirmation', full, `request_id=${typed}&${slashed}&status_id=4`],
    ['constructFilterUrlForImmovablePropertyConfirmation', full, `request_id=${typed}&${slashed}&status=4`],
    ['constructFilterUrlForOTAReimbursement', full, `${slashed}&status=4`],
    ['constructFilterUrlForCPF', { ...dates, status: approved }, `${slashed}&process_status_id=4`],
  ] as const)('%s', (name, values, query) => {
    expect(FilterStore[name](values)).toBe(query);
  });
});

test('marks the applied values, keeps the others and clears them all, never touching the shared fields', () => {
  // MobX copies plain arrays and objects deeply into observables, so marks set in this list do not
  // reach the shared constant.
  const list = observable({ filter: CommonFilterDataWithCommonStatus });
  FilterStore.currentFilterValues(list.filter, { from_date: '2023-01-05', status_id: approved });
  // Brings a second date alone. The first date and the status have no value in this call and must
  // stay as they are.
  FilterStore.currentFilterValues(list.filter, { to_date: '2023-01-31' });
  expect(list.filter).toMatchObject([{ selectedDate: '2023-01-05' }, { selectedDate: '2023-01-31' }, {}]);
  // Choosing one option hides all others, so the list of shown ones shrinks to Approved.
  expect(marksOf(list.filter, 'status_id')).toEqual([{ label: 'Approved', selected: true }]);

  // Built from the same constant after the first list was marked. Any mark written through to the
  // shared fields would turn up here.
  const nextVisit = observable({ filter: CommonFilterDataWithCommonStatus });
  expect(nextVisit.filter).toMatchObject([{ selectedDate: '' }, { selectedDate: '' }, {}]);
  expect(marksOf(nextVisit.filter, 'status_id')).toEqual([{ label: 'All', selected: false }]);

  FilterStore.clearFilter(list.filter);
  // Clearing shows "All" alone, selects nothing and empties the dates, which is the state of an
  // untouched copy.
  expect(list.filter).toEqual(nextVisit.filter);
});

test('marks one of several options with the same name', () => {
  const fields = [filterPicker('office', 'Office', [toOption('Pune', 1), toOption('Pune', 2)])];
  // Label and value must both match. By the label alone both offices would be marked; the value 2
  // leaves just the second.
  FilterStore.currentFilterValues(fields, { office: toOption('Pune', 2) });
  expect(optionsOf(fields, 'office')).toMatchObject([{ selected: false }, { selected: true }]);
});

test('keeps typed text in its field until it is cleared', () => {
  const { filter } = observable({ filter: CommonFilterData });
  FilterStore.currentFilterValues(filter, { request_id: 'NP-7' });
  // An input holds its text in selectedValue, whereas dates use selectedDate. The text field is
  // the fourth of these fields.
  expect(filter[3]).toMatchObject({ selectedValue: 'NP-7' });
  FilterStore.clearFilter(filter);
  expect(filter[3]).toMatchObject({ selectedValue: '' });
});

test('gives one list to all pickers named, and two by their position', () => {
  const fields = [...fromToDates, filterPicker('leave_type', 'Leave Type'), filterPicker('status', 'Status')];
  // A picker takes the list at its position modulo the number of lists. leave_type stands at an
  // even position and gets list 0, status follows at an odd one and gets list 1. A date field more
  // or less in front would swap them.
  FilterStore.updateKey(fields, ['leave_type', 'status'], [[pending], [approved]]);
  expect([optionsOf(fields, 'leave_type'), optionsOf(fields, 'status')]).toEqual([[pending], [approved]]);
  // With a single list the remainder is 0 at every position, so the place of the picker no longer
  // matters.
  FilterStore.updateKey(fields, ['status'], [[pending]]);
  expect(optionsOf(fields, 'status')).toEqual([pending]);
});

describe('options of the server', () => {
  const get = jest.spyOn(NetworkOps, 'get');

  // getFilterValues comes twice because it fills a picker under either id, status_id or status.
  test.each([
    ['getFilterValues', 'status_id', 'process_status_name', '/process-statuses'],
    ['getFilterValues', 'status', 'process_status_name', '/process-statuses'],
    ['getDocLettersFilterValuesProcessList', 'processName', 'process_name', '/screen-list?is_mobile=true'],
    ['getLeaveBalanceNewLeaveTypesList', 'leaveType', 'leave_name', '/leave-types'],
    ['getLeaveBalanceNewOfficeList', 'office', 'office_name', '/get-all-offices'],
    ['getLaptopMobileHandsetBuyBackRequestFor', 'request_for', 'buy_back_request_for', '/buyback-request'],
  ] as const)('%s fills %s', async (load, id, label, path) => {
    const fields = [filterPicker(id, 'Choice')];
    // The label key differs from row to row, and the answer has no other text to show. Reading a
    // wrong key could not yield "First".
    get.mockResolvedValueOnce({ status: 200, data: [{ id: 7, [label]: 'First' }] });
    await FilterStore[load](fields);
    // The question mark is escaped, or it would make the character before it optional. The pattern
    // is tied to the end only, so whatever stands before the path is left open.
    expect(get.mock.lastCall?.[0]).toMatch(new RegExp(`${path.replace('?', '\\?')}$`));
    expect(optionsOf(fields, id)).toMatchObject(withAll([toOption('First', 7)]));
  });

  test('getMedicalAuthFilterValues offers DO and RO only', async () => {
    const fields = [filterPicker('office_type', 'Office')];
    // The index serves as id: DO is 0, HQ 1 and RO 2. This also shows that an id of 0 is kept as a
    // value.
    const data = ['DO', 'HQ', 'RO'].map((office_type_name, id) => ({ id, office_type_name }));
    // The rows lie one level deeper than in the table above, and both shapes must be read.
    get.mockResolvedValueOnce({ status: 200, data: { data } });
    await FilterStore.getMedicalAuthFilterValues(fields);
    // The filter takes the place of withAll, so no further option may be added; the match also
    // compares the length.
    expect(optionsOf(fields, 'office_type')).toMatchObject([toOption('DO', 0), toOption('RO', 2)]);
  });

  test('a failed answer leaves the options as they were', async () => {
    const fields = [filterPicker('status', 'Status', [pending])];
    // The empty list matters: if it were used despite the status, Pending would be gone from the
    // picker.
    get.mockResolvedValueOnce({ status: 500, data: [] });
    await FilterStore.getFilterValues(fields);
    expect(optionsOf(fields, 'status')).toEqual([pending]);
  });
});
