import { showToast } from '../../../platform/toast';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose, chosen } from '../../../workflow/options';
import type { Json } from '../../../workflow/requests/rows';
import { delayAnswer, ownRequest, stores } from '../../../workflow/workflowTesting';
import { DestinationDetails } from './DestinationDetails';

const service = 'api-cnb/cb/v1/destination-change';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
jest.mock('../../../platform/toast');

const states = { data: [3, 8].map((id) => ({ id, state_name: `State ${id}` })) };
const city = (id: number) => ({ id, city_name: `City ${id}` });

let cities: Json[] | undefined;
let appliedFor: Json[];
let stored: Json;

beforeEach(() => {
  cities = [city(31), city(81)];
  appliedFor = [{ id: 12, visiting_city: 'Jaipur' }];
  get.mockImplementation(async (path) => {
    if (path.includes('states')) return { status: 200, data: states };
    if (path.includes('cities')) return cities ? { status: 200, data: cities } : { status: 500 };
    return { status: 200, data: { data: path.endsWith('ltc-destination') ? appliedFor : [stored] } };
  });
});

async function pickState(request: DestinationDetails, id: number) {
  const options = request.state_name.map((option) => ({ ...option }));
  choose(options, id);
  request.state_name = options;
  await new Promise(setImmediate);
}

test('another state takes the city away; its own cities come, at the second go if they must', async () => {
  const request = new DestinationDetails(stores);
  await request.open('add');
  expect(await request.save('add')).toEqual({ status: false, message: 'Please Upload Document' });
  Object.assign(request, { remark: 'Full trains', attachment: { docName: '1.pdf', path: 'x/1.pdf' } });
  await pickState(request, 3);
  choose(request.change_city_name, 31);
  cities = undefined;
  await pickState(request, 8);
  expect(request.change_city_name).toEqual([]);
  expect(showToast).toHaveBeenCalledWith('Something went wrong', 'error');
  expect(await request.save('add')).toEqual({ status: false, message: '' });

  cities = [city(81)];
  await pickState(request, 8);
  choose(request.change_city_name, 81);
  expect(await request.save('add')).toEqual({ status: true });
  expect(post).toHaveBeenCalledWith(
    service,
    expect.objectContaining({
      state_id: '8',
      state_name: 'State 8',
      change_city_id: '81',
      change_city_name: 'City 81',
      city_applied_for_id: 12,
      city_applied_for_name: 'Jaipur',
      document_name: '1.pdf',
      document_path: 'x/1.pdf',
    }),
    undefined,
  );
});

test('the cities of a state chosen before do not come late', async () => {
  const request = new DestinationDetails(stores);
  await request.open('add');
  const arrive = delayAnswer();
  await pickState(request, 3);
  cities = [city(81)];
  await pickState(request, 8);
  await arrive({ status: 200, data: [city(31)] });
  expect(request.change_city_name.map(({ label }) => label)).toEqual(['City 81']);
});

const change = { state_id: 3, state_name: 'State 3', change_city_id: 99, change_city_name: 'Old Town' };

test.each([
  ['add', 404, ''],
  ['edit', 500, 'Pune'],
  ['view', 500, 'Pune'],
] as const)(
  'a form to %s opens when the city of the concession is refused with %i',
  async (mode, status, city) => {
    const answer = get.getMockImplementation();
    get.mockImplementation(async (path) => {
      if (path.endsWith('ltc-destination')) return { status, data: { message: 'No concession' } };
      return path.includes('states') && mode === 'view' ? { status: 500 } : answer?.(path);
    });
    stored = { ...change, city_name: 'Pune' };
    const request = new DestinationDetails(stores);
    await request.open(mode, mode === 'add' ? undefined : ownRequest(7));
    await new Promise(setImmediate);
    expect(request.city_applied_for_name).toBe(city);
    if (mode === 'add') return;
    expect(chosen(request.state_name)?.label).toBe('State 3');
    expect(chosen(request.change_city_name)?.label).toBe('Old Town');
  },
);

test('an update without another touch keeps state, city and document', async () => {
  appliedFor = [];
  stored = {
    state_id: 8,
    change_city_id: 81,
    change_city_name: 'City 81',
    city_name: 'Pune',
    city_applied_for_id: 14,
    remark: 'Full trains',
    proof_doc_name: '1.pdf',
    proof_path: 'x/1.pdf',
    proof_server_name: 'https://files',
    request_date: '2026-03-09',
    bharat_dharshan_uniq_id: 'DC-7',
  };
  const request = new DestinationDetails(stores);
  await request.open('edit', ownRequest(7));
  await new Promise(setImmediate);
  expect(request.change_city_name).toHaveLength(2);
  expect(chosen(request.change_city_name)?.label).toBe('City 81');
  expect(await request.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/7`,
    expect.objectContaining({
      state_id: '8',
      change_city_id: '81',
      change_city_name: 'City 81',
      city_applied_for_id: 14,
      city_applied_for_name: 'Pune',
      document_name: '1.pdf',
      document_path: 'x/1.pdf',
      document_server_name: 'https://files',
      request_date: '09/03/2026',
      request_uniq_id: 'DC-7',
    }),
  ]);
});
