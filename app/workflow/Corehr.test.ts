/*
 * Checks the paged employee search of `Corehr` against prepared answers, with `NetworkOps.get`
 * replaced by a spy. Before each test the spy is reset and a new store is built, so no pages or
 * recorded calls carry over. The tests compare the returned rows, the store's paging fields and
 * the queries the spy has seen.
 */
import type { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';
import { Corehr } from './Corehr';

const row = (id: number) => ({ id, employee_id: `E${id}`, employee_name: `Employee ${id}` });
const page = (id: number, last_page: number) => ({ status: 200, data: { last_page, data: [row(id)] } });

let store: Corehr;
const get = jest.spyOn(NetworkOps, 'get');
const queries = () => get.mock.calls.map(([path]) => path.split('?')[1]);

beforeEach(() => {
  get.mockReset();
  store = new Corehr({ AuthStore: { session: 0 } } as RootStore);
});

test('pages pile up until the last one, and a failed page changes nothing', async () => {
  get.mockResolvedValueOnce(page(1, 2)).mockResolvedValueOnce({ status: 500, data: {} });
  get
    .mockResolvedValueOnce(page(2, 2))
    .mockResolvedValueOnce({ status: 200, data: { last_page: 2, data: [] } });
  expect(await store.getEmpSearchList('employee_name=a')).toEqual([row(1)]);
  expect(await store.getEmpSearchList()).toBeUndefined();
  expect(await store.getEmpSearchList()).toEqual([row(1), row(2)]);
  expect(await store.getEmpSearchList()).toEqual([row(1), row(2)]);
  // Page 2 appears twice because the failed load did not advance the page. Calls without an
  // argument keep the filter of the first one.
  expect(queries()).toEqual([1, 2, 2, 3].map((number) => `page=${number}&rowPerPage=30&employee_name=a`));
  expect(store.currentPageNo).toBe(3);
});

test('nobody found leaves the search at its first page', async () => {
  get.mockResolvedValue({ status: 200, data: { last_page: 0, data: [] } });
  expect(await store.getEmpSearchList('employee_number=')).toEqual([]);
  expect(store.currentPageNo).toBe(1);
});

test('one page is loaded at a time, and the answer of an overtaken search is dropped', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  get.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const slow = store.getEmpSearchList('employee_name=a');
  const again = store.getEmpSearchList();
  expect(get).toHaveBeenCalledTimes(1);

  store.resetPaginationData();
  const quick = store.getEmpSearchList('employee_name=ab');
  // The newer search is answered first. The older answer then names 9 as its last page, so the 1
  // expected below shows that it was dropped.
  answers[1]?.(page(2, 1));
  expect(await quick).toEqual([row(2)]);
  answers[0]?.(page(1, 9));
  expect(await Promise.all([slow, again])).toEqual([undefined, undefined]);
  expect(store.employeeList).toEqual([row(2)]);
  expect(store.lastPageNo).toBe(1);
  expect(store.isLoading).toBe(false);
});
