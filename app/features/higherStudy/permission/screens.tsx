import type { FieldDescriptor, FieldList } from '../../../components/common/forms/fields';
import { isYes } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import {
  cell,
  dateCell,
  documentCell,
  lastingDocumentCell,
  statusCell,
  tableCell,
} from '../../../workflow/requests/cells';
import { choice, date, known, locked, longText, text } from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { HigherStudyPermission } from './HigherStudyPermission';

const { Common, HigherStudy, HigherStudyEr } = strings;

/** A name that the list above lacks. */
const otherName = (id: string, name: string, isNeeded: boolean): FieldDescriptor => ({
  ...text(id, name, name),
  isNotrequire: !isNeeded,
});

const fields = (request: HigherStudyPermission): FieldList => [
  date('request_date', 'Requested Date', '1950-01-01'),
  known('empId', 'Employee Number'),
  known('empName', 'Employee Name'),
  known('designation', 'Designation'),
  known('categoryTitle', 'Category'),
  known('divisionName', 'Division'),
  known('office', 'Office'),
  known('personalEmailId', 'Email id'),
  {
    ...choice('course_id', 'Name of The Course *'),
    search: true,
    searchText: 'Search Name of The Course',
  },
  request.hasCourseName && otherName('other_text', 'Enter Course Name', request.isOtherCourse),
  {
    ...choice('university_id', 'Name of The University/Institution *'),
    search: true,
    searchText: 'Search University/Institution *',
  },
  request.hasUniversityName &&
    otherName('other_university_name', 'Enter University Name', request.isOtherUniversity),
  {
    id: 'fromToDate',
    type: 'from_to_date',
    fromKey: 'from_date',
    toKey: 'to_date',
    fromName: true,
    toName: true,
  },
  locked(text('duration', 'Duration of The Course ', 'Auto Calculated')),
  { id: 'multiRadio', type: 'MultiRadio', data: [] },
  choice('is_higher_studies_incentive', 'Is Higher Studies Incentives *'),
  {
    id: 'detailsArra',
    type: 'addViewFooter',
    title: 'Previously sanctioned for any course',
    data: request.detailsArra,
    editable: true,
  },
  longText('remarks', 'Initiator Remarks *', 'Initiator Remarks *', 500),
  { id: 'attachment', type: 'attachment', ErrorNotRequired: true },
];

export const [HigherStudyRequestScreen, HigherStudyRequestMssScreen, HigherStudyRequestFormScreen] =
  requestScreens({
    workflow: 'higherStudyEr',
    process: ProcessId.higherStudyEr,
    title: HigherStudyEr.title,
    routes: { own: 'higherStudyRequest', form: 'higherStudyErForm' },
    own: ({ HigherStudyStore }) => HigherStudyStore.higherStudyEr,
    waiting: ({ HigherStudyStore }) => HigherStudyStore.higherStudyErMss,
    card: {
      own: [documentCell('Attachment', 'document_path', 'document_name')],
      waiting: [
        cell(Common.Office, 'office_name'),
        cell(Common.Category, 'category_name'),
        cell(Common.Designation, 'designation'),
        cell(Common.Division, 'division'),
        cell(Common.emailId, 'email_id'),
        dateCell(Common.dob, 'dob'),
        cell(Common.cadre, 'cadre_title'),
        cell(HigherStudy.nameOfCourse, 'course_type'),
        cell(HigherStudy.isIncentive, ({ details }) =>
          isYes(details?.is_higher_studies_incentive) ? 'Yes' : 'No',
        ),
        cell(HigherStudy.universityName, 'university_name'),
        dateCell(Common.fromDate, 'from_date'),
        dateCell(Common.toDate, 'to_date'),
        cell(HigherStudy.type, ({ details }) =>
          isYes(details?.is_regular) ? 'Regular (including Evening/Weekend courses)' : 'Distance',
        ),
        cell(HigherStudy.courseDuration, 'duration'),
        cell(Common.initiatorRemarks, 'remarks'),
        lastingDocumentCell('Attachment', 'document_path', 'document_name'),
        statusCell,
        tableCell('Previously Sanctioned for any course', 'prev_courses', [
          ['Requested Date', ({ request_date }) => dateFormat(request_date)],
          ['Name of Course', 'course_type'],
          ['University/Institution', 'university_name'],
          ['Course Status', 'course_status'],
        ]),
      ],
    },
    approval: {},
    form: {
      Model: HigherStudyPermission,
      fields,
      idIn: [],
      done: { add: 'Successfully Added Higher Study', edit: 'Successfully Updated Successfully' },
    },
  });
