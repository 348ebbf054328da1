import { action, computed, makeObservable, observable, runInAction } from 'mobx';
import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { asRecord, type Envelope, GENERIC_FAILURE, isRecord, isSuccess } from '../../core/answers';
import type { BaseStore } from '../../core/BaseStore';
import type { Id } from '../../core/EmployeeRecord';
import { showToast } from '../../core/Utils';
import { ServiceEnum } from '../../services/ServiceEnum';
import type { FilterStore } from '../FilterStore';
import { lacksOptions } from '../filterFields';
import { accessFromFlags, type Json, ownRow, type RequestRow, type RowReader } from './rows';

interface Page {
  /** Counted from 1. */
  page: number;
  /** The position of its first row. */
  start: number;
}

interface Paging {
  /** `applied` are the choices of the filter, for lists whose every page names one. */
  query(page: Page, applied: FilterValues): string;
  /** How many pages there are. */
  count(data: Json): number;
}

interface Filter {
  fields: readonly FieldDescriptor[];
  /** Builds the server's query. Without it the filter runs on the phone, over all rows loaded. */
  query?: (filters: FilterStore, values: FilterValues) => string;
  /** Fills the option lists that come from the server, where there are others than the statuses. */
  options?: (filters: FilterStore, fields: FieldDescriptor[]) => Promise<void>;
}

/** Where one request is read in full, and which part of the answer is its record. */
interface Detail {
  /** Without an address there is nothing more to load. */
  path(row: RequestRow): string | undefined;
  /** May look up what the record leaves out. */
  record?(data: Json): unknown;
  /** Whether something that the record leaves out could not be looked up. The next opening of the card tries again. */
  isPartial?(record: Json): boolean;
  /** For types with several processes: the one that the request belongs to. */
  process?(record: Json): string | undefined;
}

export interface ListSource {
  /** The address of the list, with or without a query of its own. */
  path: string;
  row: RowReader;
  /** Finds the rows in the answer: a list, or a record whose values are the rows. */
  rows(data: Json): unknown;
  paging?: Paging;
  filter?: Filter;
  detail: Detail;
  /** On the manager's side: the workflow whose decisions change this list. */
  workflow?: string;
}

const PAGE_SIZE = 10;

/** So many pages are asked for at once where several are needed. */
const PAGES_AT_ONCE = 5;

/** Pages by the position of their first row; the answer tells how many rows there are. */
export const byOffset = (total: (data: Json) => unknown): Paging => ({
  query: ({ start }) => `start=${start}&rowPerPage=${PAGE_SIZE}`,
  count: (data) => Math.ceil(Number(total(data)) / PAGE_SIZE),
});

/** Pages by their number; the answer tells how many pages there are. */
export const byPageNumber: Paging = {
  query: ({ page }) => `paginate=true&current_page=${page}&rowPerPage=${PAGE_SIZE}`,
  count: ({ total_page }) => Number(total_page),
};

/** Reads a request under its id, as nearly all services have it. */
export const detailAt = (service: string, record?: Detail['record']): Detail => ({
  path: ({ id }) => `${service}/${id}`,
  record,
});

/** The employee's own requests, which all types but a few read from one place. */
export function ownSource(
  process: string,
  source: Pick<ListSource, 'detail'> & Partial<ListSource>,
): ListSource {
  return {
    path: `${ServiceEnum.EssProcess}/${process}`,
    row: ownRow(process),
    rows: (data) => data,
    ...source,
  };
}

/** What is on its way, or was asked for last. Where it failed, the rows stay that were there before. */
type ListState = 'loading' | 'loadingMore' | 'loaded' | 'failed' | 'moreFailed';

interface LoadedPage {
  rows: RequestRow[];
  /** How many pages there are. */
  count: number;
}

/**
 * A list of requests on one side of a request type: its rows, pages and filter, and the card that is open.
 * An answer that has been overtaken by a newer question is dropped.
 */
