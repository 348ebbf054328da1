import type { FieldDescriptor, PickerOption } from '../components/common/forms/fields';
import {
  asList,
  asRecord,
  doneText,
  GENERIC_FAILURE,
  isSuccess,
  type Listed,
  type StoreResult,
} from '../core/answers';
import type { Id } from '../core/EmployeeRecord';
import type { AppNavigation } from '../core/navigation';
import { observeFields } from '../core/observeFields';
import { appendURL, showToast } from '../core/Utils';
import { ServiceEnum } from '../services/ServiceEnum';
import { InformationStore } from './information/InformationStore';
import { loadOptions } from './options';
import { ProfileModel } from './ProfileModel';
import type { Json } from './requests/rows';

export interface EmployeeRow {
  id: number | string;
  employee_id: string;
  employee_number?: string;
  employee_name: string;
  designation_name?: string | null;
}

interface Page<Row> {
  last_page: number;
  data?: Listed<Row>;
}

/** What the look-up of an office's employees tells besides their names. */
const STAFF_FIELDS = [
  'qeb_ch_employee_master.section_id',
  'qeb_ch_employee_master.division_id',
  'qeb_ch_employee_master.designation_id',
  'qeb_ch_division_master.division_name',
  'qeb_ch_section_master.section_name',
  'qeb_ch_designation_master.designation_name',
].join();

/** The organisation's people and their records. */
export class Corehr extends InformationStore {
  /** The rows of the current search, page after page. */
  employeeList: EmployeeRow[] = [];
  /** The page to ask for next. */
  currentPageNo = 1;
  rowPerPage = 30;
  lastPageNo = 1;
  searchUrl = '';
  /** The employees of the office that was chosen last. */
  employeList: PickerOption[] = [];
  /** The profile that a new employee completes at the first sign-in. */
  profileModelRef: ProfileModel | undefined = undefined;
  /** Names the page on its way. A new search forgets it, so that its answer is dropped. */
  private pendingPage: symbol | undefined = undefined;

  /** Makes ready for a new search. */
  resetPaginationData(): void {
    this.searchUrl = '';
    this.currentPageNo = 1;
    this.lastPageNo = 1;
    this.employeeList = [];
    this.pendingPage = undefined;
  }

  /**
   * Searches with a query such as "employee_name=asha", or without one loads the next page of the same search.
   * Resolves with all rows found so far, or with nothing when the call failed or was overtaken. `quietly` raises
   * no busy overlay, which would take the keyboard from whoever is typing.
   */
  async getEmpSearchList(query?: string, quietly = false): Promise<EmployeeRow[] | undefined> {
    if (query) this.searchUrl = `&${query}`;
    else if (this.pendingPage) return undefined;
    const page = Symbol('page');
    this.pendingPage = page;

    const path = `${ServiceEnum.EmpListSearch}?page=${this.currentPageNo}&rowPerPage=${this.rowPerPage}`;
    const ask = () => this.callQuietly<Page<EmployeeRow>>('get', path + this.searchUrl);
    const answer = await (quietly ? ask() : this.run(ask));
    if (this.pendingPage !== page) return undefined;
    this.pendingPage = undefined;
    if (!isSuccess(answer) || !answer.data) return undefined;

    this.lastPageNo = answer.data.last_page;
    if (this.currentPageNo <= this.lastPageNo) {
      this.currentPageNo += 1;
      this.employeeList = [...this.employeeList, ...asList(answer.data.data)];
    }
    return this.employeeList;
  }

  /** Finds employees by their number, else by their name, while somebody types. Nothing when that fails. */
  async getEmpList(name: string, number?: string): Promise<EmployeeRow[] | undefined> {
    const wanted: Record<string, string> = number ? { employee_number: number } : { employee_name: name };
    const answer = await this.callQuietly<Listed<EmployeeRow>>(
      'get',
      appendURL(ServiceEnum.EmpSearch, wanted),
    );
    return isSuccess(answer) ? asList(answer.data) : undefined;
  }

