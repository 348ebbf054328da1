import { NetworkOps } from '../../services/NetworkOps';
import type { Json } from '../../workflow/requests/rows';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { DoubleHraDetails } from './DoubleHraDetails';

const service = 'api-cnb/cb/v1/double-hra';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const { AuthStore, DoubleHraStore, GlobalStore } = stores;

const picked = { uri: 'file:///1.pdf', name: '1.pdf', type: 'application/pdf', size: 9 };
const uploaded = { base_path: 'x/9.pdf', filename: '9.pdf', original_filename: '1.pdf' };
jest.spyOn(GlobalStore, 'uploadDocumentData').mockResolvedValue({ success: true, response: [uploaded] });

let joined: Json;
let stored: Json;

beforeEach(() => {
  joined = {};
  get.mockImplementation(async (path) => {
    if (path.includes('cities')) return { status: 200, data: [{ id: 12, city_name: 'Pune' }] };
    return { status: 200, data: path.startsWith(service) ? [stored] : joined };
  });
});

const answerFamily = (request: DoubleHraDetails, value: string) => {
  for (const option of request.family_kept_at_last_place_of_posting) option.selected = option.value === value;
};

test('the address counts while the family stays there; without a date of joining there is none', async () => {
  AuthStore.permStateId = '15';
  const request = new DoubleHraDetails(stores);
  await request.open('add');
  expect(request.reporting_date).toBe('');
  const message = 'Please fill all mandatory fields';
  Object.assign(request, { effective_date: '2026-03-10', remark: 'School year', attachment: picked });
  answerFamily(request, '1');
  expect(await request.save('add')).toEqual({ status: false, message });
  request.address_where_family_maintain = '14 Hazratganj';
  expect(await request.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall?.[1]).toMatchObject({
    family_kept_at_last_place_of_posting: '1',
    address_where_family_maintain: '14 Hazratganj',
    ta_benefits_claims: '2',
    request_type_id: '2',
    document_name: '9.pdf',
    document_path: 'x/9.pdf',
    current_city_id: undefined,
    reporting_date: undefined,
  });

  answerFamily(request, '2');
  await request.save('add');
  expect(post.mock.lastCall?.[1]).toMatchObject({ address_where_family_maintain: '' });
});

test('a correction needs a new document and goes back under the id that people see', async () => {
  AuthStore.permStateId = 30;
  joined = { date_of_joining: '2015-01-01' };
  stored = {
    effective_date: '2026-03-10',
    current_city_id: '12',
    family_kept_at_last_place_of_posting: 1,
    address_where_family_maintain: '14 Hazratganj',
    ta_benefits_claims: 2,
    remark: 'School year',
    undertaking: 1,
    dossier_id: 44,
    double_hra_uniq_id: 'DE-7',
    double_hra_dossier_doc_name: 'old.pdf',
    double_hra_dossier_path: 'x/old.pdf',
  };
  const request = new DoubleHraDetails(stores);
  await request.open('edit', ownRequest(7));
  expect(request).toMatchObject({ isFamilyKept: true, reporting_date: '2015-01-01' });
  expect(await request.save('edit')).toMatchObject({ status: false });
  request.attachment = picked;
  expect(await request.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/DE-7`,
    expect.objectContaining({
      dossier_id: 44,
      double_hra_id: 'DE-7',
      current_city_id: '12',
      current_city_name: 'Pune',
      reporting_date: '2015-01-01',
      request_type_id: '1',
      undertaking: '1',
    }),
  ]);
});

test('a correction tells what only the stored request and its row know', async () => {
  stored = {
    effective_date: '2026-03-10',
    date_of_joining: '2015-01-01',
    current_city_id: 99,
    current_city_name: 'Old Town',
    remark: 'School year',
  };
  const request = new DoubleHraDetails(stores);
  await request.open('edit', { ...ownRequest(7), uniqueId: 'DE-7' });
  request.attachment = picked;
  expect(await request.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/DE-7`,
    expect.objectContaining({
      double_hra_id: 'DE-7',
      reporting_date: '2015-01-01',
      current_city_id: '99',
      current_city_name: 'Old Town',
    }),
  ]);
});

test.each([
  { type: '2', manager: 30, process: '162' },
  { type: 1, manager: 2, process: '740' },
  { type: undefined, manager: '29', process: '162' },
  { type: undefined, manager: undefined, process: '740' },
])('a request of type $type has process $process for a manager from state $manager', (row) => {
  AuthStore.permStateId = row.manager;
  const { source } = DoubleHraStore.doubleHraDataMss;
  expect(source.row({ request_type_id: row.type }).process_id).toBe(row.process);
  expect(source.detail.process?.({ request_type_id: row.type })).toBe(row.type && row.process);
});