export class RequestList {
  rows: RequestRow[] = [];
  state: ListState = 'loading';
  filters: FieldDescriptor[] = [];
  isFilterOpen = false;
  /** The choices of the last "Apply Filter", or the text that is searched for. */
  applied: FilterValues = {};

  readonly source: ListSource;
  private readonly home: BaseStore;
  private question = 0;
  /** The last page held, and how many there are. */
  private page = 0;
  private pageCount = 0;
  /** The last page that was asked for when the list last began anew. */
  private lastAsked = 1;
  /** The row whose card was pressed last. When the list comes again it takes the new values, and keeps what it has loaded. */
  private pressed: RequestRow | undefined;
  /** The open row as it was when a decision on it got no answer. While it stays so, its card does. */
  private undecided: { row: RequestRow; state: string } | undefined;
  private optionsLoading: Promise<void> | undefined;

  constructor(home: BaseStore, source: ListSource) {
    this.home = home;
    this.source = source;
    makeObservable(this, {
      rows: observable,
      state: observable,
      filters: observable,
      isFilterOpen: observable,
      applied: observable,
      shown: computed,
      reset: action,
    });
  }

  get isBusy(): boolean {
    const { FilterStore, GlobalStore } = this.home.store;
    return [this.home, FilterStore, GlobalStore].some((store) => store.isShowLoading);
  }

  get isFiltered(): boolean {
    return Object.keys(this.applied).length > 0;
  }

  /** The request whose card is open. */
  get openId(): Id | undefined {
    return this.rows.find(({ show }) => show)?.id;
  }

  /** The rows that pass the filter on the phone; all of them where the server filters. */
  get shown(): RequestRow[] {
    return this.isFilteredHere ? this.home.store.FilterStore.filterData(this.rows, this.applied) : this.rows;
  }

  private get isFilteredHere(): boolean {
    return this.isFiltered && !this.source.filter?.query;
  }

  /** Starts a visit: a fresh filter, closed cards, and the list from its beginning. */
  async open(): Promise<void> {
    runInAction(() => {
      this.isFilterOpen = false;
      this.applied = {};
      this.filters = observable([...(this.source.filter?.fields ?? [])]);
      this.closeCards();
    });
    this.optionsLoading = this.loadOptions();
    await Promise.all([this.optionsLoading, this.load()]);
  }

  /** Loads the list from its beginning. The rows shown stay until the answer arrives. */
  async load(): Promise<void> {
    await this.home.run(() => this.loadFrom(1, 1));
  }

  /** Loads the list after a change to a request: all of them, without the filter that might hide it. */
  async reload(): Promise<void> {
    if (this.isFiltered) this.page = 0;
    this.ask({});
    await this.home.run(() => this.refresh());
  }

  /**
   * Loads what is held anew, without the busy overlay: the list stays where it stands. After a decision without an
   * answer the card stays open, with all that was typed, unless its request turns out to have moved on.
   */
  async refresh({ keepsCard = false } = {}): Promise<void> {
    const open = keepsCard && this.rows.find(({ show }) => show);
    if (open) this.undecided = { row: open, state: stateOf(open) };
    else runInAction(() => this.closeCards());
    await this.loadFrom(1, Math.max(this.page, 1));
  }

  /** Loads the next page, one at a time; for a filter on the phone all that are left. */
  async next(): Promise<void> {
    const isLoading = this.state === 'loading' || this.state === 'loadingMore';
    if (isLoading || this.page >= this.pageCount) return;
    await this.loadFrom(this.page + 1, this.isFilteredHere ? this.pageCount : this.page + 1);
  }

  /** Loads again what has failed. */
  async retry(): Promise<void> {
    if (this.state === 'moreFailed') await this.next();
    else await this.home.run(() => this.loadFrom(1, this.lastAsked));
  }

