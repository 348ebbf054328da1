import { today } from '../core/dates';
import { observeFields } from '../core/observeFields';
import type { RootStore } from '../core/RootStore';

/** What every request knows of the employee who makes it: a snapshot of the signed-in employee's record. */
export class ProtoTypeModel {
  readonly store: RootStore;
  officeTypeId;
  officeTypeName;
  designation;
  empName;
  fatherName;
  presentDay = today();
  scaleOfPay;
  officeId;
  office;
  basicSalery;
  designationId;
  divisionId;
  categoryId;
  categoryTitle;
  divisionName;
  empMasterId;
  gradeName;
  presentPay;
  empId;
  emailId;
  joiningModeName;
  mobileNo;
  personalEmailId;
  sectionId;
  sectionName;
  cpfNumber;
  dateOfJoining;
  bankAccountNumber;
  dob;
  retirement_date;
  present_address1;
  present_address2;
  present_address3;
  permanent_address1;
  permanent_address2;
  permanent_address3;
  maritalStatus;

  constructor(store: RootStore) {
    const employee = store.AuthStore;
    this.store = store;
    this.officeTypeId = employee.officeTypeId;
    this.officeTypeName = employee.officeTypeName;
    this.designation = employee.designationName;
    this.empName = employee.empName;
    this.fatherName = employee.fatherName;
    this.scaleOfPay = employee.payOfScale;
    this.officeId = employee.office_id;
    this.office = employee.office;
    this.basicSalery = employee.basic_salary;
    this.designationId = employee.designation_id;
    this.divisionId = employee.division_id;
    this.categoryId = employee.category_id;
    this.categoryTitle = employee.category_title;
    this.divisionName = employee.division;
    this.empMasterId = employee.empMasterId;
    this.gradeName = employee.gradeName;
    this.presentPay = employee.basicSalary;
    this.empId = employee.empId;
    this.emailId = employee.emailId;
    this.joiningModeName = employee.joiningModeName;
    this.mobileNo = employee.mobileNo;
    this.personalEmailId = employee.personalEmailId;
    this.sectionId = employee.sectionId;
    this.sectionName = employee.sectionName;
    this.cpfNumber = employee.cpfNumber;
    this.dateOfJoining = employee.dateOfJoining;
    this.bankAccountNumber = employee.bankAccountNumber;
    this.dob = employee.dob;
    this.retirement_date = employee.retirement_date;
    this.present_address1 = employee.presentAddress1;
    this.present_address2 = employee.presentAddress2;
    this.present_address3 = employee.presentAddress3;
    this.permanent_address1 = employee.permanentAddress1;
    this.permanent_address2 = employee.permanentAddress2;
    this.permanent_address3 = employee.permanentAddress3;
    this.maritalStatus = employee.maritalStatus;
    observeFields(this);
    // what comes after the rest of the record may still be on its way
    void employee.arriving?.then(() => {
      this.fatherName ??= employee.fatherName;
      this.scaleOfPay ??= employee.payOfScale;
      this.gradeName ??= employee.gradeName;
      this.joiningModeName ??= employee.joiningModeName;
      this.mobileNo ??= employee.mobileNo;
      this.personalEmailId ??= employee.personalEmailId;
      this.bankAccountNumber ??= employee.bankAccountNumber;
      this.maritalStatus ??= employee.maritalStatus;
    });
  }
}
