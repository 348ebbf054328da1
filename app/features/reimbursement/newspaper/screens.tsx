import { Images } from '../../../assets/Images';
import type { FieldList, FieldOf } from '../../../components/common/forms/fields';
import { readBound } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import { dashDate, dayToDate } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { sanctionedAmount } from '../../../workflow/approval/AmountInput';
import { cell, lastingDocumentCell, statusCell, tableCell } from '../../../workflow/requests/cells';
import {
  claimDisclaimer,
  declaration,
  document,
  infoBlock,
  note,
  text,
} from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { NewspaperClaimModel } from './NewspaperClaimModel';

const { Common, Reimbursement } = strings;
const { title, Periodic, CashMemo } = Reimbursement.NewspaperReimburse;

const MONTH = 'Select Month/Year';

/** A new claim's bills lie in its period. That of a stored claim may be chosen again, and then its bills stay. */
function monthsOf({ for_period, to_period }: NewspaperClaimModel): Partial<FieldOf<'addExpense'>> {
  if (!for_period) return {};
  const first = dayToDate(for_period);
  const year = first.getFullYear();
  const last = to_period ? dayToDate(to_period) : new Date(year, 11, 1);
  return {
    toMinimumDate: first,
    toMaximumDate: last,
    fromMinimumDate: new Date(year, 0, 1),
    fromMaximumDate: last,
  };
}

const documents = [
  document('attachment', 'Upload Cash Memo / Memos *'),
  document('bills', 'Bills *'),
  document('other', 'Other'),
];

const totals = (claim: NewspaperClaimModel, mode: FormMode): FieldList => {
  if (mode === 'view')
    return [
      note('total', `${Common.TotalAmount}   ₹ ${claim.totalAmount}`),
      note('eligible', `${Common.TotalEligibleAmount}   ₹ ${claim.eligibleAmount}`),
    ];
  return [
    {
      ...infoBlock(
        ['Total Amount', Images.salary, `₹ ${claim.totalAmount}`],
        ['Total Eligible Amount (INR)', Images.salary, `₹ ${claim.eligibleAmount}`],
      ),
      id: 'totals',
    },
  ];
};

const fields = (claim: NewspaperClaimModel, mode: FormMode): FieldList => [
  infoBlock(
    ['Employee Name', Images.user, claim.empName],
    ['Request Date', Images.Leave, dashDate(mode === 'view' ? claim.row?.requestDate : claim.presentDay)],
    ['Employe Number', Images.user, claim.empId],
    ['Office Type', Images.office, claim.officeTypeName],
    ['Office Name', Images.office, claim.office],
    ['Designation', Images.designation, claim.designation],
    ['Grade', Images.designation, claim.gradeName],
    ['Category', Images.office, claim.categoryTitle],
  ),
  {
    id: 'from_date',
    type: 'from_to_month',
    fromKey: 'for_period',
    toKey: 'to_period',
    placeHolderFrom: MONTH,
    placeHolderTo: MONTH,
    showDateFormat: 'MM/YYYY',
    require: true,
    editable: claim.isPeriodChosen || undefined,
    // the names are crossed
    onChangeTo: () => claim.choosePeriod('from'),
    onChangeFrom: () => claim.choosePeriod('to'),
  },
  ...claim.lines.map(
    (id, index): FieldOf<'addExpense'> => ({
      id,
      type: 'addExpense',
      placeHolder: index === 0 ? 'Add more' : 'Delete',
      placeHolderFrom: MONTH,
      placeHolderTo: MONTH,
      // open once there is a period: this type reads it the other way round
      editable: mode !== 'add' || claim.isPeriodChosen,
      ...(mode === 'add' && monthsOf(claim)),
      onPress: () => (index === 0 ? claim.addMore() : claim.deleteLine(id)),
    }),
  ),
  text('billNo', 'Bill No *', 'Bill No'),
  ...(mode === 'view' ? [] : documents),
  declaration(
    'declaration_in',
    'The cash memo / memos duly verified for the above said quantity of newspapers/periodicals is/are also enclosed. The same may please be reimbursed. *',
  ),
  claimDisclaimer,
  ...totals(claim, mode),
  // who only looks reads them last
  ...(mode === 'view' ? documents.filter(({ id }) => !!readBound(claim, id)) : []),
];

const card = [
  tableCell('', 'newspapers', [
    [Periodic, 'newspapername'],
    [Common.Amount, ({ bill_amount }) => `₹ ${bill_amount ?? 0}`],
  ]),
  lastingDocumentCell(CashMemo, 'employee_newspaper_allowance_dossier_path'),
  lastingDocumentCell(Common.bills, 'bill'),
  lastingDocumentCell(Common.other, 'other'),
  cell(Common.billNo, 'bill_no'),
  cell(Common.TotalAmount, ({ details }) => `₹ ${details?.totalAmount}`),
  cell(Common.TotalEligibleAmount, ({ details }) => `₹ ${details?.total_entitled_amount ?? 0}`),
];

export const [NewspaperReimburseScreen, NewspaperReimburseMssScreen, NewspaperReimburseFormScreen] =
  requestScreens({
    workflow: 'newspaper',
    process: ProcessId.newspaperAllowanceId,
    title,
    routes: { own: 'newspaperReimburse', form: 'addExpense' },
    own: ({ ReimbursementStore }) => ReimbursementStore.claimReimburse,
    waiting: ({ ReimbursementStore }) => ReimbursementStore.mssNewspaperReimburse,
    card: {
      own: card,
      canEdit: ({ access }) => access === 'EDIT',
      waiting: [...card, statusCell],
    },
    approval: {
      amount: sanctionedAmount(ServiceEnum.NewspaperAllowance, 'total_amount'),
    },
    form: {
      Model: NewspaperClaimModel,
      fields,
      done: { add: Common.requestAdd, edit: Common.requestUpdate },
    },
  });
