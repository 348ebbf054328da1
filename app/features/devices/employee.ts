import { Images } from '../../assets/Images';
import { dashDate } from '../../core/dates';
import { strings } from '../../core/strings';
import { type CellOf, cell, dateCell } from '../../workflow/requests/cells';
import { infoBlock } from '../../workflow/requests/formFields';
import type { RequestModel } from '../../workflow/requests/RequestModel';

const { Common } = strings;

const CAPTIONS = {
  name: 'Employee name',
  birth: 'Date of Birth',
  joining: 'Date of Joining QEB',
  retirement: 'Date of Retirement',
};

/** The employee as all claims for devices show him. Some write the captions otherwise. */
export function employeeBlock(claim: RequestModel, captions: Partial<typeof CAPTIONS> = {}) {
  const { name, birth, joining, retirement } = { ...CAPTIONS, ...captions };
  return infoBlock(
    ['Employee Number', Images.user, claim.empId],
    [name, Images.user, claim.empName],
    ['Designation', Images.designation, claim.designation],
    ['Division', Images.division, claim.divisionName],
    ['Section', Images.division, claim.sectionName],
    [birth, Images.Leave, dashDate(claim.dob)],
    [joining, Images.Leave, dashDate(claim.dateOfJoining)],
    [retirement, Images.Leave, dashDate(claim.retirement_date)],
  );
}

/** The same on the manager's card. The key of the designation differs. */
export const employeeCells = (designation = 'designation_type_name'): CellOf[] => [
  cell(Common.Designation, designation),
  cell(Common.Division, 'division_name'),
  cell(Common.section, 'section_name'),
  dateCell(Common.dob, 'dob'),
  dateCell(Common.dateOfJoiningQEB, 'doj'),
  dateCell(Common.dateOfRetirement, 'retirement_date'),
];

/** The keys by which the bodies of these claims name the employee. Each service wants its own form of a date. */
export const employeeKeys = (claim: RequestModel, writeDate: (date: unknown) => string) => ({
  employee_id: claim.empId,
  employee_name: claim.empName,
  designation_id: claim.designationId,
  division_id: claim.divisionId,
  section_id: claim.sectionId,
  dob: writeDate(claim.dob),
  doj: writeDate(claim.dateOfJoining),
  retirement_date: writeDate(claim.retirement_date),
});
