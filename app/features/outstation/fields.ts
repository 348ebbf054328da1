import { Images } from '../../assets/Images';
import { infoBlock } from '../../workflow/requests/formFields';
import type { RequestModel } from '../../workflow/requests/RequestModel';

export const employeeBlock = ({ empId, empName, designation, divisionName }: RequestModel) =>
  infoBlock(
    ['Employee Number', Images.user, empId],
    ['Employee name', Images.user, empName],
    ['Designation', Images.designation, designation],
    ['Division', Images.division, divisionName],
  );
