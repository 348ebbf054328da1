import { runInAction } from 'mobx';
import { NetworkOps } from '../services/NetworkOps';
import { ServiceEnum } from '../services/ServiceEnum';
import { asList, asRecord, isAnswered, isSuccess, type Listed } from './answers';
import { BaseStore } from './BaseStore';
import { toDay, today } from './dates';
import { addPrefix, Storage } from './Storage';

/** Ids come as numbers or as texts, as each service likes. */
export type Id = string | number;

type Answer = Record<string, unknown>;

/** What the employee's details leave out, each told by a service of its own: the master record, housing and pay, the profile. */
export type Particular = 'master' | 'housing' | 'profile';

interface PersonalInfo {
  dateOfJoining?: string;
  dob?: string;
  birth_city?: string;
  pan_no?: string;
  passport_number?: string;
}

interface Qualification {
  id: Id;
  qualification_type?: string;
  university_name?: string;
  gpa?: Id;
}

interface Dependent {
  family_mem_name?: string;
  is_dependent?: Id;
  date_of_birth?: string;
  relationship_name?: string;
}

interface Bank {
  bank_name?: string;
  account_number?: Id;
}

/** The employee's profile as the profile service sends it. */
interface StoredProfile {
  personal_info?: PersonalInfo | null;
  work_info?: { date_of_joining?: string } | null;
  qualification?: Listed<Qualification>;
  bank?: Bank | null;
  dependent?: Listed<Dependent>;
}

/** The employee's profile. What is not known of it is empty. */
export interface ProfileData {
  personal_info?: PersonalInfo;
  qualification?: Qualification[];
  bank?: Bank;
  dependent?: Dependent[];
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

  /** The employee's details are there: requests can be built from them. */
  isKnown = false;
  profileData: ProfileData | undefined = undefined;
  bankAccountNumber: string | undefined = undefined;
  /** The photo as base64 text. */
  profileImage = '';
  /** The particulars that are there or on their way. */
  private particulars: Partial<Record<Particular, Promise<boolean>>> = {};

  /** An employee who has left or retired sees hardly anything and never the manager's side. */
  get isOutOfService(): boolean {
    const hasLeft = this.employeeStatusId >= 10 && this.employeeStatusId <= 21;
    const lastDay = toDay(this.retirement_date);
    return hasLeft || (!!lastDay && lastDay < today());
  }

  protected copyUserDetails(details: Answer): void {
    this.copy(details, USER_DETAILS);
    const status = Number.parseInt(String(details.employee_status_id), 10);
    if (status) this.employeeStatusId = status;
    this.isKnown = !!this.empMasterId;
  }

  /**
   * Loads what the details leave out. Each particular comes once; one that failed is asked for again. A refusal is an
   * answer too, for not everybody has a house or a profile. False when one of them cannot be had.
   */
  async getParticulars(names: readonly Particular[] = ['master', 'housing', 'profile']): Promise<boolean> {
    const load = {
      master: () => this.employeeDetailApi(this.empMasterId),
      housing: () => this.getHouseEmpDetail(),
      profile: () => this.getProfileData(),
    };
    const { particulars } = this;
    const loading = names.map((name) => {
      particulars[name] ??= load[name]().then((isDone) => {
        if (!isDone) delete particulars[name];
        return isDone;
      });
      return particulars[name];
    });
    return (await Promise.all(loading)).every(Boolean);
  }

  private async employeeDetailApi(employeeMasterId: Id): Promise<boolean> {
    const path = `${ServiceEnum.EmployeeList}?employeeId=${Number(employeeMasterId)}`;
    const answer = await this.callQuietly<Answer>('get', path);
    if (isSuccess(answer)) this.copy(asRecord(answer.data) ?? {}, EMPLOYEE_MASTER);
    return isAnswered(answer);
  }

  private async getHouseEmpDetail(): Promise<boolean> {
    const answer = await this.callQuietly<{ data?: Listed<Answer> }>('get', ServiceEnum.HouseEmpDetails);
    if (!isSuccess(answer)) return isAnswered(answer);
    const [row = {}] = asList(asRecord(answer.data)?.data);
    this.copy(row, HOUSE_DETAILS);
    const scale = [row.basic_start, row.basic_end].filter((end) => end != null);
    if (scale.length) this.payOfScale = scale.join(' - ');
    return true;
  }

  private async getProfileData(): Promise<boolean> {
    const path = `${ServiceEnum.GetMyProfile}?id=${this.empMasterId}`;
    const answer = await this.callQuietly<StoredProfile>('get', path);
    if (!isAnswered(answer)) return false;
    const profile = isSuccess(answer) ? asRecord(answer.data) : undefined;
    const { personal_info, work_info, qualification, bank, dependent } = profile ?? {};
    this.profileData = {
      personal_info: { ...asRecord(personal_info), dateOfJoining: asRecord(work_info)?.date_of_joining },
      qualification: asList(qualification),
      bank: asRecord(bank),
      dependent: asList(dependent),
    };
    this.bankAccountNumber = String(this.profileData.bank?.account_number ?? '');
    return true;
  }

  /** Loads the photo that lies at a path of the document service. */
  async getUserImage(path: string): Promise<void> {
    const { session } = this.store.AuthStore;
    const { data } = await NetworkOps.streamImage(ServiceEnum.GetDocument, { path });
    if (session !== this.store.AuthStore.session) return;
    // Without a transfer there is no text at all, and the photo kept from earlier stays.
    const photo = typeof data === 'string' ? data : undefined;
    this.profileImage = photo ?? '';
    await Storage.set(addPrefix('image'), photo);
  }

  /** What is known stays where the answer lacks it. */
  private copy(answer: Answer, fields: Record<string, string>): void {
    const values = Object.entries(fields).map(([field, key]) => [field, answer[key]]);
    const known = values.filter(([, value]) => value != null);
    runInAction(() => Object.assign(this, Object.fromEntries(known)));
  }
}
