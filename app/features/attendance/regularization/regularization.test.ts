import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { flattenRows } from '../../../components/common/forms/flattenRows';
import { writeBound } from '../../../core/bound';
import { RootStore } from '../../../core/RootStore';
import { showToast } from '../../../platform/toast';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose, toOption } from '../../../workflow/options';
import { AttendanceRegularizationDetails } from './AttendanceRegularizationDetails';
import { DayEntry } from './DayEntry';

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

/** What the form does before it saves. */
const handOver = () =>
  writeBound(request, 'attendanceRegularizationDetails', flattenRows(request.addformDataKey));

const isOpen = (field: FieldDescriptor) => !field.editable;

test.each([
  [1, ['regularizedInTime']],
  [2, ['regularizedOutTime']],
  [3, ['regularizedInTime', 'regularizedOutTime']],
  [6, ['regularizedInTime', 'regularizedOutTime', 'description']],
])('type %i asks for %j and starts the times anew', (type, asked) => {
  const day = new DayEntry(request);
  expect(day.fields.filter(isOpen).map(({ id }) => id)).toEqual(['regularizationDate', 'requestType']);
  chooseType(day, type === 6 ? 1 : 6);
  day.regularizedInTime = '09:00';
  chooseType(day, type);
  expect(day.regularizedInTime).toBe('');
  const [, , ...fields] = day.fields;
  expect(fields.filter(isOpen).map(({ id }) => id)).toEqual(asked);
  expect(fields.filter(({ require }) => require).map(({ id }) => id)).toEqual(asked);
});

test('a choice made for one day does not stand in the next', () => {
  const first = new DayEntry(request);
  const [, picker] = first.fields;
  if (picker?.type === 'picker') choose(picker.data, 2);
  const [, next] = new DayEntry(request).fields;
  expect(next?.type === 'picker' && next.data.some(({ selected }) => selected)).toBe(false);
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
  const added = day.add();
  for (const answer of waiting.reverse()) answer();
  await added;
  await settle();
  expect([day.inTime, day.outTime]).toEqual(['09:05', '']);

  request.reasonForRaisingRequest = 'Reader out of order';
  handOver();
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
  const add = async (date: string) => {
    const day = new DayEntry(request);
    day.regularizationDate = date;
    await day.add();
  };
  await add('2025-03-06');
  expect(request.addformDataKey).toEqual([]);
  await add('2025-03-03');
  await add('2025-03-03');
  expect(request.addformDataKey).toHaveLength(1);
  expect(jest.mocked(showToast).mock.calls).toEqual(
    Array(2).fill(['Selected Date already applied', 'error']),
  );
  request.addformDataKey.pop();
  await add('2025-03-03');
  expect(request.addformDataKey).toHaveLength(1);
});

test('a day whose look-up got no answer is looked up again before it is added', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const day = new DayEntry(request);
  get.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  day.regularizationDate = '2025-03-03';
  await settle();
  await day.add();
  expect(request.addformDataKey).toMatchObject([{ inTime: { value: '10:20' } }]);

  get.mockRejectedValue(new Error('offline'));
  day.regularizationDate = '2025-03-04';
  await day.add();
  expect(request.addformDataKey).toHaveLength(1);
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
  expect(await request.getDetails(7)).toBe(true);
  handOver();
  expect(await request.save('withdraw', 7)).toEqual({
    status: false,
    message: 'Please fill Mandatory fields',
  });
  expect(post).not.toHaveBeenCalled();

  request.withdrawRemarks = 'Settled';
  await request.save('withdraw', 7);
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
