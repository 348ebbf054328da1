import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { toOption } from '../../workflow/options';
import { choice, dayFrom2000, document, numeric, text } from '../../workflow/requests/formFields';

/** The fields of one journey. A stored one has the same keys, but for the way of travelling. */
export const journeyFields = [
  dayFrom2000('travel_date', 'Date Of Travel *'),
  {
    ...choice('mode_of_travel', 'Mode Of Travel *', 'Mode Of Travel*'),
    data: [toOption('All', '1'), toOption('Two Wheeler/Auto Rickshaw', '2'), toOption('Four Wheeler', '3')],
  },
  { ...text('travel_from', 'Travel From *', 'Travel From'), maxLength: 500 },
  { ...text('travel_to', 'Travel To *', 'Travel To'), maxLength: 500 },
  { ...numeric('distance', 'Distance (Km) *', 'Distance (Km)'), maxLength: 3 },
  { ...numeric('amount', 'Amount  *', 'Amount '), maxLength: 5 },
  { ...document('attachement', 'Document Proof'), processingId: ProcessId.localTravelAllowanceRequest },
] satisfies FieldList;
