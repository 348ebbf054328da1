import { action, computed, makeObservable, observable, runInAction } from 'mobx';
import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { isSuccess } from '../../core/answers';
import type { BaseStore } from '../../core/BaseStore';
import { ServiceEnum } from '../../services/ServiceEnum';
import type { FilterStore } from '../FilterStore';
import { type Json, ownRow, type RequestRow, type RowReader } from './rows';

interface Page {
  /** Counted from 1. */
  page: number;
  /** The position of its first row. */
  start: number;
}

interface Paging {
  /** `applied` are the choices of the filter, for lists whose every page names one. */
  query(page: Page, applied: FilterValues): string;
  /** Whether rows are left after those loaded. */
  hasMore(data: Json, loaded: number, page: number): boolean;
}

interface Filter {
  fields: readonly FieldDescriptor[];
  /** Builds the server's query. Without it the filter runs on the phone, over all rows loaded. */
  query?: (filters: FilterStore, values: FilterValues) => string;
  /** Fills the option lists that come from the server. */
  options?: (filters: FilterStore, fields: FieldDescriptor[]) => Promise<void>;
}

/** Where one request is read in full, and which part of the answer is its record. */
interface Detail {
  path(row: RequestRow): string;
  record?(data: Json): unknown;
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

/** Pages by the position of their first row; the answer tells how many rows there are. */
export const byOffset = (total: (data: Json) => unknown): Paging => ({
  query: ({ start }) => `start=${start}&rowPerPage=${PAGE_SIZE}`,
  hasMore: (data, loaded) => loaded < Number(total(data)),
});

/** Pages by their number; the answer tells how many pages there are. */
export const byPageNumber: Paging = {
  query: ({ page }) => `paginate=true&current_page=${page}&rowPerPage=${PAGE_SIZE}`,
  hasMore: ({ total_page }, _loaded, page) => page < Number(total_page),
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

/**
 * A list of requests on one side of a request type: its rows, pages and filter, and the card that is open.
 * An answer that has been overtaken by a newer question is dropped.
 */
export class RequestList {
  rows: RequestRow[] = [];
  filters: FieldDescriptor[] = [];
  isFilterOpen = false;
  /** The choices of the last "Apply Filter". */
  applied: FilterValues = {};

  readonly source: ListSource;
  private readonly home: BaseStore;
  private question = 0;
  private page = 0;
  private isComplete = false;
  private isLoadingPage = false;

  constructor(home: BaseStore, source: ListSource) {
    this.home = home;
    this.source = source;
    makeObservable(this, {
      rows: observable,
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

  /** The rows that pass the filter on the phone; all of them where the server filters. */
  get shown(): RequestRow[] {
    const isFilteredHere = this.source.filter && !this.source.filter.query;
    if (!isFilteredHere || Object.keys(this.applied).length === 0) return this.rows;
    return this.home.store.FilterStore.filterData(this.rows, this.applied);
  }

  /** Starts a visit: a fresh filter, and the list from its beginning. */
  async open(): Promise<void> {
    const { filter } = this.source;
    runInAction(() => {
      this.isFilterOpen = false;
      this.applied = {};
      this.filters = observable([...(filter?.fields ?? [])]);
    });
    const { FilterStore } = this.home.store;
    const options = filter?.options?.(FilterStore, this.filters);
    await Promise.all([options, this.load()]);
  }

  /** Loads the list anew. The rows shown stay until the answer arrives. */
  async load(): Promise<void> {
    this.question += 1;
    this.page = 0;
    this.isComplete = false;
    this.isLoadingPage = false;
    await this.loadPage();
  }

  /** Loads the list after a change to a request: all of them, without the filter that might hide it. */
  async reload(): Promise<void> {
    this.applied = {};
    await this.load();
  }

  /** Loads the next page, one at a time. */
  async next(): Promise<void> {
    if (this.source.paging && !this.isComplete && !this.isLoadingPage) await this.loadPage();
  }

  async applyFilter(values: FilterValues): Promise<void> {
    runInAction(() => {
      this.applied = values;
      this.markFilters();
      if (this.source.filter?.query) this.rows = [];
    });
    if (this.source.filter?.query) await this.load();
  }

  /** Closes the sheet and puts the choices back that hold. */
  cancelFilter(): void {
    runInAction(() => this.markFilters());
  }

  /** Opens a card, loading its request first, or closes it. One card is open at most. */
  async toggle(row: RequestRow): Promise<void> {
    const opens = !row.show;
    if (opens && !row.details) await this.loadDetails(row);
    runInAction(() => {
      for (const other of this.rows) other.show = false;
      row.show = opens;
    });
  }

  reset(): void {
    this.question += 1;
    this.rows = [];
    this.filters = [];
    this.isFilterOpen = false;
    this.applied = {};
  }

  private markFilters(): void {
    const { FilterStore } = this.home.store;
    FilterStore.clearFilter(this.filters);
    FilterStore.currentFilterValues(this.filters, this.applied);
    this.isFilterOpen = false;
  }

  private async loadPage(): Promise<void> {
    const { question } = this;
    const page = this.page + 1;
    this.isLoadingPage = true;
    const answer = await this.home.call<Json>('get', this.address(page));
    if (question !== this.question) return;
    this.isLoadingPage = false;
    if (!isSuccess(answer) || !answer.data) return;

    const { data } = answer;
    const { row, rows, paging } = this.source;
    const found = Object.values(rows(data) ?? {}) as Json[];
    runInAction(() => {
      if (page === 1) this.rows = [];
      // a request that came in meanwhile has moved the others on: the last ones come again
      const held = new Set(this.rows.map(({ id }) => id));
      this.rows.push(...found.map(row).filter(({ id }) => !held.has(id)));
    });
    this.page = page;
    this.isComplete = found.length === 0 || !paging?.hasMore(data, this.rows.length, page);
  }

  private address(page: number): string {
    const { path, paging, filter } = this.source;
    const isFiltered = filter?.query && Object.keys(this.applied).length > 0;
    const queries = [
      paging?.query({ page, start: (page - 1) * PAGE_SIZE }, this.applied),
      isFiltered && filter.query?.(this.home.store.FilterStore, this.applied),
    ].filter(Boolean);
    if (queries.length === 0) return path;
    return `${path}${path.includes('?') ? '&' : '?'}${queries.join('&')}`;
  }

  private async loadDetails(row: RequestRow): Promise<void> {
    const { detail, workflow } = this.source;
    const answer = await this.home.call<Json>('get', detail.path(row));
    const access = workflow ? await this.home.store.GlobalStore.checkMssAccess(row) : {};
    if (!isSuccess(answer) || !answer.data) return;
    const record = detail.record ? detail.record(answer.data) : answer.data;
    runInAction(() => Object.assign(row, access, { details: record ?? {} }));
  }
}
