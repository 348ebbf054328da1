import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { formatDay, toMonth } from '../../core/dates';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import { sanctionedAmount } from '../../workflow/approval/AmountInput';
import { documentsIfAny } from '../../workflow/approval/decision';
import { cell, documentCell, numbered, statusCell, tableCell } from '../../workflow/requests/cells';
import {
  claimDisclaimer,
  declaration,
  document,
  infoBlock,
  locked,
  numeric,
  text,
} from '../../workflow/requests/formFields';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { expenseFields } from './expense';
import { OtherReimbursementDetails } from './OtherReimbursementDetails';

const { Common, Reimbursement } = strings;

const fields = (claim: OtherReimbursementDetails): FieldList => [
  infoBlock(
    ['Office type', Images.office, claim.officeTypeName],
    ['Office', Images.office, claim.office],
    ['Employee Number', Images.user, claim.empId],
    ['Employee Name', Images.user, claim.empName],
    ['Father Name', Images.user, claim.fatherName],
    ['Designation', Images.designation, claim.designation],
    ['Category', Images.designation, claim.categoryTitle],
    ['Grade', Images.designation, claim.gradeName],
  ),
  {
    id: 'otherReimbursementDetails',
    type: 'addForm',
    title: 'Add Other Reimbursement *',
    require: true,
    form: expenseFields,
  },
  text('billNo', 'Bill No *', 'Bill No'),
  locked(numeric('totalAmount', 'Total Amount (INR)', 'Total Amount (INR)')),
  document('bills', 'Bills *'),
  document('other', 'Other'),
  declaration(
    'declaration',
    'The cash memo / memos duly verified for the above said quantity of other reimbursements is/are also enclosed. The same may please be reimbursed. *',
  ),
  { ...claimDisclaimer, id: 'disclaimer' },
];

const month = (key: string) => (expense: Record<string, unknown>) =>
  formatDay(toMonth(expense[key]), 'MM-YYYY');

export const [OtherReimbursementScreen, OtherReimbursementMssScreen, OtherReimbursementFormScreen] =
  requestScreens({
    workflow: 'otherReimbursement',
    process: ProcessId.otherReimbursement,
    title: Reimbursement.OtherReimbursement.title,
    routes: { own: 'otherReimbursement', form: 'otherReimbursementForm' },
    own: ({ OtherReimbursementStore }) => OtherReimbursementStore.otherReimbursement,
    waiting: ({ OtherReimbursementStore }) => OtherReimbursementStore.otherReimbursementMss,
    card: {
      waitingDate: ({ requestDate }) => requestDate,
      waiting: [
        cell(Common.Category, 'category_name'),
        cell(Common.Designation, 'designation'),
        cell(Common.Grade, 'grade'),
        cell(Common.Office, 'office_name'),
        cell(Common.OfficeType, 'office_type_name'),
        cell(Common.billNo, 'bill_no'),
        cell(Common.totalAmount, 'total_amount'),
        documentCell(Common.bills, 'bill'),
        documentCell(Common.other, 'other'),
        statusCell,
        tableCell('', 'otherAllowance', [
          numbered,
          ['From Month/Year', month('for_period')],
          ['To Month/Year', month('to_period')],
          ['Other Reimbursement', 'othername'],
          ['Amount', 'bill_amount'],
        ]),
      ],
    },
    approval: {
      documents: ({ can_dispatch }) => !!can_dispatch,
      extra: documentsIfAny,
      amount: sanctionedAmount(ServiceEnum.otherReimbursement, 'total_amount'),
    },
    form: {
      Model: OtherReimbursementDetails,
      fields,
      idIn: ['view'],
      done: { add: Common.requestAdd, edit: Common.requestUpdate },
    },
  });
