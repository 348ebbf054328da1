import { runInAction } from 'mobx';
import { NetworkOps } from '../services/NetworkOps';
import { ServiceEnum } from '../services/ServiceEnum';
import { isSuccess } from './answers';
import { BaseStore } from './BaseStore';
import { toDay } from './dates';
import { observeFields } from './observeFields';
import type { RootStore } from './RootStore';
import { addPrefix, Storage } from './Storage';

/** Ids come as numbers or as texts, as each service likes. */
export type Id = string | number;

type Answer = Record<string, unknown>;

/** The employee's profile as the profile service sends it. */
export interface ProfileData {
  personal_info?: {
    dateOfJoining?: string;
    dob?: string;
    birth_city?: string;
    pan_no?: string;
    passport_number?: string;
  };
  work_info?: { date_of_joining?: string };
  qualification?: { id: Id; qualification_type?: string; university_name?: string; gpa?: Id }[];
  bank?: { bank_name?: string; account_number?: string } | null;
  dependent?: {
    family_mem_name?: string;
    is_dependent?: Id;
    date_of_birth?: string;
    relationship_name?: string;
  }[];
}

/** The signed-in employee's master record: which field comes from which field of the answer. */
const USER_DETAILS = {
  empName: 'employee_name',
  empId: 'employee_id',
  designationName: 'designation_name',
  emailId: 'email_id',
  office: 'office_name',
  division: 'division_name',
  empMasterId: 'employee_master_id',
  designation_id: 'designation_id',
  division_id: 'division_id',
  office_id: 'office_id',
  category_id: 'category_id',
  basic_salary: 'basic',
  category_title: 'category_title',
  officeTypeId: 'office_type_id',
  officeTypeName: 'office_type_name',
  basicSalary: 'basic',
  cpfNumber: 'cpf_number',
  presCityName: 'pres_city_name',
  presDistName: 'pres_district_name',
  preStateName: 'pres_state_name',
  prePinCode: 'present_pin_id',
  regionId: 'region_id',
  regionName: 'region_name',
  zoneId: 'zone_id',
  dob: 'dob',
  retirement_date: 'retirement_date',
  sectionId: 'section_id',
  sectionName: 'section_name',
  dateOfJoining: 'date_of_joining',
  presentAddress1: 'present_addr_line1',
  presentAddress2: 'present_addr_line2',
  presentAddress3: 'present_addr_line3',
  permanentAddress1: 'perm_addr_line1',
  permanentAddress2: 'perm_addr_line2',
  permanentAddress3: 'perm_addr_line3',
  permStateId: 'perm_state_id',
  cadre_id: 'cadre_id',
};

const EMPLOYEE_MASTER = {
  fatherName: 'father_name',
  joiningModeName: 'joining_mode_name',
  mobileNo: 'mobile_no',
  personalEmailId: 'employee_email_id',
  maritalStatus: 'marital_title',
};

const HOUSE_DETAILS = {
  payGradeId: 'pay_grade_id',
  cityClassId: 'city_class_id',
  gradeName: 'grade_name',
  leaseAmount: 'lease_amount',
  cityClassName: 'city_class_name',
};

/** Who is signed in: the record that forms and requests take their particulars from. */
export abstract class EmployeeRecord extends BaseStore {
  empName = '';
  empId = '';
  employeeStatusId = 0;
  designationName = '';
  emailId = '';
  office = '';
  division = '';
  empMasterId: Id = '';
  designation_id: Id = '';
  division_id: Id = '';
  office_id: Id = '';
  category_id: Id = '';
  basic_salary: Id = '';
  category_title = '';
  officeTypeId: Id | undefined = undefined;
  officeTypeName: string | undefined = undefined;
  basicSalary: Id | undefined = undefined;
  cpfNumber: Id | undefined = undefined;
  presCityName: string | undefined = undefined;
  presDistName: string | undefined = undefined;
  preStateName: string | undefined = undefined;
  prePinCode: Id | undefined = undefined;
  regionId: Id | undefined = undefined;
  regionName: string | undefined = undefined;
  zoneId: Id | undefined = undefined;
  dob: string | undefined = undefined;
  retirement_date: string | undefined = undefined;
  sectionId: Id | undefined = undefined;
  sectionName: string | undefined = undefined;
  dateOfJoining: string | undefined = undefined;
  presentAddress1: string | undefined = undefined;
  presentAddress2: string | undefined = undefined;
  presentAddress3: string | undefined = undefined;
  permanentAddress1: string | undefined = undefined;
  permanentAddress2: string | undefined = undefined;
  permanentAddress3: string | undefined = undefined;
  permStateId: Id | undefined = undefined;
  cadre_id: Id | undefined = undefined;

