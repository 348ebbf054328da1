import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { digits, text } from '../../../workflow/requests/formFields';

/** The form of the first-login profile update: the reporting officer, and how to reach the employee. */
export const ProfileUpdateData: FieldDescriptor[] = [
  {
    id: 'reporting_manager_id',
    type: 'reportingOfficer',
    title: 'Reporting Officer',
    placeHolder: 'Find Officer',
    require: true,
  },
  text('email_id_per', 'Employee Official Email ID', 'Enter details'),
  digits('phone_number', 'Mobile No ', 'Enter details'),
];
