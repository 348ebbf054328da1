import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';

const get = jest.spyOn(NetworkOps, 'get');
const answer = (data: object) => get.mockResolvedValueOnce({ status: 200, data });
const list = new RootStore().OutstationStore.outstationModelMss;
const queries = () => get.mock.calls.map(([path]) => path.split('?')[1]);

beforeEach(() => get.mockReset());

test('intimations come by numbered pages, which keep the filter', async () => {
  answer({ total_page: 3, list: [] });
  await list.open();
  answer({ total_page: 2, list: [{ id: 1, can_review: 1, can_approve: 1 }] });
  await list.applyFilter({ from_date: '2024-05-01' });
  answer({ total_page: 2, list: [{ id: 2, can_review: 0, can_approve: '1' }, { id: 3 }] });
  await list.next();
  await list.next();
  const page = (number: number) => `paginate=true&current_page=${number}&rowPerPage=10`;
  expect(queries()).toEqual([page(1), ...[1, 2].map((it) => `${page(it)}&availed_from=2024-05-01`)]);
  expect(list.rows.map(({ access }) => access)).toEqual(['REVIEW', 'APPROVE', 'VIEW']);
});

test('whoever decides on nothing sees no intimations', async () => {
  answer({ listingType: 'initiator', total_page: 1, list: [{ id: 1 }] });
  await list.open();
  expect(list.rows).toEqual([]);
});
