import { listed } from '../../../components/common/forms/useFieldList';
import type { RootStore } from '../../../RootStore';
import { NetworkOps } from '../../../services/NetworkOps';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { GlobalStore } from '../../../workflow/GlobalStore';
import { choose } from '../../../workflow/options';
import { ownRequest } from '../../../workflow/workflowTesting';
import { leaveFields } from './fields';
import { JoiningReport } from './JoiningReport';
import { LeaveDetails } from './LeaveDetails';

const store = { AuthStore: { session: 0, getParticulars: async () => true } } as unknown as RootStore;
Object.assign(store, { GlobalStore: new GlobalStore(store) });

const type = (id: number, leave_name: string, more = {}) => ({
  leave_master_id: id,
  leave_name,
  balance: 5,
  process_id: '82',
  ...more,
});
const types = [
  type(1, 'Casual Leave'),
  type(2, 'Earned Leave'),
  type(3, 'HPL/Medical Leave', { file_upload_required: '1', process_id: '83' }),
  type(4, 'Special Leave', { balance: 0 }),
];
const reasons = [
  { reason_id: 7, reason_title: 'Vacation' },
  { reason_id: 8, reason_title: 'Others' },
];

let stored: object;
const get = jest.spyOn(NetworkOps, 'get').mockImplementation(async (path: string) => {
  if (path === ServiceEnum.LeavesAvailable) return { status: 200, data: { list: types } };
  if (path === ServiceEnum.LeaveReason) return { status: 200, data: { list: reasons } };
  return { status: 200, data: stored };
});
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const upload = jest.spyOn(store.GlobalStore, 'uploadDocumentData');

beforeEach(() => jest.clearAllMocks());

async function filled(leaveType: number) {
  const leave = new LeaveDetails(store);
  await leave.getRequest('add');
  choose(leave.leave_master_id, leaveType);
  choose(leave.reason_id, 7);
  Object.assign(leave, {
    from_date_leave: '2027-01-04',
    to_date: '2027-01-05',
    duration: '2',
    address: 'Shimla',
    contact_details: '98100',
  });
  return leave;
}

const sentBody = () => post.mock.calls[0]?.[1];
const shownIds = (leave: LeaveDetails) => listed(leaveFields(leave, 'add')).map(({ id }) => id);

test('names what is missing, the first rule first, and sends nothing', async () => {
  const leave = await filled(3);
  const problem = async (mode: 'add' | 'edit' = 'edit') => {
    const result = await leave.save(mode);
    return result.status || result.message;
  };
  leave.address = '';
  choose(leave.reason_id, 8);
  expect(await problem()).toBe('Please fill Mandatory fields');
  leave.address = 'Shimla';
  expect(await problem()).toBe('Please fill Mandatory fields');
  choose(leave.is_medical, '1');
  choose(leave.is_outstation_leave, '1');
  expect(await problem()).toBe('Please fill Mandatory fields');
  leave.outstation_from = '2027-01-04';
  leave.outstation_to = '2027-01-05';
  expect(await problem()).toBe('Comment is mandatory for reason type Others');
  leave.comment = 'Moving house';
  expect(await problem()).toBe('Please add Fill Remarks');
  leave.alteration_remarks = 'Later';
  expect(await problem()).toBe('Attachment is mandatory for Leave Type HPL/Medical Leave');
  expect(await problem('add')).toBe('Attachment is mandatory for Leave Type HPL/Medical Leave');
  expect(post).not.toHaveBeenCalled();
});

test('neither shows nor sends what belongs to another choice', async () => {
  const leave = await filled(1);
  choose(leave.session_nid, '1');
  choose(leave.is_medical, '1');
  choose(leave.is_outstation_leave, '1');
  Object.assign(leave, {
    outstation_from: '2027-01-03',
    outstation_to: '2027-01-06',
    outstationFromTime: '09:30',
  });
  expect(shownIds(leave)).toEqual(
    expect.arrayContaining(['session_nid', 'from_date1', 'outstationFromTime', 'outstationToTime']),
  );
  await leave.save('add');
  expect(sentBody()).toEqual({
    leave_master_id: 1,
    from_date: '2027-01-04',
    to_date: '2027-01-05',
    session_nid: '1',
    session_id: '1',
    reason_id: 7,
    address: 'Shimla',
    contact_details: '98100',
    is_outstation_leave: '1',
    duration: '2',
    comment: '',
    outstation_from: '2027-01-03',
    outstation_to: '2027-01-06',
    outstation_fromm: '09:30',
    responsible_employee_codes: [],
  });

  post.mockClear();
  choose(leave.leave_master_id, 2);
  choose(leave.is_outstation_leave, '0');
  expect(shownIds(leave)).toEqual([
    undefined,
    'leave_master_id',
    'from_date',
    'is_outstation_leave',
    'reason_id',
    'duration',
    'address',
    'contact_details',
    'responsible_employee_codes',
    'attachment',
  ]);
  await leave.save('add');
  expect(sentBody()).toMatchObject({
    session_nid: '0',
    session_id: '0',
    is_outstation_leave: '0',
    outstation_from: '',
    outstation_to: '',
  });
  expect(sentBody()).not.toHaveProperty('outstation_fromm');
  expect(sentBody()).not.toHaveProperty('is_medical');
});

