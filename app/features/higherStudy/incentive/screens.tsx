import { Images } from '../../../assets/Images';
import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { lastingDocumentCell, rowCell, statusCell } from '../../../workflow/requests/cells';
import { choice, infoBlock, locked, longText, text } from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { HigherStudyModelRequest } from './HigherStudyModelRequest';

const { Common, HigherStudy } = strings;

const cited = (id: string, name: string) => locked(text(id, name, 'Enter details'));

const fields = (claim: HigherStudyModelRequest): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, claim.empId],
    ['Employee name', Images.user, claim.empName],
    ['Designation', Images.designation, claim.designation],
    ['Division', Images.division, claim.divisionName],
    ['Category', Images.designation, claim.categoryTitle],
    ['Office Name', Images.office, claim.office],
    ['Email ID', Images.user, claim.personalEmailId],
  ),
  choice('ref_request_id', 'Ref.Request ID *', 'Enter details'),
  cited('course_name', 'Name Of Course'),
  cited('university_name', 'Name Of University/Institution'),
  {
    id: 'date',
    type: 'from_to_date',
    fromKey: 'for_month_in',
    toKey: 'to_date_in',
    fromName: true,
    toName: true,
    editable: true,
    isNotrequire: true,
  },
  cited('duration', 'Timings'),
  { id: 'multiRadio', type: 'MultiRadio', data: [], editable: true },
  { id: 'attachment', type: 'attachment' },
  longText('remark', 'Remarks *', 'Remarks', 500),
];

const documentOfClaim = lastingDocumentCell(
  'Attachment',
  'employee_higher_study_dossier_path',
  'employee_higher_study_dossier_doc_name',
);

export const [HigherStudyScreen, HigherStudyMssScreen, HigherStudyFormScreen] = requestScreens({
  workflow: 'higherStudy',
  process: ProcessId.higherStudy,
  title: HigherStudy.title,
  routes: { own: 'higherStudy', form: 'higherStudyIncentiveFrom' },
  own: ({ HigherStudyStore }) => HigherStudyStore.higherStudy,
  waiting: ({ HigherStudyStore }) => HigherStudyStore.higherStudyMss,
  card: {
    own: [documentOfClaim],
    waiting: [
      rowCell(Common.Office, 'office_name'),
      rowCell(Common.Category, 'category_name'),
      rowCell(Common.Designation, 'designation_name'),
      rowCell(Common.Division, 'division_name'),
      documentOfClaim,
      statusCell,
    ],
  },
  approval: {},
  form: {
    Model: HigherStudyModelRequest,
    fields,
    title: 'Higher Study Incentive Increment Request',
    idIn: [],
    done: { add: HigherStudy.add, edit: HigherStudy.update },
  },
});
