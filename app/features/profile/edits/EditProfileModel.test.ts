import { NetworkOps } from '../../../services/NetworkOps';
import { ACTIVE_HOST } from '../../../services/ServiceEnum';
import { choose } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { EditProfileModel } from './EditProfileModel';

const service = 'api-corehr/corehr/v1/employee-profile-update';
const types = [
  { id: 1, request_type_name: 'Address' },
  { id: '4', request_type_name: 'Name' },
  { id: 5, request_type_name: 'Date of Birth' },
];
const attachment = { uri: 'file:///deed.pdf', name: 'deed.pdf', type: 'application/pdf' };

const answerWith = (record: object) =>
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: path.startsWith(service) ? record : types,
  }));
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const upload = jest.spyOn(stores.GlobalStore, 'uploadDocumentData').mockResolvedValue({
  success: true,
  response: [{ base_path: 'x/deed.pdf', filename: '1-deed.pdf', original_filename: 'deed.pdf' }],
});

async function change(type: number | undefined, answers: object) {
  answerWith({});
  const request = new EditProfileModel(stores);
  await request.open('add');
  choose(request.request_type_id, type);
  return Object.assign(request, answers);
}

const common = 'Please fill Mandatory fields';
test.each([
  [undefined, { remarks: 'New flat' }, common],
  [1, { order_name: 'Deed', attachment }, common],
  [4, { remarks: 'Married', attachment }, 'Document Name required *'],
  [5, { remarks: 'Married' }, 'Document Name required *'],
  [5, { remarks: 'Married', order_name: 'Deed' }, 'Attachment required *'],
])('type %s with %j is stopped before any upload', async (type, answers, message) => {
  expect(await (await change(type, answers)).save('add')).toEqual({ status: false, message });
  expect(upload).not.toHaveBeenCalled();
  expect(post).not.toHaveBeenCalled();
});

const document = { document_name: '1-deed.pdf', document_path: 'x/deed.pdf', server_name: ACTIVE_HOST };
test.each([
  [1, { order_name: 'Deed' }, {}],
  [1, { attachment }, { ...document, order_name: '' }],
  [4, { order_name: 'Deed', attachment }, { ...document, order_name: 'Deed' }],
])('type %s with %j goes out', async (type, answers, sent) => {
  expect(await (await change(type, { remarks: 'Please', ...answers })).save('add')).toEqual({ status: true });
  const body = { request_type_id: type, remarks: 'Please', ...sent };
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([service, body]);
});

test('a stored request shows its type, and its document under the name that people gave it', async () => {
  answerWith({
    request_type_id: 4,
    remarks: null,
    doc_order_name: '',
    doc_name: 'a.pdf',
    doc_path: 'x/a.pdf',
  });
  const request = new EditProfileModel(stores);
  await request.open('view', ownRequest(7));
  expect(request).toMatchObject({ remarks: '', attachment: { docName: 'a.pdf', path: 'x/a.pdf' } });
  expect(request.request_type_id.map(({ selected }) => selected)).toEqual([false, true, false]);
});
