import { failure, isSuccess, type StoreResult } from '../core/answers';
import type { Id } from '../core/EmployeeRecord';
import { strings } from '../core/strings';
import { ServiceEnum } from '../services/ServiceEnum';
import type { EmployeeRow } from './Corehr';
import { ProtoTypeModel } from './ProtoTypeModel';

interface Officer extends EmployeeRow {
  isSelected?: boolean;
}

/** What a new employee completes at the first sign-in. The fields of the form read and write it. */
export class ProfileModel extends ProtoTypeModel {
  employee_master_id = this.empMasterId;
  employee_id = this.empId;
  phone_number = this.mobileNo;
  email_id_per = this.emailId;
  /** Who may be the reporting officer. The choice is the mark in the row. */
  reporting_manager_id: Officer[] = [];

  get officer(): Officer | undefined {
    return this.reporting_manager_id.find(({ isSelected }) => isSelected);
  }

  /** Whether the organisation has placed the employee already. Nobody else can fill these gaps. */
  get isPlaced(): boolean {
    return isComplete(this.placement);
  }

  /** Loads the officers of one office or of all. False when they cannot be had: the list stays as it was. */
  async employeeManagerAPI(where: { office_id?: Id } = {}): Promise<boolean> {
    const officers = await this.store.Corehr.employeeManagerAPI(where);
    if (officers) this.updateManager(officers);
    return !!officers;
  }

  updateManager(officers: Officer[]): void {
    this.reporting_manager_id = officers;
  }

  async update(): Promise<StoreResult> {
    const body = {
      ...this.placement,
      reporting_manager_id: this.officer?.id ?? null,
      phone_number: this.phone_number,
      email_id_per: this.email_id_per,
    };
    if (!isComplete(body)) return { status: false, message: strings.CommonMessages.FillMandatoryFields };
    const path = `${ServiceEnum.profileUpdate}/${this.employee_master_id}`;
    const answer = await this.store.Corehr.call('put', path, body);
    return isSuccess(answer) ? { status: true } : failure(answer);
  }

  private get placement() {
    return {
      employee_master_id: this.employee_master_id,
      employee_id: this.employee_id,
      division_val: this.divisionId,
      division_name: this.divisionName,
      section_val: this.sectionId,
      section_name: this.sectionName,
      cadre_id: this.store.AuthStore.cadre_id,
    };
  }
}

const isComplete = (values: object) => Object.values(values).every(Boolean);
