import type { FieldDescriptor, PickerOption } from '../../../components/common/forms/fields';
import { longText } from '../../../workflow/requests/formFields';
import { country, rowDay, yesNo } from '../fields';

export const journeyFields = (countries: PickerOption[]): FieldDescriptor[] => [
  country('from_country_id', 'From Country *', countries),
  country('to_country_id', 'To Country *', countries),
  rowDay('propose_from_date', 'Propose From Date *'),
  rowDay('propose_to_date', 'Propose To Date *'),
  { ...longText('reason', 'Reason *', 'Reason'), name: 'Reason' },
  yesNo('visa_on_arrival', 'On Arrival *'),
];
