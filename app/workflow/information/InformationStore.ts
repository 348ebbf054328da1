import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor, PickerOption } from '../../components/common/forms/fields';
import { asList, asRecord, isSuccess, type Listed } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { formatDay, today } from '../../core/dates';
import { ServiceEnum } from '../../services/ServiceEnum';
import { choose, chosen, toOption, withAll } from '../options';
import type { Json } from '../requests/rows';
import {
  type AttendanceListModel,
  type CircularModel,
  type DocumentsLettersAttachmentsModel,
  type HolidayModel,
  type PolicyModel,
  readAttendance,
  readCircular,
  readHoliday,
  readPolicy,
  readServiceBookEntry,
  type UserBenefits,
} from './records';

const FIRST_POLICY_YEAR = 1950;

const thisMonth = () => formatDay(today(), 'MMMM');
const thisYear = () => formatDay(today(), 'YYYY');

/**
 * What employees look up: their attendance, the holidays, the organisation's papers, and their own. Each load
 * resolves with what it found, or with nothing when that cannot be had.
 */
export class InformationStore extends BaseStore {
  showFilter = false;

  attendanceData: AttendanceListModel[] = [];
  /** The month of these rows, such as "March 2025". */
  attendanceMonth = '';
  attendanceYear: PickerOption[] = [];
  /** The pickers "year" and "month" of the attendance calendar's sheet. */
  calendarFilter: FieldDescriptor[] = [];
  holidaysData: HolidayModel[] = [];

  policyData: PolicyModel[] = [];
  policyFilterForm: FieldDescriptor[] = [];
  circulars: CircularModel[] = [];
  documentsLettersAttachments: DocumentsLettersAttachmentsModel[] = [];
  userBenefits: UserBenefits = {};

  /** The path last asked for each list. */
  private asked = new Map<string, string>();

  setShowFilter(): void {
    this.showFilter = !this.showFilter;
  }

  /** Loads a month of the employee's attendance; months go by their English names. */
  async getAttendanceListing(
    year = thisYear(),
    month = thisMonth(),
  ): Promise<AttendanceListModel[] | undefined> {
    const path = `${ServiceEnum.AttendanceList}?year=${year}&month=${month}`;
    const data = await this.ask<{ list: Listed<Json> }>('attendance', path);
    if (!data) return undefined;
    this.attendanceData = asList(data.list).map(readAttendance);
    this.attendanceMonth = `${month} ${year}`;
    return this.attendanceData;
  }

  /** Loads the years that have attendance, the current one chosen. The calendar's sheet gets them too. */
  async getAttendanceYears(skipFilter = false): Promise<void> {
    const data = await this.ask<Listed<string | number>>('years', ServiceEnum.AttendanceYears);
    if (!data) return;
    const years = asList(data).map((year, position) => toOption(String(year), position));
    choose(years, years.find(({ label }) => label === thisYear())?.value);
    this.attendanceYear = years;
    if (!skipFilter) this.store.FilterStore.updateKey(this.calendarFilter, ['year'], [years]);
  }

  /** Makes the calendar's sheet ready, with the current year and month chosen. */
  async getFilterData(): Promise<void> {
    const months = this.calendarOptions('month');
    choose(months, months.find(({ label }) => label === thisMonth())?.value);
    await this.getAttendanceYears();
  }

  /** Shows the month chosen in the calendar's sheet. */
  async filterData(values: FilterValues): Promise<AttendanceListModel[] | undefined> {
    this.store.FilterStore.currentFilterValues(this.calendarFilter, values);
    const year = chosen(this.calendarOptions('year'));
    const month = chosen(this.calendarOptions('month'));
    return year && month ? this.getAttendanceListing(year.label, month.label) : this.attendanceData;
  }

  async getHolidaysListing(): Promise<HolidayModel[] | undefined> {
    const data = await this.ask<Listed<Json>>('holidays', ServiceEnum.GetHolidays);
    if (!data) return undefined;
    this.holidaysData = asList(data).map(readHoliday);
    return this.holidaysData;
  }

  /** Loads the policies that fit the sheet's values. Without any it loads all, and makes the sheet ready. */
  async getPolicyListing(values?: FilterValues): Promise<PolicyModel[] | undefined> {
    if (!values) this.getPolicyFilterData();
    this.policyData = [];
    const { circular_number = '', year = '' } = values ?? {};
    const number = encodeURIComponent(String(circular_number));
    const label = typeof year === 'string' ? year : year.label;
    const path = `${ServiceEnum.PolicyList}?circular_no_title=${number}&year=${label}`;
    const data = await this.ask<Listed<Json>>('policies', path);
    if (!data) return undefined;
    this.policyData = asList(data).map(readPolicy);
    return this.policyData;
  }

  /** Offers the years from the current one back to the first policies. */
  getPolicyFilterData(): void {
    const newest = Number(thisYear());
    const years = Array.from({ length: newest - FIRST_POLICY_YEAR + 1 }, (_, index) => newest - index);
    const options = withAll(years.map((year) => toOption(String(year), year)));
    this.store.FilterStore.updateKey(this.policyFilterForm, ['year'], [options]);
  }

  /** Loads the circulars in force for these processes. */
  async getCirculars(processIds: readonly string[]): Promise<CircularModel[] | undefined> {
    this.circulars = [];
    const path = `${ServiceEnum.circulars}?process_ids=${processIds.join()}&is_active=1`;
    const data = await this.ask<{ list?: Listed<Json> }>('circulars', path);
    if (!data) return undefined;
    this.circulars = asList(data.list).map(readCircular);
    return this.circulars;
  }

  /** Loads the entries of the employee's service book that have a document. */
  async getDocumentsLettersAttachments(): Promise<DocumentsLettersAttachmentsModel[] | undefined> {
    this.documentsLettersAttachments = [];
    const path = `${ServiceEnum.serviceBook}/${this.store.AuthStore.empMasterId}?is_mobile=true`;
    const data = await this.ask<{ service_book?: Listed<Json> }>('service book', path);
    if (!data) return undefined;
    const entries = asList(data.service_book).map(readServiceBookEntry);
    this.documentsLettersAttachments = entries.filter(({ orderDoc }) => orderDoc);
    return this.documentsLettersAttachments;
  }

  /** Works out the retirement benefits as of today. */
  async getUserBenefits(): Promise<UserBenefits | undefined> {
    const [answer, amounts] = await Promise.all([
      this.ask<UserBenefits>('retirement', ServiceEnum.GetRetirementDetails),
      this.ask<Json>('benefits', `${ServiceEnum.GetRetirementBenefit}?separation_date=${today()}`),
    ]);
    const employee = asRecord(answer);
    const benefit = asRecord(amounts);
    this.userBenefits = {
      date_of_joining: employee?.date_of_joining,
      retirement_date: employee?.retirement_date,
      years_of_service: employee?.years_of_service,
      gratuity_amount: benefit?.gratuity_amount,
      leaveInCashment: benefit?.total_earned_leave,
    };
    return answer && amounts && this.userBenefits;
  }

  /** Asks for a list. Nothing comes of an answer that failed, or that a newer question has overtaken. */
  private async ask<Data>(list: string, path: string): Promise<Data | undefined> {
    this.asked.set(list, path);
    const answer = await this.call<Data>('get', path);
    return isSuccess(answer) && this.asked.get(list) === path ? Object(answer.data) : undefined;
  }

  private calendarOptions(id: 'year' | 'month'): PickerOption[] {
    const field = this.calendarFilter.find((candidate) => candidate.id === id);
    return field?.type === 'picker' ? field.data : [];
  }
}
