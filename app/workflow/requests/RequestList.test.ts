/*
 * Drives `RequestList` through a fake `NetworkOps.get` and checks which paths it asks for and
 * which rows it ends up with. Answers are queued beforehand and used up in the order of the
 * requests, so one request too many or too few shifts those that follow. `hold` leaves a request
 * unanswered, which lets the tests overlap loads, filters and the opening of cards. The stores and
 * the fake are shared, and the fake is reset before each test, while the lists are made anew.
 */
import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { filterPicker, statusOptions } from '../filterFields';
import { toOption } from '../options';
import { byOffset, type ListSource, RequestList } from './RequestList';
import { type Json, waitingRow } from './rows';

const stores = new RootStore();
const get = jest.spyOn(NetworkOps, 'get');
const asked = () => get.mock.calls.map(([path]) => path);
const answer = (data: unknown) => ({ status: 200, data });

/** Lets the next call wait until the test answers it. */
function hold() {
  // Does nothing until the held request is made, which puts the real resolver in its place.
  // Releasing earlier would therefore be lost, and the request would wait forever.
  let release = (_answer: unknown) => {};
  get.mockImplementationOnce(() => new Promise((resolve) => (release = resolve)));
  return (data: unknown) => release(answer(data));
}

/** A page of requests with these ids, of a list of `total`. */
const page = (first: number, last: number, total = 25) => {
  // `page(11, 20)` gives the ten ids 11 to 20. `total` is independent of them and stands for the
  // length of the whole list on the server.
  const ids = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  return { total, list: ids.map((id): Json => ({ id, process_status_name: 'Approved' })) };
};

const whole: ListSource = {
  path: 'loans',
  row: waitingRow('9001', { uniqueId: 'loan_id' }),
  rows: (data) => data.list,
  detail: { path: ({ id }) => `loans/${id}` },
};
/**
 * The same source in pages; `total` from the answer is what tells the list whether there are more.
 */
const paged: ListSource = { ...whole, paging: byOffset((data) => data.total) };

const fields = [filterPicker('status', 'Status', statusOptions)];
/**
 * The value 4 is what appears as `status=4` in a path, while a filter on the phone has to match
 * the rows, which carry the name "Approved".
 */
const approved = toOption('Approved', 4);
const rejected = toOption('Rejected', 6);

const listOf = (source: ListSource) => new RequestList(stores.GlobalStore, source);

/** A list of which two pages are on the screen. */
async function twoPages(): Promise<RequestList> {
  // Leaves 20 of 25 requests loaded, so there is still a page to come.
  const list = listOf(paged);
  get.mockResolvedValueOnce(answer(page(1, 10)));
  await list.open();
  get.mockResolvedValueOnce(answer(page(11, 20)));
  await list.next();
  return list;
}

/**
 * Takes `shown`, what is left after a filter on the phone, and not `rows`, which is what has been
 * loaded.
 */
const ids = ({ shown }: RequestList) => shown.map(({ id }) => id);

beforeEach(() => {
  // A reset also drops queued answers that a test did not use, which would otherwise reach the
  // next test.
  get.mockReset();
  jest.spyOn(console, 'warn').mockImplementation();
});

describe('pages', () => {
  test('come one at a time, as long as there are more', async () => {
    const list = listOf(paged);
    get.mockResolvedValueOnce(answer(page(1, 10)));
    await list.open();

    const second = hold();
    const scrolled = list.next();
    // The second page is still on its way, so this call must not ask for it again.
    await list.next();
    second(page(11, 20));
    await scrolled;
    get.mockResolvedValueOnce(answer(page(21, 25)));
    await list.next();
    // All 25 of 25 are there, so this asks for nothing: five loads were called for, but three
    // paths were asked.
    await list.next();

    expect(asked()).toEqual([0, 10, 20].map((start) => `loans?start=${start}&rowPerPage=10`));
    expect(ids(list)).toEqual(page(1, 25).list.map(({ id }) => id));
  });

  test('are asked for again after a failure, and show no request twice', async () => {
    const list = listOf(paged);
    get.mockResolvedValueOnce(answer(page(1, 10)));
    await list.open();
    get.mockResolvedValueOnce({ status: 500 });
    await list.next();
    // The list has grown to 26 in the meantime, which moves request 10 onto the second page as
    // well. Ids 1 to 10 and 10 to 19 must give 19 rows, not 20.
    get.mockResolvedValueOnce(answer(page(10, 19, 26)));
    await list.next();

    expect(asked().slice(1)).toEqual(Array(2).fill('loans?start=10&rowPerPage=10'));
    expect(ids(list)).toEqual(page(1, 19).list.map(({ id }) => id));
  });
});

