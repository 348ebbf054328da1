import { NetworkOps } from '../../services/NetworkOps';
import { stores } from '../../workflow/workflowTesting';

const row = (id: number) => ({ id, benevolent_fund_uniq_id: `BF-${id}` });

test.each([
  ['a manager', { listingType: 'approver', totalCount: 2, List: [row(2), row(1)] }],
  [
    'somebody who decides on nothing',
    { listingType: 'initiator', totalCount: 90, data: { 0: row(1), 1: row(2) } },
  ],
])('the list of %s begins with the newest request', async (_, data) => {
  const get = jest.spyOn(NetworkOps, 'get').mockResolvedValue({ status: 200, data });
  const list = stores.BenevolentStore.benevolentMss;
  await list.load();
  expect(get.mock.lastCall?.[0]).toBe('api-cnb/cb/v1/benevolent-fund?start=0&rowPerPage=10');
  expect(list.rows.map(({ uniqueId }) => uniqueId)).toEqual(['BF-2', 'BF-1']);
  get.mockClear();
  await list.next();
  expect(get).not.toHaveBeenCalled();
});
