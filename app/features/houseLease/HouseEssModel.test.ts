import { NetworkOps } from '../../services/NetworkOps';
import { choose } from '../../workflow/options';
import { storedDocument } from '../../workflow/requests/RequestModel';
import type { Json } from '../../workflow/requests/rows';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { HouseEssModel } from './HouseEssModel';

const service = 'api-cnb/cb/v1/house-lease';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const owner = { owner_name: 'GOPAL', owner_address: '7 Park Street' };
const valid = { check1: '1', owner_pan: 'abcde1234f', bank_ifsc: 'bhgr0a12b45', bank_account: '123456789' };

test.each([
  [{ check1: '0' }, 'Please fill Mandatory fields'],
  [{ owner_pan: '', bank_ifsc: '', bank_account: '' }, 'Please enter Valid pan details'],
  [{ owner_pan: 'ABCDE12345' }, 'Please enter Valid pan details'],
  [{ bank_ifsc: 'BHGR1000125' }, 'Please enter Valid Ifsc details'],
  [{ bank_ifsc: 'BHGR00001255' }, 'Please enter Valid Ifsc details'],
  [{ bank_account: '12345678' }, 'Please enter Valid Bank details'],
])('with %j nothing is sent, but: %s', async (wrong, message) => {
  const lease = Object.assign(new HouseEssModel(stores), valid, wrong);
  expect(await lease.save('add')).toEqual({ status: false, message });
  expect(post).not.toHaveBeenCalled();
});

test('a new request has an empty text for whatever is missing, and no keys of documents', async () => {
  Object.assign(stores.AuthStore, {
    presentAddress1: '12 Lake View',
    presentAddress3: 'Delhi',
    office_id: 11,
    category_id: 2,
    payGradeId: 4,
    leaseAmount: 5250,
  });
  const lease = Object.assign(new HouseEssModel(stores), valid, {
    addOwner: [owner],
    lease_start_date: '2026-03-10',
  });
  expect(await lease.save('add')).toEqual({ status: true });
  const body: Json = Object(post.mock.lastCall?.[1]);
  expect(Object.keys(body)).toHaveLength(44);
  expect(body).toMatchObject({
    ...owner,
    ownerDetails: [owner],
    office_id: 11,
    category_id: 2,
    pay_grade_id: 4,
    pay_scale_id: 4,
    lease_amount: 5250,
    address: '12 Lake View,,Delhi,,,',
    lease_start_date: '10/03/2026',
    lease_end_date: '',
    hba_value: '',
    premises: '',
  });
});

test('each document goes out under the keys of its own kind', async () => {
  const kinds = {
    leaseDeed: 'lease',
    uploadPan: 'pan',
    affidavit: 'affidavit',
    preReceipt: 'receipt',
    rentalAssessment: 'rental',
    consentLetter: 'consent',
    ownershipProof: 'ownership',
    floorPlan: 'floor',
    employeeUnderTaking: 'undertake',
    appliedFillIn: 'application',
  };
  const lease = Object.assign(new HouseEssModel(stores), valid);
  for (const field of Object.keys(kinds)) Object.assign(lease, { [field]: storedDocument(`x/${field}.pdf`) });
  expect(await lease.save('add')).toEqual({ status: true });
  const paths = Object.entries(kinds).map(([field, kind]) => [`${kind}_document_path`, `x/${field}.pdf`]);
  expect(post.mock.lastCall?.[1]).toMatchObject(Object.fromEntries(paths));
});

test('an update keeps what is stored under other names, and names all documents', async () => {
  const stored = {
    ...valid,
    bank_account: null,
    bank_account_number: 320188445012,
    posting_place: 'Pune',
    accomdation_desc: 'Two rooms',
    superanuation_date: '2050-01-31',
    possession_date: '2020-02-01',
    hba_value: 0,
    ownerDetails: [owner],
    floor_document_name: 'floor.pdf',
    floor_document_path: 'x/floor.pdf',
    house_lease_uniq_id: 'HL-7',
    request_date: '2026-03-09',
  };
  get.mockResolvedValue({ status: 200, data: { data: [stored] } });
  const lease = new HouseEssModel(stores);
  await lease.open('edit', ownRequest(7));
  expect(lease.hasNoAdvance).toBe(true);
  expect(await lease.save('edit')).toMatchObject({ message: 'Please fill Mandatory fields' });
  lease.check1 = '1';
  const data = { validation_errors: { premises: 'Too short' } };
  put.mockResolvedValueOnce({ status: 422, message: 'Not now', data });
  expect(await lease.save('edit')).toEqual({ status: false, message: 'Not now' });
  choose(lease.hba_value, '1');
  expect(lease.hasNoAdvance).toBe(false);
  expect(await lease.save('edit')).toEqual({ status: true });

  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/7`);
  expect(Object.keys(Object(body))).toHaveLength(44 + 30 + 2);
  expect(body).toMatchObject({
    bank_account: '320188445012',
    posting: 'Pune',
    accomd_desc: 'Two rooms',
    superanuation: '31/01/2050',
    possession_date: '01/02/2020',
    floor_document_name: 'floor.pdf',
    floor_document_path: 'x/floor.pdf',
    lease_document_name: '',
    lease_document_path: '',
    request_date: '09/03/2026',
    request_uniq_id: 'HL-7',
  });
});
