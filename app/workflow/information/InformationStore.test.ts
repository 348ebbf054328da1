/*
 * Runs the store inside a fresh RootStore against a mocked network get, with the clock fixed, and
 * compares both the queries sent and the state left behind. The tests cover defaults taken from
 * today's date, answers that arrive out of order, escaping of typed text, and a load of which one
 * half fails.
 */
import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { filterPicker } from '../filterFields';
import { toOption } from '../options';

const get = jest.spyOn(NetworkOps, 'get');
const ok = (data: unknown) => ({ status: 200, data });
const queries = () => get.mock.calls.map(([path]) => path.split('?')[1]);

let store: RootStore['Corehr'];

beforeEach(() => {
  // Months count from 0 here, so this is 5 March 2025, from which the store takes its default year
  // and month.
  jest.useFakeTimers({ now: new Date(2025, 2, 5, 12) });
  get.mockReset();
  store = new RootStore().Corehr;
});

afterEach(() => jest.useRealTimers());

test('the calendar opens on this month, then shows the month chosen in its sheet', async () => {
  const months = ['February', 'March'].map((month, index) => toOption(month, index + 2));
  store.calendarFilter = [filterPicker('year', 'Year'), filterPicker('month', 'Month', months)];
  const chosenMonth = () => {
    const month = store.calendarFilter.find((field) => field.type === 'picker' && field.id === 'month');
    return month?.type === 'picker' && month.data.find(({ selected }) => selected)?.label;
  };
  get.mockResolvedValueOnce(ok(['2025', '2024']));
  await store.getFilterData();
  expect(store.attendanceYear.map(({ selected }) => selected)).toEqual([true, false]);
  expect(chosenMonth()).toBe('March');

  get.mockResolvedValue(ok({ list: [{ start: '2024-02-29', title: 'Present', in_time: '09:10' }] }));
  await store.getAttendanceListing();
  const marked = { show: true, selected: true };
  await store.filterData({
    year: { ...toOption('2024', 1), ...marked },
    month: { ...toOption('February', 2), ...marked },
  });
  // The first request, for the years, is skipped. The next was made without arguments and falls
  // back to the clock; the last takes its labels from the sheet.
  expect(queries().slice(1)).toEqual(['year=2025&month=March', 'year=2024&month=February']);
  expect(chosenMonth()).toBe('February');
  expect(store.attendanceData).toMatchObject([{ date: '29-02-2024', day: 'Thursday', inTime: '09:10' }]);
});

test('the circulars of another form never show, however late they arrive', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  get.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const first = store.getCirculars(['172']);
  const second = store.getCirculars(['82', '244']);
  // The newer question is answered first. The older answer then finds another path noted for the
  // circulars and is dropped, so A can't replace B.
  answers[1]?.(ok({ list: [{ circular_no: 'B' }] }));
  answers[0]?.(ok({ list: [{ circular_no: 'A' }] }));
  await Promise.all([first, second]);
  expect(store.circulars.map(({ circularNo }) => circularNo)).toEqual(['B']);
  expect(queries()[1]).toBe('process_ids=82,244&is_active=1');

  // Not awaited, as no answer comes: the old list must be gone while the request is still pending.
  void store.getCirculars(['172']);
  expect(store.circulars).toEqual([]);
});

test('a typed circular number cannot change the query, and its sheet offers every year', async () => {
  store.policyFilterForm = [filterPicker('year', 'Year')];
  get.mockResolvedValue(ok([]));
  await store.getPolicyListing();
  await store.getPolicyListing({ circular_number: 'HR&year=1' });
  expect(queries()).toEqual(['circular_no_title=&year=', 'circular_no_title=HR%26year%3D1&year=']);
  const [year] = store.policyFilterForm;
  const labels = year?.type === 'picker' ? year.data.map(({ label }) => label) : [];
  // 2025 back to 1950 makes 76 years, and All in front makes 77.
  expect([labels.length, labels[0], labels[1], labels.at(-1)]).toEqual([77, 'All', '2025', '1950']);
});

test('benefits that could not be loaded are absent, the others stand', async () => {
  // Both requests start together, retirement details first, so the 500 falls to them. The fields
  // lost with them are undefined, which toEqual treats as absent.
  get.mockResolvedValueOnce({ status: 500 }).mockResolvedValueOnce(ok([{ gratuity_amount: 900 }]));
  await store.getUserBenefits();
  expect(store.userBenefits).toEqual({ gratuity_amount: 900 });
  expect(queries()[1]).toBe('separation_date=2025-03-05');
});
