import type { FilterValues } from '../../components/common/forms/FilterForm';
import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { toOption } from '../../workflow/options';

jest.mock('../../services/NetworkOps');

const row = (id: number, leave_type_id: number, process_status_id: string, created_on?: string) => ({
  id,
  leave_type_id,
  process_status_id,
  created_on,
});
const list = [
  row(1, 1, '2', '2027-03-01'),
  row(2, 1, '8', '2027-03-02'),
  row(3, 2, '4', '2027-03-05T09:00:00.000Z'),
  row(4, 2, '2'),
];

test('leaves are filtered by all choices at once, and those that wait for an approver are pending too', async () => {
  jest.mocked(NetworkOps.get).mockResolvedValue({ status: 200, data: { list } });
  const { appliedLeaves, leaveRequests } = new RootStore().LeaveStore;
  const shown = async (leaves: typeof appliedLeaves, values: FilterValues) => {
    await leaves.applyFilter(values);
    return leaves.shown.map(({ id }) => id);
  };
  await appliedLeaves.open();
  expect(await shown(appliedLeaves, { leave_type: toOption('Casual Leave', '1') })).toEqual([1, 2]);
  const status_id = toOption('Pending Review', 2);
  expect(await shown(appliedLeaves, { from_date: '2027-03-01', status_id })).toEqual([1]);

  await leaveRequests.open();
  const [, , choice] = leaveRequests.filters;
  const pending = choice?.type === 'picker' && choice.data.find(({ label }) => label === 'Pending');
  expect(pending && (await shown(leaveRequests, { status_id: pending }))).toEqual([1, 2, 4]);
});