  /** Opens the filter sheet. Options that could not be had are asked for again. */
  async openFilter(): Promise<void> {
    if (lacksOptions(this.filters)) {
      await this.home.run(async () => {
        await this.optionsLoading;
        if (lacksOptions(this.filters)) await this.loadOptions();
      });
      if (lacksOptions(this.filters)) showToast(GENERIC_FAILURE);
    }
    runInAction(() => {
      this.isFilterOpen = true;
    });
  }

  /** Applies the choices of the sheet. A filter on the phone has what is held, and asks only for pages that are left. */
  async applyFilter(values: FilterValues): Promise<void> {
    this.ask(values);
    const isHeld = this.isFilteredHere && this.state !== 'failed';
    await (isHeld ? this.home.run(() => this.next()) : this.load());
  }

  /**
   * Searches on the server while somebody types. The text is a value of the filter, `search`, and replaces the
   * others. A single character is not searched for.
   */
  async search(text: string): Promise<void> {
    if (text.length < 2 && !this.applied.search) return;
    this.ask(text.length < 2 ? {} : { search: text });
    await this.loadFrom(1, 1);
  }

  /** Closes the sheet and puts the choices back that hold. */
  cancelFilter(): void {
    runInAction(() => this.markFilters());
  }

  /** Opens a card, loading its request first, or closes it. One card is open at most. */
  async toggle(row: RequestRow): Promise<void> {
    const opens = !row.show;
    this.pressed = row;
    const isWhole = row.details && !this.source.detail.isPartial?.(row.details);
    if (opens && !isWhole) await this.loadDetails(row);
    runInAction(() => {
      this.closeCards();
      row.show = opens;
      this.pressed = row;
    });
  }

  /**
   * Makes sure that a row names the process its request belongs to, which some types tell only in the request itself.
   * False when that cannot be had.
   */
  async findProcess(row: RequestRow): Promise<boolean> {
    if (this.source.detail.process && !row.details) await this.loadDetails(row);
    return !this.source.detail.process || !!row.details;
  }

  /** Loads the request of a card. Where that fails, the card says so and offers to try again. */
  async loadDetails(row: RequestRow): Promise<void> {
    const { detail, workflow } = this.source;
    const { GlobalStore } = this.home.store;
    const path = detail.path(row);
    const loading = path && this.home.call<Json>('get', path);
    // the buttons come when it is known what the manager may do; the card does not wait for them
    if (workflow && !detail.process) void GlobalStore.loadMssAccess(row);
    const record = loading ? await this.readRecord(await loading) : {};
    if (!record) return;
    runInAction(() => {
      row.process_id = detail.process?.(record) ?? row.process_id;
      row.details = record;
    });
    if (workflow && detail.process) void GlobalStore.loadMssAccess(row);
  }

  private async readRecord(answer: Envelope<Json>): Promise<Json | undefined> {
    const { record = (data: Json): unknown => data } = this.source.detail;
    const { data } = answer;
    return isSuccess(answer) && data ? tryTo(async () => asRecord((await record(data)) as Json)) : undefined;
  }

  reset(): void {
    this.closeCards();
    this.question += 1;
    this.rows = [];
    this.state = 'loading';
    this.page = 0;
    this.pageCount = 0;
    this.filters = [];
    this.isFilterOpen = false;
    this.applied = {};
  }

  private async loadOptions(): Promise<void> {
    const { FilterStore } = this.home.store;
    const { options } = this.source.filter ?? {};
    if (options) await options(FilterStore, this.filters);
    else if (lacksOptions(this.filters)) await FilterStore.getFilterValues(this.filters);
  }

  private ask(values: FilterValues): void {
    runInAction(() => {
      this.applied = values;
      this.markFilters();
    });
  }

  private markFilters(): void {
    const { FilterStore } = this.home.store;
    FilterStore.clearFilter(this.filters);
    FilterStore.currentFilterValues(this.filters, this.applied);
    this.isFilterOpen = false;
  }

