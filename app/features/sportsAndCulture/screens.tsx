import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { cell, dateCell, documentCell, statusCell } from '../../workflow/requests/cells';
import {
  anyDay,
  choice,
  infoBlock,
  initiatorRemarks,
  locked,
  optional,
  supportiveDocument,
  text,
} from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { SportsAndCultureActivityDetails } from './SportsAndCultureActivityDetails';

const { Common, SportsAndCultureActivity } = strings;

const fields = (entry: SportsAndCultureActivityDetails, mode: FormMode): FieldList => [
  infoBlock(
    ['Requested Date', Images.Leave, dateFormat(entry.presentDay)],
    ['Employee Number', Images.user, entry.empId],
    ['Employee Name', Images.user, entry.empName],
    ['Designation', Images.designation, entry.designation],
    ['Category', Images.designation, entry.categoryTitle],
    ['Division', Images.division, entry.divisionName],
  ),
  choice('events', 'Name of the Event *'),
  locked(optional(anyDay('eventStartDate', 'Event Start Date'))),
  locked(optional(anyDay('eventEndDate', 'Event End Date'))),
  text('eligibilityCriteria', 'Eligibility Criteria *', 'Eligibility Criteria'),
  locked(text('eventVenue', 'Event Venue *', 'Event Venue')),
  initiatorRemarks,
  ...supportiveDocument(entry, mode, 'Supportive Document *'),
];

export const [
  SportsAndCultureActivityScreen,
  SportsAndCultureActivityMssScreen,
  SportsAndCultureActivityFormScreen,
] = requestScreens({
  workflow: 'sportsAndCultureActivity',
  process: ProcessId.sportsAndCultureActivity,
  title: SportsAndCultureActivity.title,
  routes: { own: 'sportsAndCultureActivity', form: 'sportsAndCultureActivityForm' },
  own: ({ SportsAndCultureActivityStore }) => SportsAndCultureActivityStore.sportsAndCultureActivity,
  waiting: ({ SportsAndCultureActivityStore }) => SportsAndCultureActivityStore.sportsAndCultureActivityMss,
  card: {
    waiting: [
      cell(Common.Designation, 'designation_name'),
      cell(Common.Category, 'category_name'),
      cell(Common.Division, 'division_name'),
      cell(SportsAndCultureActivity.eventName, 'event_name'),
      dateCell(SportsAndCultureActivity.eventStartDate, 'event_start_date'),
      dateCell(SportsAndCultureActivity.eventEndDate, 'event_end_date'),
      cell(SportsAndCultureActivity.eligibilityCriteria, 'eligibility_criteria'),
      cell(SportsAndCultureActivity.eventVenue, 'event_venue'),
      cell(Common.initiatorRemarks, 'remarks', '100%'),
      statusCell,
      documentCell('Document', 'document_path', 'document_name'),
    ],
  },
  approval: { documents: true },
  form: {
    Model: SportsAndCultureActivityDetails,
    fields,
    idIn: ['view'],
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