  fatherName: string | undefined = undefined;
  joiningModeName: string | undefined = undefined;
  mobileNo: string | undefined = undefined;
  personalEmailId: string | undefined = undefined;
  maritalStatus: string | undefined = undefined;

  payGradeId: Id | undefined = undefined;
  cityClassId: Id | undefined = undefined;
  gradeName: string | undefined = undefined;
  leaseAmount: Id | undefined = undefined;
  cityClassName: string | undefined = undefined;
  /** The pay scale as text, lowest to highest. */
  payOfScale: string | undefined = undefined;

  profileData: ProfileData | undefined = undefined;
  bankAccountNumber: string | undefined = undefined;
  /** The photo as base64 text. */
  profileImage = '';

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }

  /** An employee who has left or retired sees hardly anything and never the manager's side. */
  get isOutOfService(): boolean {
    const hasLeft = this.employeeStatusId >= 10 && this.employeeStatusId <= 21;
    return hasLeft || Date.parse(toDay(this.retirement_date)) < Date.now();
  }

  protected copyUserDetails(details: Answer): void {
    this.copy(details, USER_DETAILS);
    this.employeeStatusId = Number.parseInt(String(details.employee_status_id), 10);
  }

  async employeeDetailApi(employeeMasterId: Id): Promise<Answer | undefined> {
    const path = `${ServiceEnum.EmployeeList}?employeeId=${Number(employeeMasterId)}`;
    const answer = await this.call<Answer>('get', path);
    if (answer.data) this.copy(answer.data, EMPLOYEE_MASTER);
    return isSuccess(answer) ? answer.data : undefined;
  }

  async getHouseEmpDetail(): Promise<{ data?: Answer[] } | undefined> {
    const answer = await this.call<{ data?: Answer[] }>('get', ServiceEnum.HouseEmpDetails);
    if (!isSuccess(answer)) return undefined;
    const row = answer.data?.data?.[0];
    this.copy(row ?? {}, HOUSE_DETAILS);
    this.payOfScale = row && `${row.basic_start} - ${row.basic_end}`;
    return answer.data;
  }

  async getProfileData(): Promise<void> {
    const answer = await this.call<ProfileData>('get', `${ServiceEnum.GetMyProfile}?id=${this.empMasterId}`);
    const profile = answer.data;
    if (!isSuccess(answer) || !profile) return;
    if (profile.personal_info) profile.personal_info.dateOfJoining = profile.work_info?.date_of_joining;
    this.profileData = profile;
    this.bankAccountNumber = profile.bank?.account_number ?? '';
  }

  /** Loads the photo that lies at a path of the document service. */
  async getUserImage(path: string): Promise<void> {
    const { session } = this.store.AuthStore;
    const { data } = await this.run(() => NetworkOps.streamImage(ServiceEnum.GetDocument, { path }));
    if (session !== this.store.AuthStore.session) return;
    // Without a transfer there is no text at all, and the photo kept from earlier stays.
    const photo = typeof data === 'string' ? data : undefined;
    this.profileImage = photo ?? '';
    await Storage.set(addPrefix('image'), photo);
  }

  private copy(answer: Answer, fields: Record<string, string>): void {
    const values = Object.entries(fields).map(([field, key]) => [field, answer[key] ?? undefined]);
    runInAction(() => Object.assign(this, Object.fromEntries(values)));
  }
}
