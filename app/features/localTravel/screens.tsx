import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId, StatusId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import { sanctionedAmount } from '../../workflow/approval/AmountInput';
import { documentsIfAny } from '../../workflow/approval/decision';
import { cell, documentCells, numbered, statusCell, tableCell } from '../../workflow/requests/cells';
import {
  claimDisclaimer,
  document,
  infoBlock,
  locked,
  longText,
  numeric,
  text,
} from '../../workflow/requests/formFields';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { inStatus } from '../../workflow/requests/rows';
import { journeyFields } from './journey';
import {
  billNumberOf,
  DocumentType,
  documentsOf,
  LocalTravelAllowanceDetails,
} from './LocalTravelAllowanceDetails';

const { Common, LocalTravelAllowance } = strings;

const fields = (claim: LocalTravelAllowanceDetails): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, claim.empId],
    ['Employee name', Images.user, claim.empName],
    ['Designation', Images.designation, claim.designation],
    ['Division', Images.division, claim.divisionName],
  ),
  {
    id: 'conveyence_details',
    type: 'addForm',
    title: 'Local Travel Allowance Request *',
    require: true,
    form: journeyFields,
  },
  { ...text('billNo', 'Bill Number  *', 'Bill Number  *'), maxLength: 500 },
  document('approvedTourDiary', 'Approved Tour Diary *'),
  document('bill', 'Bills, if applicable'),
  document('other', 'Other'),
  locked(numeric('total_amount', 'Total Amount  *', 'Total Amount ')),
  longText('remark', 'remark *', 'remark', 500),
  claimDisclaimer,
];

export const [LocalTravelAllowanceScreen, LocalTravelAllowanceMssScreen, LocalTravelAllowanceFormScreen] =
  requestScreens({
    workflow: 'localTravelAllowance',
    process: ProcessId.localTravelAllowanceRequest,
    title: LocalTravelAllowance.title,
    routes: { own: 'LocalTravelAllowance', form: 'LocalTravelAllowanceForm' },
    own: ({ LocalTravelStore }) => LocalTravelStore.localTravel,
    waiting: ({ LocalTravelStore }) => LocalTravelStore.localTravelMss,
    card: {
      canEdit: inStatus(StatusId.reverted, StatusId.draft),
      waiting: [
        cell(Common.Designation, 'designation_name'),
        cell(Common.Division, 'division_name'),
        cell(Common.Category, 'category_name'),
        cell(Common.Office, 'office_name'),
        cell(Common.OfficeType, 'office_type_name'),
        cell(Common.billNo, ({ details = {} }) => billNumberOf(details)),
        statusCell,
        cell(Common.totalAmount, 'total_amount'),
        cell(Common.Remarks, 'remark'),
        documentCells(({ details = {} }) => documentsOf(details), {
          [DocumentType.other]: Common.other,
          [DocumentType.bill]: LocalTravelAllowance.bills,
          [DocumentType.approvedTourDiary]: LocalTravelAllowance.approvedTourDiary,
        }),
        tableCell('', 'requestDetail', [
          numbered,
          ['Date Of Travel', ({ travel_date }) => dateFormat(travel_date)],
          ['Mode Of Travel', 'mode_of_travel_name'],
          ['Travel From', 'travel_from'],
          ['Travel TO', 'travel_to'],
          ['Distance (KM)', 'distance'],
          ['Amount', 'amount'],
          ['Supportive Document', (row) => ({ path: row.proof_document_path, docName: row.proof_document })],
        ]),
      ],
    },
    approval: {
      documents: ({ can_dispatch }) => !can_dispatch,
      extra: documentsIfAny,
      amount: sanctionedAmount(
        ServiceEnum.LocalTravelAllowance,
        'total_amount',
        'Amount Passed',
        'amount_passed',
      ),
    },
    form: {
      Model: LocalTravelAllowanceDetails,
      fields,
      title: 'Local Travel Allowance',
      help: [ProcessId.localTravelAllowance, ProcessId.localTravelAllowanceRequest],
      drafts: ['add'],
      done: { add: Common.requestAdd, edit: Common.requestUpdate },
    },
  });
