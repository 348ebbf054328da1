import { Images } from '../../assets/Images';
import { dashDate } from '../../core/dates';
import { infoBlock } from '../../workflow/requests/formFields';
import type { RequestModel } from '../../workflow/requests/RequestModel';

/** The employee as all claims for devices show him. */
export const employeeBlock = (claim: RequestModel) =>
  infoBlock(
    ['Employee Number', Images.user, claim.empId],
    ['Employee name', Images.user, claim.empName],
    ['Designation', Images.designation, claim.designation],
    ['Division', Images.division, claim.divisionName],
    ['Section', Images.division, claim.sectionName],
    ['Date of Birth', Images.Leave, dashDate(claim.dob)],
    ['Date of Joining QEB', Images.Leave, dashDate(claim.dateOfJoining)],
    ['Date of Retirement', Images.Leave, dashDate(claim.retirement_date)],
  );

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
