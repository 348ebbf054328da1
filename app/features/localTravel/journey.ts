import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { toOption } from '../../workflow/options';
import { choice, date, numeric, text } from '../../workflow/requests/formFields';

/** The fields of one journey. A stored one has the same keys, but for the way of travelling. */
export const journeyFields = [
  date('travel_date', 'Date Of Travel *', '2000-01-01', '2050-01-01'),
  {
    ...choice('mode_of_travel', 'Mode Of Travel *', 'Mode Of Travel*'),
    data: [toOption('All', '1'), toOption('Two Wheeler/Auto Rickshaw', '2'), toOption('Four Wheeler', '3')],
  },
  { ...text('travel_from', 'Travel From *', 'Travel From'), maxLength: 500 },
  { ...text('travel_to', 'Travel To *', 'Travel To'), maxLength: 500 },
  { ...numeric('distance', 'Distance (Km) *', 'Distance (Km)'), maxLength: 3 },
  { ...numeric('amount', 'Amount  *', 'Amount '), maxLength: 5 },
  {
    id: 'attachement',
    type: 'attachment',
    headerName: 'Document Proof',
    ErrorNotRequired: true,
    processingId: ProcessId.localTravelAllowanceRequest,
  },
] satisfies FieldList;