test('employees who decide on nothing get all of their requests at once, as a record', async () => {
  const list = listOf(paged);
  // The total of 99 would promise more pages, but with this `listingType` the list counts as
  // complete. Its requests come under the keys a and b, and are read as the values of that record.
  get.mockResolvedValueOnce(
    answer({ listingType: 'initiator', total: 99, list: { a: { id: 1 }, b: { id: 2 } } }),
  );
  await list.open();
  await list.next();
  expect(ids(list)).toEqual([1, 2]);
  expect(get).toHaveBeenCalledTimes(1);
});

test('a filter on the phone looks through the pages that are left, too', async () => {
  const list = listOf({ ...paged, filter: { fields } });
  get.mockResolvedValueOnce(answer(page(1, 10)));
  await list.open();
  // The first page has no rejected request, so the filter has to fetch on. Number 21 is in the
  // third answer, which it can only reach by using up the second.
  get.mockResolvedValueOnce(answer(page(11, 20)));
  get.mockResolvedValueOnce(answer({ total: 25, list: [{ id: 21, process_status_name: 'Rejected' }] }));
  await list.applyFilter({ status: rejected });
  expect(ids(list)).toEqual([21]);
});

test('nor does it miss them when it is applied while a page is on its way', async () => {
  const list = listOf({ ...paged, filter: { fields } });
  get.mockResolvedValueOnce(answer(page(1, 10)));
  await list.open();
  const second = hold();
  const scrolled = list.next();
  get.mockResolvedValueOnce(answer({ total: 25, list: [{ id: 21, process_status_name: 'Rejected' }] }));
  // Has to finish while the scrolled page is still held; if it waited for that page, the test
  // would hang. The late page must then leave the result alone.
  await list.applyFilter({ status: rejected });
  second(page(11, 20));
  await scrolled;
  expect(ids(list)).toEqual([21]);
});

test('requests without an id are no duplicates of each other', async () => {
  const list = listOf(whole);
  // Neither record has an `id`. Comparing the two absent ids as equal would drop the second
  // request.
  get.mockResolvedValueOnce(answer({ list: [{ loan_id: 'L-1' }, { loan_id: 'L-2' }] }));
  await list.open();
  expect(list.rows.map(({ uniqueId }) => uniqueId)).toEqual(['L-1', 'L-2']);
});

test('a search replaces the filter, and ends below two characters', async () => {
  // With a `query` the server does the filtering, so the choice goes into the path instead of
  // being applied to the loaded rows.
  const query: NonNullable<ListSource['filter']>['query'] = (filters, values) =>
    filters.constructFilterUrl(values);
  const list = listOf({ ...whole, filter: { fields, query } });
  get.mockResolvedValue(answer(page(1, 2)));
  await list.applyFilter({ status: approved });
  // The first "a" is too short and asks for nothing. "as" is searched for without the status, and
  // of the two shorter texts after it just one brings the plain list back.
  for (const text of ['a', 'as', 'a', '']) await list.search(text);
  expect(asked()).toEqual(['loans?status=4', 'loans?search=as', 'loans']);
});

