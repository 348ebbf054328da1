import type { RootStore } from '../../../RootStore';
import { choose, chosen } from '../../../workflow/options';
import { ownRequest } from '../../../workflow/workflowTesting';
import { OutstationDetails } from './OutstationDetails';

const call = jest.fn();
const path = 'api-lta/lta/v1/outstation-intimation';
const reasons = [
  { reason_id: 1, reason_title: 'Personal Work' },
  { reason_id: 2, reason_title: 'Vacation' },
  { reason_id: 5, reason_title: 'Others' },
];

async function openIntimation(stored?: object) {
  call.mockReset();
  if (stored) call.mockResolvedValueOnce({ status: 200, data: stored });
  call.mockResolvedValueOnce({ status: 200, data: { list: reasons } });
  const intimation = new OutstationDetails({
    AuthStore: { getParticulars: async () => true },
    GlobalStore: { call },
  } as unknown as RootStore);
  await intimation.open(stored ? 'withdraw' : 'add', stored && ownRequest(7));
  call.mockReset().mockResolvedValue({ status: 200 });
  return intimation;
}

const filled = {
  from_date: '2024-05-01',
  to_date: '2024-05-02',
  address_Leave: '12 Lake Road',
  contact_Details: '98100 11111',
};
const hours = { outstationFromTime: '09:30', outstationToTime: '18:05' };
const body = {
  from_date: '2024-05-01',
  to_date: '2024-05-02',
  session_nid: '0',
  address: '12 Lake Road',
  contact_details: '98100 11111',
};

const mandatory = 'Please fill Mandatory fields';

test.each([
  ['no reason', undefined, { ...filled, ...hours }, mandatory],
  ['"Others" alone', 5, {}, 'Comment is mandatory for reason type Others'],
  ['no address', 2, { ...filled, address_Leave: '' }, mandatory],
  ['only one of the hours', 1, { ...filled, outstationFromTime: '09:30' }, mandatory],
])('with %s nothing is sent', async (_, reason, values, message) => {
  const intimation = await openIntimation();
  choose(intimation.reason, reason);
  Object.assign(intimation, values);
  expect(await intimation.save('add')).toEqual({ status: false, message });
  expect(call).not.toHaveBeenCalled();
});

test('hours belong to the first reason, and are forgotten with it', async () => {
  const intimation = Object.assign(await openIntimation(), filled, hours);
  await intimation.save('add');
  const sent = { ...body, reason_id: 1, outstation_from: '09:30', outstation_to: '18:05' };
  expect(call).toHaveBeenLastCalledWith('post', path, sent);

  choose(intimation.reason, 2);
  await intimation.save('add');
  expect(call).toHaveBeenLastCalledWith('post', path, { ...body, reason_id: 2 });

  choose(intimation.reason, 1);
  expect(intimation).toMatchObject({ hasHours: true, outstationFromTime: '', outstationToTime: '' });
});

test('a stored intimation names its reason, on offer or not', async () => {
  const { reason } = await openIntimation({ reason: 'Pilgrimage', session_name: 'Full Day' });
  expect(chosen(reason)?.label).toBe('Pilgrimage');
});

test('a stored intimation comes back with its choices and hours, and is withdrawn', async () => {
  const stored = {
    reason: 'Personal Work',
    session_name: 'Second Half',
    outstation_from: '09:30',
    outstation_to: '18:05',
  };
  const intimation = await openIntimation(stored);
  expect(intimation).toMatchObject(hours);
  expect([chosen(intimation.session)?.value, chosen(intimation.reason)?.value]).toEqual(['2', 1]);

  intimation.withdraw = 'Plans changed';
  expect(await intimation.save('withdraw')).toEqual({ status: true });
  expect(call).toHaveBeenLastCalledWith('post', `${path}/7/withdraw`, { withdraw_remarks: 'Plans changed' });
});