test('stops when its document cannot be stored', async () => {
  const leave = await filled(3);
  choose(leave.is_medical, '0');
  leave.attachment = { uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf' };
  upload.mockResolvedValueOnce({ success: false });
  expect(await leave.save('add')).toEqual({ status: false, message: 'Something went wrong' });
  expect(post).not.toHaveBeenCalled();

  const response = [{ base_path: 'x/9-a.pdf', filename: '9-a.pdf', original_filename: 'a.pdf' }];
  upload.mockResolvedValueOnce({ success: true, response });
  await leave.save('add');
  expect(upload).toHaveBeenLastCalledWith('83', leave.attachment);
  expect(sentBody()).toMatchObject({
    is_medical: 0,
    attachment: { path: 'x/9-a.pdf', file_name: '9-a.pdf' },
  });
});

test('offers only types with a balance, and a stored leave its own', async () => {
  const fresh = new LeaveDetails(store);
  await fresh.open('add');
  expect(fresh.leave_master_id.map(({ value }) => value)).toEqual([1, 2, 3]);
  const leave = new LeaveDetails(store);
  stored = { leave_master_id: '4', availed_from: '2027-01-04', availed_to: '2027-01-05', total_leaves: 2 };
  await leave.open('edit', ownRequest(9));
  expect(leave.type?.label).toBe('Special Leave');
  expect(leave.duration).toBe('2');
  expect(leave.durationPath).toContain(
    'leave_master_id=4&from_date=2027-01-04&to_date=2027-01-05&session_id=0',
  );
});

test('a stored leave can be changed however its days are written, and when its type is not on offer', async () => {
  stored = {
    leave_master_id: 9,
    availed_from: '04/01/2027',
    availed_to: '2027-01-05 00:00:00',
    total_leaves: 2,
    reason_for_leave_title: 'Vacation',
    address: 'Shimla',
    contact_detail: '98100',
  };
  const leave = new LeaveDetails(store);
  await leave.open('edit', { ...ownRequest(9), raw: { leave_type_title: 'Study Leave' } });
  expect(leave.type?.label).toBe('Study Leave');
  leave.alteration_remarks = 'New address';
  expect(await leave.save('edit')).toEqual({ status: true });
  expect(sentBody()).toMatchObject({ leave_master_id: 9, from_date: '2027-01-04', to_date: '2027-01-05' });
});

test('a stored half day of another type than casual leave stays one', async () => {
  stored = { leave_master_id: '2', session_id: 1, availed_from: '2027-01-04', availed_to: '2027-01-04' };
  const leave = new LeaveDetails(store);
  await leave.open('edit', ownRequest(9));
  expect(shownIds(leave)).toContain('session_nid');
  expect(leave.durationPath).toContain('session_id=1');
  choose(leave.leave_master_id, 3);
  expect(shownIds(leave)).not.toContain('session_nid');
});

const reason = 'You have a leave on these days';

// a refused question has its whole body under `data`
test.each([
  ['with a reason', { status: 422, data: { status: 422, data: { reason } } }, reason],
  ['with a message', { status: 409, data: { status: 409, message: reason } }, reason],
  ['without a word', { status: 500 }, 'Something went wrong'],
  ['without an answer', undefined, 'Something went wrong'],
])('a leave whose days the server did not count, %s, is not sent', async (_, answer, message) => {
  const leave = Object.assign(await filled(2), { duration: '' });
  get.mockResolvedValueOnce(answer);
  expect(await leave.save('add')).toEqual({ status: false, message });
  expect(post).not.toHaveBeenCalled();
});

test('the first broken rule is told, also where a field is called reason', async () => {
  const leave = await filled(2);
  post.mockResolvedValueOnce({ status: 422, data: { from_date: ['Too early'], reason: 'Missing' } });
  expect(await leave.save('add')).toEqual({ status: false, message: 'Too early' });
});

test('a leave that is only read needs no choices of today; its flags are yes or no', async () => {
  stored = {
    leave_master_id: 9,
    leave_type_title: 'HPL/Medical Leave',
    reason_for_leave_title: 'Study',
    is_medical: true,
    is_outstation_leave: true,
  };
  const leave = new LeaveDetails(store);
  await leave.open('view', ownRequest(9));
  expect(get).toHaveBeenCalledTimes(1);
  expect(leave).toMatchObject({ isMedical: true, isOutstation: true });
  expect(leave.reason_id).toMatchObject([{ label: 'Study', selected: true }]);
});

test('drops a duration that has been overtaken', async () => {
  const leave = await filled(2);
  const answers: ((days: number) => void)[] = [];
  get.mockImplementation(
    () => new Promise((resolve) => answers.push((duration) => resolve({ status: 200, data: { duration } }))),
  );
  const first = leave.updateDuration();
  leave.to_date = '2027-01-08';
  const second = leave.updateDuration();
  answers[1]?.(5);
  answers[0]?.(2);
  await Promise.all([first, second]);
  expect(leave.duration).toBe('5');
});

test('reports the return from a leave', async () => {
  const report = Object.assign(new JoiningReport(store), { row: ownRequest(123) });
  expect(await report.save('add')).toMatchObject({ message: 'Please fill Mandatory fields' });
  Object.assign(report, { date_resume: '2027-01-06', alteration_remarks: 'Back' });
  await report.save('add');
  expect(post).toHaveBeenCalledWith(
    ServiceEnum.joiningDuty,
    { leave_availed_request_id: '123', date_resume: '2027-01-06', remarks: 'Back' },
    undefined,
  );
});