test('after a decision the list comes again as far as it was on the screen, with the card that is open now', async () => {
  const list = await twoPages();
  get.mockClear();

  const first = hold();
  const second = hold();
  const refreshed = list.refresh();
  // A refresh runs quietly: the list is not marked as busy, so the cards can still be used.
  expect(list.isBusy).toBe(false);
  // Queued third, behind both held pages. The card gets it only because the refresh asks for its
  // two pages at once, without waiting for the first.
  get.mockResolvedValueOnce(answer({ amount: 900 }));
  const [row] = list.rows;
  if (row) await list.toggle(row);
  first(page(1, 10));
  second(page(11, 20));
  await refreshed;
  expect(ids(list)).toEqual(page(1, 20).list.map(({ id }) => id));
  // The rows are new, but the card that was opened during the refresh hands its state and details
  // on to its successor.
  expect(list.rows[0]).toMatchObject({ show: true, details: { amount: 900 } });
});

test('an answer that a newer question has overtaken is dropped', async () => {
  const query: NonNullable<ListSource['filter']>['query'] = (filters, values) =>
    filters.constructFilterUrl(values);
  const list = listOf({ ...paged, filter: { fields, query } });
  get.mockResolvedValueOnce(answer(page(1, 10)));
  await list.open();

  const nextPage = hold();
  const scrolled = list.next();
  // The filtered list is complete with two requests. The second page of the unfiltered list
  // arrives after it and must not be appended.
  get.mockResolvedValueOnce(answer(page(31, 32, 2)));
  await list.applyFilter({ status: rejected });
  nextPage(page(11, 20));
  await scrolled;
  expect(asked().at(-1)).toBe('loans?start=0&rowPerPage=10&status=6');
  expect(ids(list)).toEqual([31, 32]);

  const filtered = hold();
  const applied = list.applyFilter({ status: approved });
  get.mockResolvedValueOnce(answer(page(1, 3, 3)));
  // The other way round: a reload overtakes a filter that is still waiting. It asks without a
  // status, and the late filtered answer is dropped.
  await list.reload();
  filtered(page(41, 42, 2));
  await applied;
  expect(asked().at(-1)).toBe('loans?start=0&rowPerPage=10');
  expect(ids(list)).toEqual([1, 2, 3]);
});

test('statuses come from the server where the filter has none, and are asked for again when it opens', async () => {
  const list = listOf({ ...whole, filter: { fields: [filterPicker('status', 'Status')] } });
  // Refuses whatever is asked on opening, the statuses included, so the picker has no choices
  // until the filter is opened.
  get.mockResolvedValue({ status: 500 });
  await list.open();
  get.mockResolvedValue(answer([{ id: 4, process_status_name: 'Approved' }]));
  await list.openFilter();
  expect(list.filters[0]).toMatchObject({ data: [{ label: 'All' }, { label: 'Approved', value: 4 }] });
});

test('a filter on the phone needs no answer, Cancel puts its choices back, and without it the list comes again', async () => {
  const list = listOf({ ...whole, filter: { fields } });
  const rows = [
    { id: 1, process_status_name: 'Approved' },
    { id: 2, process_status_name: 'Rejected' },
  ];
  // Reads `rows` at each call, so that the request pushed further down is part of the next answer.
  get.mockImplementation(async () => answer({ list: rows }));
  await list.open();
  const marked = () =>
    list.filters.flatMap((field) => (field.type === 'picker' ? field.data : [])).filter(({ show }) => show);

  await list.applyFilter({ status: approved });
  expect(ids(list)).toEqual([1]);
  await list.applyFilter({ status: rejected });
  expect(ids(list)).toEqual([2]);
  // Two filters were applied and one request was made, the one that opened the list.
  expect(get).toHaveBeenCalledTimes(1);

  list.isFilterOpen = true;
  // Changes the marks in the pickers at once, without applying anything. Cancel therefore has to
  // restore the choice applied last, "Rejected".
  stores.FilterStore.clearFilter(list.filters);
  expect(marked()).toMatchObject([{ label: 'All', selected: false }]);
  list.cancelFilter();
  expect(list.isFilterOpen).toBe(false);
  expect(marked()).toMatchObject([{ label: 'Rejected', selected: true }]);

  rows.push({ id: 3, process_status_name: 'Approved' });
  // Applying no choice loads the list again, which is why the new request 3 turns up.
  await list.applyFilter({});
  expect(ids(list)).toEqual([1, 2, 3]);

  await list.applyFilter({ status: approved });
  // A reload drops the filter as well: request 2 is back and "All" is marked again.
  await list.reload();
  expect(ids(list)).toEqual([1, 2, 3]);
  expect(marked()).toMatchObject([{ label: 'All', selected: false }]);
});

