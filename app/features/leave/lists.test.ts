import { RootStore } from '../../core/RootStore';
import { NetworkOps } from '../../services/NetworkOps';

jest.mock('../../services/NetworkOps');

const row = (id: number, leave_type_id: number, process_status_id: string, created_on?: string) => ({
  id,
  leave_type_id,
  process_status_id,
  created_on,
});
const list = [
  row(1, 1, '2', '2027-03-01'),
  row(2, 1, '4', '2027-03-02'),
  row(3, 2, '4', '2027-03-05T09:00:00.000Z'),
  row(4, 2, '2'),
];
const option = (value: number | string) => ({ label: 'Chosen', value });
const between = { from_date: '2027-03-01', to_date: '2027-03-05' };

test('a filter of leaves asks for all choices at once, and none loads the list anew', async () => {
  const get = jest.mocked(NetworkOps.get).mockResolvedValue({ status: 200, data: { list } });
  const { appliedLeaves } = new RootStore().LeaveStore;
  await appliedLeaves.load();
  const shown = async (values: object) => {
    await appliedLeaves.applyFilter({ ...values });
    return appliedLeaves.shown.map(({ id }) => id);
  };
  expect(await shown(between)).toEqual([2]);
  expect(await shown({ from_date: '2027-03-04' })).toEqual([1, 2, 3, 4]);
  expect(await shown({ leave_type: option('2') })).toEqual([3, 4]);
  expect(await shown({ leave_type: option(1), status: option(4) })).toEqual([2]);
  expect(await shown({ ...between, status: option(2) })).toEqual([]);
  expect(get).toHaveBeenCalledTimes(1);
  expect(await shown({})).toEqual([1, 2, 3, 4]);
  expect(get).toHaveBeenCalledTimes(2);
});
