import { RootStore } from '../../../RootStore';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { ownRequest } from '../../../workflow/workflowTesting';
import { LeaveBalanceNewDetailsModel } from './LeaveBalanceNewDetailsModel';

const stores = new RootStore();
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const upload = jest.spyOn(stores.GlobalStore, 'uploadDocumentData');

const order = { uri: 'file:///order.pdf', name: 'order.pdf', type: 'application/pdf' };
const uploaded = { base_path: 'x/1-order.pdf', filename: '1-order.pdf', original_filename: 'order.pdf' };

const types = [{ id: 2, leave_name: 'Earned Leave' }];

async function newRequest() {
  const request = new LeaveBalanceNewDetailsModel(stores);
  get.mockResolvedValueOnce({ status: 200, data: types });
  await request.getRequest();
  return request;
}

async function filledRequest() {
  const request = await newRequest();
  choose(request.leaveType, 2);
  return Object.assign(request, { numberOfDays: '5', remarks: 'Missing', uploadedDocument: order });
}

beforeEach(() => jest.clearAllMocks());

test('a new request is sent with its document, and not at all when the upload fails', async () => {
  const request = await filledRequest();
  upload.mockResolvedValueOnce({ success: false });
  expect(await request.save('add')).toMatchObject({ message: 'Something went wrong' });
  expect(post).not.toHaveBeenCalled();

  upload.mockResolvedValueOnce({ success: true, response: [uploaded] });
  expect(await request.save('add')).toEqual({ status: true });
  expect(upload).toHaveBeenLastCalledWith('745', expect.objectContaining(order));
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    'api-lta/lta/v2/leave-balance',
    {
      leave_type_id: 2,
      no_of_days: '5',
      remarks: 'Missing',
      document_name: 'order.pdf',
      document_path: 'x/1-order.pdf',
    },
  ]);
});

test.each([{ leaveType: [] }, { numberOfDays: '' }, { remarks: '' }, { uploadedDocument: undefined }])(
  'nothing is sent without %p',
  async (missing) => {
    const request = await filledRequest();
    Object.assign(request, missing);
    const result = await request.save('add');
    expect(result).toEqual({ status: false, message: 'Please fill Mandatory fields' });
    expect(upload).not.toHaveBeenCalled();
  },
);

test('a stored request without document, id or leave type on offer can be changed', async () => {
  const request = new LeaveBalanceNewDetailsModel(stores);
  const stored = { leave_type_id: 9, leave_name: 'Study Leave', no_of_days: 4, remarks: 'Missing' };
  get.mockResolvedValueOnce({ status: 200, data: stored });
  get.mockResolvedValueOnce({ status: 200, data: types });
  await request.open('edit', { ...ownRequest(7), uniqueId: 'LB-7' });
  put.mockResolvedValueOnce({ status: 422, message: 'Not now', data: { remarks: ['Too short'] } });
  expect(await request.save('edit')).toEqual({ status: false, message: 'Not now' });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    'api-lta/lta/v2/leave-balance/LB-7',
    { leave_type_id: 9, no_of_days: 4, remarks: 'Missing', primary_key: 7 },
  ]);
});

test('a stored request is changed under its own id and keeps its document', async () => {
  const stored = {
    leave_type_id: '2',
    no_of_days: 4,
    remarks: 'Missing',
    document_name: 'order.pdf',
    document_path: 'x/1-order.pdf',
  };
  const request = new LeaveBalanceNewDetailsModel(stores);
  get.mockResolvedValueOnce({ status: 200, data: { ...stored, leave_balance_uniq_id: 'LB-7' } });
  get.mockResolvedValueOnce({ status: 200, data: types });
  await request.open('edit', ownRequest(7));
  request.numberOfDays = '3';

  await request.save('edit');
  expect(upload).not.toHaveBeenCalled();
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    'api-lta/lta/v2/leave-balance/LB-7',
    { ...stored, leave_type_id: 2, no_of_days: '3', primary_key: 7 },
  ]);
});
