import type { FieldDescriptor, PickerOption } from '../../../components/common/forms/fields';
import { text } from '../../../workflow/requests/formFields';
import { country, rowDay, yesNo } from '../fields';

export const visaFields = (countries: PickerOption[]): FieldDescriptor[] => [
  text('visa_no', 'Visa Number *', 'Visa Number *'),
  country('from_country_id', 'From Country *', countries),
  country('to_country_id', 'To Country *', countries),
  rowDay('visa_issue_date', 'Visa Issued Date *'),
  rowDay('visa_expire_date', 'Visa Expiry Date *'),
  rowDay('leave_permission_from', 'From Date *'),
  rowDay('leave_permission_to', 'To Date *'),
  yesNo('visa_on_arrival', 'On Arrival *'),
];
