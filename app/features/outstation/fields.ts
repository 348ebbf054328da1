import { Images } from '../../assets/Images';
import { date, infoBlock } from '../../workflow/requests/formFields';
import type { RequestModel } from '../../workflow/requests/RequestModel';

export const employeeBlock = infoBlock(
  ['Employee Number', Images.user],
  ['Employee name', Images.user],
  ['Designation', Images.designation],
  ['Division', Images.division],
);

/** The values of the employee's block. */
export const employeeInfo = ({ empId, empName, designation, divisionName }: RequestModel) => [
  empId,
  empName,
  designation,
  divisionName,
];

export const anyDay = (id: string, name: string) => date(id, name, '2000-01-01', '2050-01-01');
