/*
 * Tests HistoryStore without a screen: filtering, the version options, keeping requests apart,
 * overtaken searches and grievances. Each test gets a new store, while the stub root and the
 * network spy are shared. Answers are set on the spy before the store is asked, because opening a
 * history sends its request at once.
 */
import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { FilterStore } from '../FilterStore';
import { toOption } from '../options';
import { HistoryStore } from './HistoryStore';

/**
 * The stub holds just what these tests need of the root. FilterStore takes the root in its
 * constructor, so it can only be added afterwards.
 */
const root = { AuthStore: { session: 0 } } as RootStore;
Object.assign(root, { FilterStore: new FilterStore(root) });
const get = jest.spyOn(NetworkOps, 'get');
let store: HistoryStore;

const ids = (steps: { id?: unknown }[]) => steps.map(({ id }) => id);
const answer = (...list: object[]) => ({ status: 200, data: { list } });
const request = (id: number) => ({ id, process_id: '172' });

/**
 * Steps 1 and 4 lie on the end days of the January range. Step 5 has no date and drops out as soon
 * as either end is chosen.
 */
const steps = [
  { id: 1, version: 1, approved_on: '2024-01-01T00:00:00Z' },
  { id: 2, version: 1, approved_on: '2024-01-01T08:00:00Z' },
  { id: 3, version: 2, approved_on: '2024-01-15T08:00:00Z' },
  { id: 4, version: 2, approved_on: '2024-01-31T08:00:00Z' },
  { id: 5, version: 2 },
];

// Resetting also removes queued and standing answers, so every test has to set its own.
beforeEach(() => {
  get.mockReset();
  store = new HistoryStore(root);
});

const version = (label: string) => toOption(label, label);

// In the last case version 2 leaves steps 3, 4 and 5; step 4 is after the 15th and step 5 has no
// date, so only 3 remains.
test.each<[FilterValues, number[]]>([
  [{}, [1, 2, 3, 4, 5]],
  [{ version: version('1') }, [1, 2]],
  [{ from_date: '2024-01-01', to_date: '2024-01-31' }, [1, 2, 3, 4]],
  [{ from_date: '2024-01-10' }, [3, 4]],
  [{ to_date: '2024-01-15', version: version('2') }, [3]],
])('the filter %j leaves the steps %j, whatever was chosen before', async (values, left) => {
  get.mockResolvedValue(answer(...steps));
  await store.openActionHistory('leave', request(7));
  // No step has version 3, so the list becomes empty. The next filter must start from all steps
  // again and not from this empty result.
  store.applyActionFilter({ version: version('3') });
  expect(store.actionHistory).toEqual([]);
  store.applyActionFilter(values);
  expect(ids(store.actionHistory)).toEqual(left);
});

test('the sheet offers each version once and starts afresh at every visit', async () => {
  get.mockResolvedValue(answer(...steps));
  // Flattens the sheet into the two dates followed by the version labels, with "!" behind a
  // selected one.
  const marks = () =>
    store.actionHistoryFilter.flatMap((field) => {
      if (field.type !== 'picker') return field.type === 'from_to_date' ? field.selectedDate : [];
      return field.data.map(({ label, selected }) => (selected ? `${label}!` : label));
    });
  await store.openActionHistory('leave', request(7));
  store.applyActionFilter({ from_date: '2024-01-10', version: version('2') });
  expect(marks()).toEqual(['2024-01-10', '', 'All', '1', '2!']);

  // The search gets the same five steps back, and the filter still applied leaves 3 and 4. A
  // search touches neither the filter nor the offered versions.
  await store.getActionHistory('leave', request(7), 'asha');
  expect(ids(store.actionHistory)).toEqual([3, 4]);
  // Opening another request empties the dates and the selection, and all five steps show again.
  await store.openActionHistory('leave', request(8));
  expect(marks()).toEqual(['', '', 'All', '1', '2']);
  expect(store.actionHistory).toHaveLength(5);
});

test("one request's steps never stand for another's", async () => {
  get.mockResolvedValueOnce(answer({ id: 1 })).mockResolvedValueOnce(answer({ id: 2 }));
  await store.openActionHistory('leave', request(7));
  await store.getRevertData(request(7));
  get.mockResolvedValue({ status: 500 });
  // The revert list is emptied before its request goes out, so a failure leaves it empty. The
  // history on screen is a separate list and keeps the step of request 7.
  await store.getRevertData(request(8));
  expect(ids(store.actionHistory)).toEqual([1]);
  expect(store.revertData).toEqual([]);
  // Opening request 8 empties the history too, so the failed load cannot leave step 1 standing
  // there.
  await store.openActionHistory('leave', request(8));
  expect(store.actionHistory).toEqual([]);
});

test('a search runs without the busy flag, and its answer counts only while it is the last one', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  // Each request waits until the test resolves it, in whatever order it likes.
  get.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const slow = store.getActionHistory('leave', request(7), 'a');
  const quick = store.getActionHistory('leave', request(7), 'a&b');
  expect(store.isShowLoading).toBe(false);
  // The later question is answered first and the earlier one after it. The earlier answer no
  // longer belongs to the last question, so step 2 stays.
  answers[1]?.(answer({ id: 2 }));
  answers[0]?.(answer({ id: 1 }));
  await Promise.all([slow, quick]);
  expect(ids(store.actionHistory)).toEqual([2]);
  // The ampersand in the name is encoded, or it would begin another parameter.
  expect(get.mock.lastCall?.[0]).toBe(
    'api-workflow/workflow/v1/approval/histories?process_id=172&job_id=7&employee_name=a%26b',
  );
});

test('a grievance has a history of its own kind', async () => {
  const comment = (employee_name: string) => ({
    employee_name,
    commented_on: '2024-01-15',
    action: 'Forwarded',
    comments: 'Please look',
  });
  get.mockResolvedValue({ status: 200, data: { data: [comment('ASHA VERMA'), comment('NEHA JOSHI')] } });
  // A grievance is found by its id alone, so the empty process id has no effect on the path.
  await store.openActionHistory('grievance', { id: 9, process_id: '' });
  expect(get).toHaveBeenCalledWith('api-er/er/v1/action-history?grievance_id=9', undefined, undefined);
  // The store opens no step of a grievance itself, so the first being open comes from how the
  // steps are read.
  expect(store.actionHistory).toMatchObject([
    { approved_on: '2024-01-15', action_taken: 'Forwarded', approval_comment: 'Please look', show: true },
    { show: false },
  ]);
  expect(store.actionHistoryFilter.map(({ id }) => id)).toEqual(['from_date', 'to_date']);
  // The service answers with both comments again; the store picks out NEHA itself, whatever the
  // case of the typed name.
  await store.getActionHistory('grievance', { id: 9, process_id: '' }, 'neha');
  expect(store.actionHistory).toMatchObject([{ employee_name: 'NEHA JOSHI' }]);
});
