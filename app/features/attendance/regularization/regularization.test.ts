import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { rowOf } from '../../../components/common/forms/rows';
import { listed } from '../../../components/common/forms/useFieldList';
import { RootStore } from '../../../RootStore';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose, toOption } from '../../../workflow/options';
import { ownRequest } from '../../../workflow/workflowTesting';
import { AttendanceRegularizationDetails } from './AttendanceRegularizationDetails';
import { DayEntry } from './DayEntry';
import { fields } from './fields';

jest.mock('../../../platform/toast');

const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post');
const ok = (data?: unknown) => ({ status: 200, data });

/** The times recorded on each day, and the days that other requests hold. */
const times: Record<string, object> = {
  '2025-03-03': { in_time: '10:20', out_time: '18:10' },
  '2025-03-04': { in_time: '09:05' },
};
const taken = ['2025-03-06'];

let request: AttendanceRegularizationDetails;

beforeEach(() => {
  jest.clearAllMocks();
  get.mockImplementation(async (path) => {
    const day = path.split('=')[1] ?? '';
    if (path.includes('in-out-time')) return ok(times[day] ?? {});
    return ok(taken.includes(day) ? { request_dates: [] } : {});
  });
  post.mockResolvedValue(ok());
  request = new AttendanceRegularizationDetails(new RootStore());
  request.requestType = [1, 2, 3, 6].map((type) => toOption(`Type ${type}`, type));
});

/** Chooses a type as its field does: with a new list. */
function chooseType(day: DayEntry, type: number): void {
  const options = request.requestType.map((option) => ({ ...option }));
  choose(options, type);
  day.requestType = options;
}

const settle = () => new Promise((resolve) => setTimeout(resolve));

/** The fields of the dialog for a day. */
function dayFields(day: DayEntry) {
  const editor = listed(fields(request, 'add')).find(({ type }) => type === 'addForm');
  return editor?.type === 'addForm' && typeof editor.form === 'function' ? listed(editor.form(day)) : [];
}

/** What "Add" does with a complete day. */
async function add(day: DayEntry): Promise<string | undefined> {
  const refusal = await day.accept();
  if (!refusal) request.attendanceRegularizationDetails.push(rowOf(dayFields(day), day));
  return refusal;
}

const isOpen = (field: FieldDescriptor) => !field.editable;

test.each([
  [1, ['regularizedInTime']],
  [2, ['regularizedOutTime']],
  [3, ['regularizedInTime', 'regularizedOutTime']],
  [6, ['regularizedInTime', 'regularizedOutTime', 'description']],
])('type %i asks for %j and starts the times anew', (type, asked) => {
  const day = new DayEntry(request);
  expect(
    dayFields(day)
      .filter(isOpen)
      .map(({ id }) => id),
  ).toEqual(['regularizationDate', 'requestType']);
  chooseType(day, type === 6 ? 1 : 6);
  day.regularizedInTime = '09:00';
  chooseType(day, type);
  expect(day.regularizedInTime).toBe('');
  const [, , ...times] = dayFields(day);
  expect(times.filter(isOpen).map(({ id }) => id)).toEqual(asked);
  expect(times.filter(({ require }) => require).map(({ id }) => id)).toEqual(asked);
});

test('a day goes out with its own times, however late the answers for another day come', async () => {
  const waiting: (() => void)[] = [];
  get.mockImplementation((path) => {
    const answer = ok(path.includes('in-out-time') ? times[path.split('=')[1] ?? ''] : {});
    return new Promise((resolve) => waiting.push(() => resolve(answer)));
  });
  const day = new DayEntry(request);
  day.regularizationDate = '2025-03-03';
  day.regularizationDate = '2025-03-04';
  chooseType(day, 2);
  day.regularizedOutTime = '18:00';
  const added = add(day);
  for (const answer of waiting.reverse()) answer();
  await added;
  await settle();
  expect([day.inTime, day.outTime]).toEqual(['09:05', '']);

  request.reasonForRaisingRequest = 'Reader out of order';
  expect(await request.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall).toEqual([
    'api-lta/lta/v2/attendance-regularization-requests',
    {
      request_table_data: [
        {
          request_table_date: '04/03/2025',
          regularization_table_type_id: '2',
          regularized_table_in_time: '',
          regularized_table_out_time: '18:00',
          table_in_time: '09:05',
          table_out_time: '',
          description: '',
        },
      ],
      reason: 'Reader out of order',
    },
    undefined,
  ]);
});

