import { Images } from '../../../assets/Images';
import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId, StatusId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { lastingDocumentCell, statusCell, tableCell } from '../../../workflow/requests/cells';
import { document, infoBlock, longText } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { inStatus } from '../../../workflow/requests/rows';
import { MedicalCardForm } from './MedicalCardForm';

const { MedicalCard } = strings;

const GUIDELINE = [
  '- Photograph should not be more than three months old from the date of applying Medical Identity Card Request.',
  '- Photo should be with a clear background and must be in portrait view so that their face clearly recognizable for identification purpose.',
  '- Photograph should not be more than 1 Mb.',
].join('\n');

const fields = (card: MedicalCardForm, mode: FormMode): FieldList => [
  infoBlock(
    ['Employee name', Images.user, card.empName],
    ['Employee Number', Images.user, card.empId],
    ['Present Day', Images.division, dateFormat(card.presentDay)],
    ['Designation', Images.designation, card.designation],
    ['Division', Images.division, card.divisionName],
    ['Category', Images.designation, card.categoryTitle],
    ['Basic Salary', Images.PayScale, card.basicSalery],
  ),
  {
    id: 'familyDetails',
    type: 'addViewFooter',
    data: card.familyDetails,
    DeletedValue: () => {
      card.canUndo = true;
    },
  },
  card.canUndo && { id: 'undo', type: 'button', placeholder: 'Undo', onPress: () => card.undo() },
  longText('initiatorRemarks', 'Initiator Remarks ', 'Initiator Remarks', 500),
  mode !== 'view' && {
    id: 'note',
    type: 'input',
    isInputHide: true,
    isHeader: true,
    isHeaderText: 'NOTE: Guideline for uploading the photograph',
    headerName: GUIDELINE,
  },
  { ...document('familyPhoto', 'Upload Family Photo'), size: 1 },
];

const cells = [
  tableCell('', 'medical_card_family_details', [
    [MedicalCard.MemberName, ({ family_member_name }) => String(family_member_name || '_')],
    [MedicalCard.DOB, ({ member_dob }) => dateFormat(member_dob)],
    [MedicalCard.RelationShip, ({ relationship_name }) => String(relationship_name || '_')],
  ]),
  lastingDocumentCell(strings.Common.attachment, 'family_image_path', 'family_image_doc_name'),
];

export const [MedicalCardScreen, MedicalCardMssScreen, MedicalCardFormScreen] = requestScreens({
  workflow: 'medicalCard',
  process: ProcessId.medicalCard,
  title: MedicalCard.title,
  routes: { own: 'medicalCard', form: 'medicalCardApply' },
  own: ({ MedicalCardStore }) => MedicalCardStore.medicalCard,
  waiting: ({ MedicalCardStore }) => MedicalCardStore.medicalCardMss,
  card: {
    own: cells,
    canEdit: inStatus(StatusId.approved, StatusId.reverted),
    waiting: [...cells, statusCell],
  },
  approval: {},
  form: {
    Model: MedicalCardForm,
    fields,
    editVerb: strings.Common.update,
    idIn: [],
    done: { add: 'Successfully Apply Medical Card.', edit: 'Successfully update Medical Card.' },
  },
});
