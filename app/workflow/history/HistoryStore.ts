import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { asList, isSuccess, type Listed } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { searchData } from '../../core/Utils';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates } from '../filterFields';
import { toOption, withAll } from '../options';
import type { Json, RequestRow } from '../requests/rows';
import { type ActionHistoryModel, filterSteps, latestOf, readGrievanceStep, readStep } from './steps';

/** A request, or a grievance by its id alone. */
export type Subject = Pick<RequestRow, 'process_id' | 'id'>;

/** The steps lie in `list`, those of a grievance in `data`. */
interface HistoryAnswer {
  list?: Listed<Json>;
  data?: Listed<Json>;
}

const ActionHistoryFilter = [...fromToDates, filterPicker('version', 'Version')];

const historyPath = ({ process_id, id }: Subject) =>
  `${ServiceEnum.ActionHistory}?process_id=${process_id}&job_id=${id}`;

/** The steps that requests have gone through. */
export class HistoryStore extends BaseStore {
  /** The history on screen, before its filter. */
  allSteps: ActionHistoryModel[] = [];
  /** The history on screen, or what was searched for last, could not be had. */
  hasFailed = false;
  /** The steps among which a manager chooses where a request goes back to. */
  revertData: ActionHistoryModel[] = [];
  actionHistoryFilter: FieldDescriptor[] = [];
  /** The choices of the last "Apply Filter". */
  appliedActionFilter: FilterValues = {};
  /** The last question asked for each list. */
  private questions: { allSteps?: symbol; revertData?: symbol } = {};

  get actionHistory(): ActionHistoryModel[] {
    return filterSteps(this.allSteps, this.appliedActionFilter);
  }

  get getSelectiveJob(): ActionHistoryModel[] {
    return this.revertData.filter((step) => step.selectedAction);
  }

  /** Starts a visit to a history: all its steps, the latest of them open, and a fresh filter. */
  async openActionHistory(type: string | undefined, subject: Subject): Promise<void> {
    this.appliedActionFilter = {};
    // grievances have no versions
    this.actionHistoryFilter = type === 'grievance' ? fromToDates : ActionHistoryFilter;
    await this.getActionHistory(type, subject);
    const latest = latestOf(this.allSteps);
    if (!latest || type === 'grievance') return;
    latest.show = true;
    void this.getActionHistoryDetails(latest, subject);
  }

  /** Loads the history on screen, or those of its steps whose employee has the name that is being typed. */
  async getActionHistory(type: string | undefined, subject: Subject, name = ''): Promise<void> {
    if (type === 'grievance') {
      const path = `${ServiceEnum.GrievanceActionHistory}?grievance_id=${subject.id}`;
      const answer = await this.load('allSteps', path, !!name);
      // this service does not search
      if (answer)
        this.allSteps = searchData(asList(answer.data).map(readGrievanceStep), name, ['employee_name']);
      return;
    }
    const query = name && `&employee_name=${encodeURIComponent(name)}`;
    const answer = await this.load('allSteps', historyPath(subject) + query, !!name);
    if (!answer) return;
    this.allSteps = asList(answer.list).map(readStep);
    if (!name) this.getVersionData();
  }

  /** Loads the steps of a request to choose from; nothing when they cannot be had. */
  async getRevertData(subject: Subject): Promise<ActionHistoryModel[] | undefined> {
    const answer = await this.load('revertData', historyPath(subject));
    if (!answer) return undefined;
    this.revertData = asList(answer.list).map(readStep);
    return this.revertData;
  }

  /** Loads the documents of a step, while it is open already. */
  async getActionHistoryDetails(step: ActionHistoryModel, { process_id, id }: Subject): Promise<void> {
    const path = `${ServiceEnum.GetActionHistoryDetails}?process_id=${process_id}&job_id=${id}&history_id=${step.id}`;
    step.hasFailed = false;
    const answer = await this.callQuietly<ActionHistoryModel['details']>('get', path);
    if (isSuccess(answer)) step.details = answer.data ?? {};
    else step.hasFailed = true;
  }

  /** Offers each version of the history once. */
  getVersionData(): void {
    const versions = new Set(this.allSteps.map(({ version }) => String(version)));
    const options = withAll([...versions].map((version) => toOption(version, version)));
    this.store.FilterStore.updateKey(this.actionHistoryFilter, ['version'], [options]);
    this.applyActionFilter();
  }

  /** Filters the history. Without new values, the sheet shows again those that hold. */
  applyActionFilter(values = this.appliedActionFilter): void {
    const { FilterStore } = this.store;
    this.appliedActionFilter = values;
    FilterStore.clearFilter(this.actionHistoryFilter);
    FilterStore.currentFilterValues(this.actionHistoryFilter, values);
  }

  /**
   * Asks for steps. A list is emptied first, for the steps of one request must never be taken for another's;
   * only a search leaves them until its answer arrives. An overtaken answer is dropped.
   */
  private async load(
    list: 'allSteps' | 'revertData',
    path: string,
    isSearch = false,
  ): Promise<HistoryAnswer | undefined> {
    const question = Symbol(list);
    this.questions[list] = question;
    if (!isSearch) this[list] = [];
    const answer = await this[isSearch ? 'callQuietly' : 'call']<HistoryAnswer | null>('get', path);
    if (this.questions[list] !== question) return undefined;
    if (list === 'allSteps') this.hasFailed = !isSuccess(answer);
    // no steps are an answer too
    return isSuccess(answer) ? (answer.data ?? {}) : undefined;
  }
}