test('a day is in one request only, and can come back once it has been deleted', async () => {
  const { attendanceRegularizationDetails: days } = request;
  const addDay = (date: string) => add(Object.assign(new DayEntry(request), { regularizationDate: date }));
  expect(await addDay('2025-03-06')).toBe('Selected Date already applied');
  expect(await addDay('2025-03-03')).toBeUndefined();
  expect(await addDay('2025-03-03')).toBe('Selected Date already applied');
  expect(days).toHaveLength(1);
  days.pop();
  expect(await addDay('2025-03-03')).toBeUndefined();
});

test.each([
  ['got no answer', () => Promise.reject(new Error('offline'))],
  ['failed', async () => ({ status: 500 })],
])('a day whose look-up %s is looked up again before it is added', async (_, fail) => {
  jest.spyOn(console, 'warn').mockReturnValue();
  get.mockImplementationOnce(fail).mockImplementationOnce(fail);
  const day = Object.assign(new DayEntry(request), { regularizationDate: '2025-03-03' });
  await settle();
  expect(await add(day)).toBeUndefined();
  expect(request.attendanceRegularizationDetails).toMatchObject([{ inTime: { value: '10:20' } }]);

  get.mockImplementation(fail);
  day.regularizationDate = '2025-03-04';
  expect(await add(day)).toBe('Something went wrong');
});

test('a day without a punch can be added, but none that may be in another request', async () => {
  const refuse = (call: string) =>
    get.mockImplementation(async (path) => (path.includes(call) ? { status: 404, data: {} } : ok({})));
  const day = Object.assign(new DayEntry(request), { regularizationDate: '2025-03-05' });
  refuse('in-out-time');
  expect(await add(day)).toBeUndefined();
  refuse('biometric-change-date-check');
  day.regularizationDate = '2025-03-07';
  expect(await add(day)).toBe('Something went wrong');
});

test('a withdrawal sends the stored days and document back', async () => {
  get.mockResolvedValue(
    ok({
      data: { uniq_id: 'AR-7', reason: 'Late bus', document: { file_name: 'a.pdf', file_path: 'x/a.pdf' } },
      details: [
        {
          regularization_date: '2025-03-03',
          regularization_type_id: 1,
          regularization_type_title: 'Type 1',
          in_time: '10:20',
          out_time: null,
          regularized_in_time: '09:00',
          regularized_out_time: '',
          description: null,
        },
      ],
    }),
  );
  await request.open('withdraw', ownRequest(7));
  expect(await request.save('withdraw')).toEqual({
    status: false,
    message: 'Please fill Mandatory fields',
  });
  expect(post).not.toHaveBeenCalled();

  request.withdrawRemarks = 'Settled';
  await request.save('withdraw');
  expect(post.mock.lastCall?.[0]).toBe('api-lta/lta/v2/attendance-regularization-requests/7/withdraw');
  expect(post.mock.lastCall?.[1]).toMatchObject({
    request_table_data: [
      {
        request_table_date: '2025-03-03',
        regularization_table_type_id: '1',
        regularized_table_in_time: '09:00',
        regularized_table_out_time: ' ',
        table_out_time: ' ',
        description: ' ',
      },
    ],
    reason: 'Late bus',
    file_name: 'a.pdf',
    file_path: 'x/a.pdf',
    remarks: 'Settled',
  });
});

test('the manager’s pages all name the status and dates of the filter, until a decision reloads the list', async () => {
  const { attendanceRegularizationMss: list } = request.store.AttendanceStore;
  get.mockResolvedValue(ok({ total_page: 2, list: [{ id: 1 }] }));
  await list.load();
  await list.applyFilter({ status: toOption('Approved', 4) });
  await list.next();
  await list.next();
  await list.reload();
  expect(get.mock.calls.map(([path]) => path.split('?')[1])).toEqual([
    'biometric_status_id=&paginate=true&current_page=1&rowPerPage=10',
    'biometric_status_id=4&paginate=true&current_page=1&rowPerPage=10&from_date=&to_date=',
    'biometric_status_id=4&paginate=true&current_page=2&rowPerPage=10&from_date=&to_date=',
    'biometric_status_id=&paginate=true&current_page=1&rowPerPage=10',
  ]);
});
