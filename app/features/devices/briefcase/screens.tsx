import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { sanctionedAmount } from '../../../workflow/approval/AmountInput';
import { documentsIfAny } from '../../../workflow/approval/decision';
import { cell, dossierCells } from '../../../workflow/requests/cells';
import {
  claimDisclaimer,
  dayFrom2000,
  declaration,
  digits,
  document,
  locked,
  longText,
  numeric,
} from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeBlock, employeeCells } from '../employee';
import { BriefCaseDetails, DocumentType } from './BriefCaseDetails';

const { Common, BriefCase } = strings;

const fields = (claim: BriefCaseDetails): FieldList => [
  employeeBlock(claim),
  longText('subject', 'Subject *', 'Subject', 500),
  locked(numeric('entitled_amount', 'Entitled Amount *', 'Entitled Amount')),
  numeric('amount', 'Amount *', 'Amount'),
  dayFrom2000('bill_date', 'Bill Date *'),
  digits('bill_number', 'Bill Number *', 'Bill Number'),
  document('bills_attachment', 'Bills *'),
  document('Other', 'Other'),
  longText('purchased_address', 'Purchased From Name and Address *', 'Purchased From Name and Address', 500),
  longText('remarks', 'Remarks *', 'Remarks', 500),
  declaration(
    'undertaking',
    'Undertaking that 3 years have already been passes since last briefcase purchase (to be submitted online as provisioned in TAVU application) *',
  ),
  claimDisclaimer,
];

export const [BriefcaseScreen, BriefcaseMssScreen, BriefcaseFormScreen] = requestScreens({
  workflow: 'briefCase',
  process: ProcessId.briefCase,
  title: BriefCase.title,
  routes: { own: 'Briefcase', form: 'BriefCaseReimburseForm' },
  own: ({ OtherReimburseStore }) => OtherReimburseStore.briefCase,
  waiting: ({ OtherReimburseStore }) => OtherReimburseStore.briefcaseMss,
  card: {
    waitingDate: ({ requestDate }) => requestDate,
    waiting: [
      ...employeeCells('designation_name'),
      cell(Common.subject, 'subject'),
      cell(Common.billNo, 'bill_number'),
      cell(Common.billDate, 'bill_Date'),
      cell(Common.entitledAmount, 'entitled_amount'),
      cell(Common.amount, 'amount'),
      cell(Common.purchasedAddress, 'purchase_name_address', '100%'),
      dossierCells('briefcase_reimbursement', {
        [DocumentType.bills]: Common.bills,
        [DocumentType.undertaking]: BriefCase.briefcasePurchase,
        [DocumentType.other]: Common.other,
      }),
    ],
  },
  approval: {
    documents: true,
    extra: documentsIfAny,
    amount: sanctionedAmount(ServiceEnum.briefcaseReimbursementReview, 'amount'),
  },
  form: {
    Model: BriefCaseDetails,
    fields,
    title: 'Briefcase Reimbursement',
    done: { add: BriefCase.add, edit: BriefCase.update },
  },
});