  private closeCards(): void {
    this.pressed = undefined;
    this.undecided = undefined;
    for (const row of this.rows) row.show = false;
  }

  /** Loads some pages. The first one begins the list anew. */
  private async loadFrom(first: number, last: number): Promise<void> {
    if (first === 1) {
      this.question += 1;
      this.lastAsked = last;
    }
    const { question } = this;
    this.state = first === 1 ? 'loading' : 'loadingMore';
    const pages: (LoadedPage | undefined)[] = [];
    for (let start = first; start <= last; start += PAGES_AT_ONCE) {
      const size = Math.min(PAGES_AT_ONCE, last - start + 1);
      const asked = Array.from({ length: size }, (_, offset) => this.loadPage(start + offset));
      pages.push(...(await Promise.all(asked)));
      if (question !== this.question) return;
    }
    const loaded = pages.filter((page) => page !== undefined);
    const hasAll = loaded.length === pages.length;
    runInAction(() => {
      if (hasAll) this.take(loaded, first, last);
      else this.state = first === 1 ? 'failed' : 'moreFailed';
    });
    // the filter may have been applied while these were on their way
    if (hasAll && this.isFilteredHere) await this.next();
  }

  private async loadPage(page: number): Promise<LoadedPage | undefined> {
    const { row, rows, paging } = this.source;
    const answer = await this.home.callQuietly<Json>('get', this.address(page));
    if (!isSuccess(answer)) return undefined;
    // nothing to list is an answer too
    const data = answer.data ?? {};
    return tryTo(() => {
      const records = Object.values(rows(data) ?? {}).filter(isRecord);
      // those who decide on nothing get all of their own requests at once, whatever the answer counts
      const isWhole = [data.listingType, data.list_type].includes('initiator') || records.length === 0;
      return { rows: records.map(row), count: (!isWhole && paging?.count(data)) || page };
    });
  }

  private take(pages: LoadedPage[], first: number, last: number): void {
    const held = first === 1 ? [] : this.rows;
    const rows = new Map<unknown, RequestRow>(held.map((row) => [row.id || row, row]));
    for (const row of pages.flatMap((page) => page.rows)) {
      const key = row.id || row;
      // a request that came in meanwhile has moved the others on: the last ones come again
      if (!rows.has(key)) rows.set(key, this.renew(row));
    }
    this.rows = [...rows.values()];
    this.page = last;
    this.pageCount = pages.at(-1)?.count ?? last;
    this.state = 'loaded';
  }

  /** Gives the row whose card was pressed last its new values. What the card has loaded or told stays. */
  private renew(row: RequestRow): RequestRow {
    const { pressed, undecided } = this;
    if (!pressed || !row.id || pressed.id !== row.id) return row;
    if (undecided?.row === pressed && undecided.state !== stateOf(row)) {
      this.pressed = undefined;
      return row;
    }
    const { show, details, process_id, ...values } = row;
    const isTold = this.source.detail.process && pressed.details;
    return Object.assign(pressed, values, !isTold && { process_id });
  }

  private address(page: number): string {
    const { path, paging, filter } = this.source;
    const queries = [
      paging?.query({ page, start: (page - 1) * PAGE_SIZE }, this.applied),
      this.isFiltered && filter?.query?.(this.home.store.FilterStore, this.applied),
    ].filter(Boolean);
    if (queries.length === 0) return path;
    return `${path}${path.includes('?') ? '&' : '?'}${queries.join('&')}`;
  }
}

/** What a decision changes about a row. */
const stateOf = ({ access, status, statusId, raw }: RequestRow) =>
  JSON.stringify([access, accessFromFlags(raw), status, statusId]);

/** Reads an answer. One that has not the shape that its service promises counts as failed. */
async function tryTo<Result>(read: () => Result | Promise<Result>): Promise<Result | undefined> {
  try {
    return await read();
  } catch (error) {
    console.warn('An answer cannot be read', error);
    return undefined;
  }
}
