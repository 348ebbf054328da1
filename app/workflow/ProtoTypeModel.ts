/*
 * Copies the signed-in employee's fields out of AuthStore when a model is constructed, and reads
 * the remaining ones from the store at each access. The copies keep their values when the store
 * changes later, so AuthStore must be filled before a model is made; the getters follow the store.
 * A subclass may use both in its field initialisers, as ProfileModel does, because this
 * constructor has finished by then.
 */
import { today } from '../core/dates';
import type { RootStore } from '../RootStore';

/** What every request knows of the employee who makes it: a snapshot of the signed-in employee's record. */
export class ProtoTypeModel {
  /**
   * Kept for the getters below, and for subclasses that need more of the store.
   */
  readonly store: RootStore;
  /**
   * Fields without a written type take it from their assignment in the constructor, so each needs
   * one there.
   */
  officeTypeId;
  officeTypeName;
  designation;
  empName;
  /**
   * Worked out once per model: one that stays open past midnight keeps its first day.
   */
  presentDay = today();
  officeId;
  office;
  basicSalery;
  designationId;
  divisionId;
  categoryId;
  categoryTitle;
  divisionName;
  empMasterId;
  presentPay;
  empId;
  emailId;
  sectionId;
  sectionName;
  cpfNumber;
  dateOfJoining;
  dob;
  retirement_date;
  present_address1;
  present_address2;
  present_address3;
  permanent_address1;
  permanent_address2;
  permanent_address3;

  constructor(store: RootStore) {
    const employee = store.AuthStore;
    this.store = store;
    this.officeTypeId = employee.officeTypeId;
    this.officeTypeName = employee.officeTypeName;
    this.designation = employee.designationName;
    this.empName = employee.empName;
    this.officeId = employee.office_id;
    this.office = employee.office;
    this.basicSalery = employee.basic_salary;
    this.designationId = employee.designation_id;
    this.divisionId = employee.division_id;
    this.categoryId = employee.category_id;
    this.categoryTitle = employee.category_title;
    this.divisionName = employee.division;
    this.empMasterId = employee.empMasterId;
    // Read from `basicSalary`, whereas basicSalery comes from `basic_salary`: two separate fields
    // of the store.
    this.presentPay = employee.basicSalary;
    this.empId = employee.empId;
    this.emailId = employee.emailId;
    this.sectionId = employee.sectionId;
    this.sectionName = employee.sectionName;
    this.cpfNumber = employee.cpfNumber;
    this.dateOfJoining = employee.dateOfJoining;
    this.dob = employee.dob;
    this.retirement_date = employee.retirement_date;
    this.present_address1 = employee.presentAddress1;
    this.present_address2 = employee.presentAddress2;
    this.present_address3 = employee.presentAddress3;
    this.permanent_address1 = employee.permanentAddress1;
    this.permanent_address2 = employee.permanentAddress2;
    this.permanent_address3 = employee.permanentAddress3;
  }

  /* What further services tell of the employee comes later than the rest, and is read when it is needed. */

  get fatherName() {
    return this.store.AuthStore.fatherName;
  }
  get scaleOfPay() {
    return this.store.AuthStore.payOfScale;
  }
  get gradeName() {
    return this.store.AuthStore.gradeName;
  }
  get joiningModeName() {
    return this.store.AuthStore.joiningModeName;
  }
  /**
   * ProfileModel reads this once, as the starting value of phone_number; later changes in the
   * store do not reach that field.
   */
  get mobileNo() {
    return this.store.AuthStore.mobileNo;
  }
  get personalEmailId() {
    return this.store.AuthStore.personalEmailId;
  }
  get bankAccountNumber() {
    return this.store.AuthStore.bankAccountNumber;
  }
  get maritalStatus() {
    return this.store.AuthStore.maritalStatus;
  }
}