describe('a card', () => {
  async function opened(): Promise<RequestList> {
    const list = listOf(whole);
    get.mockResolvedValueOnce(answer(page(1, 2)));
    await list.load();
    return list;
  }
  const row = (list: RequestList, position: number) => {
    const found = list.rows[position];
    // Fails with the position instead of passing undefined on, which also spares the callers a
    // check of their own.
    if (!found) throw new Error(`No row ${position}`);
    return found;
  };

  test('opens with its request, keeps it, and closes the other', async () => {
    const list = await opened();
    get.mockResolvedValue(answer({ amount: 900 }));
    // Two taps in a row, the second while the request is still loading. The card must end up open,
    // not opened and closed again.
    await Promise.all([list.toggle(row(list, 0)), list.toggle(row(list, 0))]);
    expect(list.rows).toMatchObject([{ show: true, details: { amount: 900 } }, { show: false }]);
    await list.toggle(row(list, 1));
    expect(list.rows).toMatchObject([{ show: false }, { show: true }]);

    get.mockClear();
    // Opens the first card again from the details it kept, and the next call closes it; neither
    // asks the server.
    await list.toggle(row(list, 0));
    await list.toggle(row(list, 0));
    expect(list.rows).toMatchObject([{ show: false }, { show: false }]);
    expect(get).not.toHaveBeenCalled();
  });

  test('tells by its record to which process the request belongs, and asks for the rights there', async () => {
    // Kind 1 stands in the details and not in the row, so the process is not known before the
    // request has been loaded.
    const process = ({ kind }: Json) => (kind === 1 ? '740' : '162');
    const list = listOf({ ...whole, workflow: 'loan', detail: { ...whole.detail, process } });
    get.mockResolvedValueOnce(answer(page(1, 1)));
    await list.load();
    get.mockResolvedValueOnce(answer({ kind: 1 }));
    get.mockResolvedValue(answer({ access: true }));
    await list.toggle(row(list, 0));
    expect(row(list, 0).process_id).toBe('740');
    expect(asked().at(-1)).toMatch(/process_id=740&job_id=1&page_type=dispatch$/);

    // The row that comes with a new load names no process, yet it must take over the process, the
    // open state and the details from the row before it.
    get.mockResolvedValueOnce(answer(page(1, 1)));
    await list.load();
    expect(row(list, 0)).toMatchObject({ process_id: '740', show: true, details: { kind: 1 } });
  });

  test('whose decision got no answer stays open until its request has moved on', async () => {
    const list = await opened();
    get.mockResolvedValueOnce(answer({ amount: 900 }));
    await list.toggle(row(list, 0));
    const first = row(list, 0);

    get.mockRejectedValueOnce(new Error('no answer'));
    await list.refresh({ keepsCard: true });
    get.mockResolvedValueOnce(answer(page(1, 2)));
    await list.retry();
    // The request still has the status it had when its card was opened, so the very same row
    // object stays in the list, not a copy.
    expect(row(list, 0)).toBe(first);
    expect(first.show).toBe(true);

    // The status is now "Reviewed" instead of "Approved", so after the next load the row is a new
    // one, closed and without the old details.
    const decided = { list: [{ id: 1, process_status_name: 'Reviewed' }] };
    get.mockResolvedValueOnce(answer(decided));
    await list.refresh({ keepsCard: true });
    get.mockResolvedValueOnce(answer(decided));
    await list.load();
    expect(list.rows).toMatchObject([{ status: 'Reviewed', show: false, details: undefined }]);
  });

  test('further down stays open when the list that should come again fails too', async () => {
    const list = await twoPages();
    const last = row(list, 19);
    get.mockResolvedValueOnce(answer({ amount: 900 }));
    await list.toggle(last);

    // Both the refresh and the first retry fail. The second retry still has to ask for two pages,
    // as the open card is the twentieth and would be absent from the first page.
    get.mockResolvedValue({ status: 500 });
    await list.refresh({ keepsCard: true });
    await list.retry();
    get.mockResolvedValueOnce(answer(page(1, 10)));
    get.mockResolvedValueOnce(answer(page(11, 20)));
    await list.retry();
    expect(row(list, 19)).toBe(last);
    expect(last.show).toBe(true);
  });

  test('that loads while the list does so too leaves the new rows alone', async () => {
    const list = await opened();
    const first = row(list, 0);
    const detail = hold();
    const opening = list.toggle(first);
    get.mockResolvedValueOnce(answer(page(2, 3)));
    await list.load();
    // The row this answer belongs to has left the list. The details go to that old object, and the
    // new rows 2 and 3 stay closed.
    detail({ amount: 900 });
    await opening;
    expect(first.details).toEqual({ amount: 900 });
    expect(list.rows).toMatchObject([2, 3].map((id) => ({ id, show: false, details: undefined })));
  });

  test('that is opened while a decision is being shown takes the new status', async () => {
    const list = await opened();
    const coming = hold();
    const reloading = list.refresh();
    get.mockResolvedValueOnce(answer({ amount: 900 }));
    await list.toggle(row(list, 0));
    // The two answers are merged: status and access come from the list, while the open state and
    // the details are those of the card.
    coming({ list: [{ id: 1, process_status_name: 'Reviewed', access: 'VIEW' }] });
    await reloading;
    const decided = { status: 'Reviewed', access: 'VIEW', show: true, details: { amount: 900 } };
    expect(list.rows).toMatchObject([decided]);
  });

  test('that is closed still finds the process whose history it has', async () => {
    const process = () => '740';
    const list = listOf({ ...whole, detail: { ...whole.detail, process } });
    get.mockResolvedValueOnce(answer(page(1, 1)));
    await list.load();
    get.mockResolvedValueOnce({ status: 500 });
    // False as long as the details cannot be loaded, since the process is worked out from them.
    // The second attempt asks again, and the card stays closed throughout.
    expect(await list.findProcess(row(list, 0))).toBe(false);
    get.mockResolvedValueOnce(answer({ amount: 900 }));
    expect(await list.findProcess(row(list, 0))).toBe(true);
    expect(row(list, 0)).toMatchObject({ process_id: '740', show: false });
  });

  test('without an answer asks again when it is opened again', async () => {
    const list = await opened();
    get.mockRejectedValueOnce(new Error('no answer'));
    await list.toggle(row(list, 0));
    // Closes the card that opened without details. The third toggle opens it and, with nothing
    // kept, asks the server once more.
    await list.toggle(row(list, 0));
    get.mockResolvedValueOnce(answer({ amount: 900 }));
    await list.toggle(row(list, 0));
    expect(row(list, 0)).toMatchObject({ show: true, details: { amount: 900 } });
  });
});

test.each([
  ['refused', () => get.mockResolvedValueOnce({ status: 500, data: { list: [] } })],
  ['without an answer', () => get.mockRejectedValueOnce(new Error('no answer'))],
])('a load %s leaves the list as it was', async (_, arrange) => {
  const list = listOf(whole);
  get.mockResolvedValueOnce(answer(page(1, 2)));
  await list.load();
  arrange();
  await list.load();
  expect(ids(list)).toEqual([1, 2]);
  expect(list).toMatchObject({ state: 'failed', isBusy: false });
  get.mockResolvedValueOnce(answer(page(3, 3)));
  await list.retry();
  expect(ids(list)).toEqual([3]);
  expect(list.state).toBe('loaded');
});

// An answer that succeeds without data means that there are no requests, so the state is "loaded"
// and not "failed".
test.each([{ status: 200, data: null }, { status: 204 }])('%j is an empty list', async (nothing) => {
  const list = listOf(paged);
  get.mockResolvedValueOnce(nothing);
  await list.open();
  expect(list).toMatchObject({ rows: [], state: 'loaded' });
});