  /** One employee's record in full. */
  async employeeDetailApi(id: Id): Promise<Json | undefined> {
    const answer = await this.call<Json>('get', `${ServiceEnum.EmployeeList}?employeeId=${id}`);
    return isSuccess(answer) ? asRecord(answer.data) : undefined;
  }

  /** Who may be a reporting officer, in one office or in all. Nothing when the list cannot be had. */
  async employeeManagerAPI(where: { office_id?: Id } = {}): Promise<EmployeeRow[] | undefined> {
    const path = `${ServiceEnum.EmployeeList}?employeeId/qebemployeemaster/get-employee-list`;
    const answer = await this.call<Listed<EmployeeRow>>('get', appendURL(path, where));
    return isSuccess(answer) ? asList(answer.data) : undefined;
  }

  getOfficeTypeDetails(): Promise<PickerOption[] | undefined> {
    return loadOptions(this, ServiceEnum.officetype, 'office_type_name');
  }

  getOfficeDetails(officeType: Id): Promise<PickerOption[] | undefined> {
    return loadOptions(this, `${ServiceEnum.office}?office_type_id=${officeType}`, 'office_name');
  }

  async getEmployeesDeatils(office: Id): Promise<PickerOption[] | undefined> {
    // the service expects the blanks around "&"
    const path = `${ServiceEnum.autocompleteWithDynamicFields}?office_id=${office} & selective_fields=${STAFF_FIELDS}`;
    const employees = await loadOptions(this, path, 'employee_name');
    this.employeList = (employees ?? []).map((employee) => ({
      ...employee,
      label: `${employee.label} ${employee.employee_id}`,
    }));
    return employees && this.employeList;
  }

  /** Makes the form of the first-login profile ready. Resolves with nothing when its data cannot be had. */
  viewDataModifyProfile(form: FieldDescriptor[]): Promise<FieldDescriptor[] | undefined> {
    return this.run(async () => {
      const { AuthStore } = this.store;
      const answer = await AuthStore.getUserDetails();
      if (!isSuccess(answer) || !(await AuthStore.getParticulars(['master']))) return undefined;
      const profile = new ProfileModel(this.store);
      observeFields(profile);
      this.profileModelRef = profile;
      if (!(await this.getMangegerList(true))) return undefined;
      for (const field of form) field.model = profile;
      return form;
    });
  }

  /** Offers the reporting officers of the employee's own office, or all. False when they cannot be had. */
  async getMangegerList(sameOffice: boolean): Promise<boolean> {
    const { office_id } = this.store.AuthStore;
    return !!(await this.profileModelRef?.employeeManagerAPI(sameOffice ? { office_id } : {}));
  }

  async updateProfile(): Promise<StoreResult> {
    return (await this.profileModelRef?.update()) ?? { status: false, message: GENERIC_FAILURE };
  }

  /** Makes an uploaded picture the employee's photo. False when it is not stored or cannot be shown. */
  async employeePictureUpdate(path: string): Promise<boolean> {
    const { AuthStore } = this.store;
    const picture = path.split('/').map(encodeURIComponent).join('/');
    const answer = await this.call(
      'put',
      `${ServiceEnum.employeePictureUpdate}/${AuthStore.empMasterId}?profile_image=${picture}`,
    );
    if (!isSuccess(answer)) return false;
    await AuthStore.getUserImage(path);
    return !!AuthStore.profileImage;
  }

  /** Hands a request to one more reviewer, and returns to the list it came from. */
  async addReviewer(
    body: object,
    navigation: Pick<AppNavigation, 'goBack'>,
    workflow: string,
  ): Promise<void> {
    const { GlobalStore } = this.store;
    const answer = await this.call('post', ServiceEnum.addReviewer, body);
    if (!GlobalStore.isDone(answer, workflow)) return;
    navigation.goBack();
    showToast(doneText(answer), 'success');
  }
}
