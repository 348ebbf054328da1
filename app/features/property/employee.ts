import type { AuthStore } from '../../core/AuthStore';
import { today } from '../../core/dates';
import type { Property } from './questions';

/*
 * Both are read from the session when they are needed: pay scale and father's name may come after a form has
 * opened.
 */

/** The keys by which all four bodies name the employee. */
export const employeeKeys = (employee: AuthStore, { type }: Property) => ({
  employee_master_id: employee.empMasterId,
  office_type_id: employee.officeTypeId,
  office_type_name: employee.officeTypeName,
  office_id: employee.office_id,
  office_name: employee.office,
  category_id: employee.category_id,
  category_name: employee.category_title,
  division_id: employee.division_id,
  division_name: employee.division,
  designation_id: employee.designation_id,
  request_date: today(),
  movable_request_type_id: type,
  employee_name: employee.empName,
  designation_name: employee.designationName,
  pay_scale: employee.payOfScale,
  present_pay: employee.basic_salary,
});

/** A declaration in the employee's name. The father's is left out while it is not known. */
export const declarationOf = ({ empName, fatherName = '' }: AuthStore, text: string) =>
  text.replace(/<EMP_NAME>|<SDWO>/g, (gap) => (gap === '<SDWO>' ? fatherName : empName));
