import type { FieldList, FieldOf } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import {
  cell,
  dateCell,
  dossierCells,
  lastingDocumentCell,
  statusCell,
} from '../../../workflow/requests/cells';
import { readDossier } from '../../../workflow/requests/dossier';
import {
  choice,
  claimDisclaimer,
  dayFrom2000,
  digits,
  document,
  locked,
  longText,
  note,
  numeric,
  text,
} from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeBlock, employeeCells } from '../employee';
import { DOSSIER, LaptopReimburseDetails } from './LaptopReimburseDetails';

const { Common, LaptopReimburse } = strings;

const DETAILS = 'Enter details';

/** Undertakings are given by applying: nothing asks whether they stay ticked. */
const undertaking = (id: string, name: string): FieldOf<'checkbox'> => ({
  id,
  type: 'checkbox',
  name,
  isChecked: true,
});

const fields = (claim: LaptopReimburseDetails): FieldList => [
  employeeBlock(claim),
  choice('request_for', 'Request For *', DETAILS),
  text('laptop_model', 'Laptop Model *', DETAILS),
  text('laptop_ram', 'Laptop RAM *', DETAILS),
  text('laptop_rom', 'Laptop ROM *', DETAILS),
  dayFrom2000('bill_date', 'Bill Date *'),
  digits('bill_number', 'Bill Number*', DETAILS),
  locked(numeric('entitled_amount', 'Entitled Amount*', DETAILS)),
  numeric('amount', 'Amount *', DETAILS),
  document('bill', 'Bills *'),
  document('proof_of_payment', 'Proof of payment made by concerned employee account *'),
  document('proof_of_buy_back', 'Proof of buy back of old laptop, if issued earlier'),
  document('other', 'other'),
  claim.isMaintenance && numeric('amc_amount', 'AMC Amount *', DETAILS),
  claim.isMaintenance && numeric('approved_amount', 'Approved Amount *', DETAILS),
  longText('remarks', 'Remarks *', 'Remarks', 500),
  note('undertakings', 'Undertaking for reimbursement of laptop'),
  ...(claim.isMaintenance
    ? [undertaking('check6', 'The purchased laptop warranty is expired.')]
    : [
        undertaking('check1', 'The rates are reasonable.'),
        undertaking('check2', 'The laptop has been actually procured by me.'),
        undertaking(
          'check3',
          'I have gone through the laptop policy of the QEB and shall abide by the terms and conditions contained therein.',
        ),
        undertaking(
          'check4',
          'The reimburse amount is liable to be recovered from me in case of false declaration/claim detected at a later date resides talking disciplinary action.',
        ),
      ]),
  claimDisclaimer,
];

export const [LaptopReimburseScreen, LaptopReimburseMssScreen, LaptopReimburseFormScreen] = requestScreens({
  workflow: 'laptopReimburse',
  process: ProcessId.laptopReimburse,
  title: LaptopReimburse.title,
  routes: { own: 'laptopReimburse', form: 'laptopReimburseForm' },
  own: ({ OtherReimburseStore }) => OtherReimburseStore.laptopReimburse,
  waiting: ({ OtherReimburseStore }) => OtherReimburseStore.laptopReimburseMss,
  card: {
    own: [
      lastingDocumentCell(Common.Attachment, ({ details }) => readDossier(DOSSIER, details?.attachment)[0]),
    ],
    waiting: [
      ...employeeCells(),
      cell('Request For', 'request_for_name'),
      cell(LaptopReimburse.laptopModel, 'laptop_model'),
      cell(LaptopReimburse.laptopRam, 'laptop_ram'),
      cell(LaptopReimburse.laptopRom, 'laptop_rom'),
      cell(Common.entitledAmount, 'entitled_amount'),
      cell(Common.amount, 'amount'),
      dateCell(Common.billDate, 'bill_date'),
      cell(Common.billNo, 'bill_number'),
      cell('Approved Amount', 'approved_amount'),
      cell(LaptopReimburse.amcAmount, 'amc_amount'),
      statusCell,
      dossierCells(
        DOSSIER,
        {
          2671: Common.bills,
          2672: 'Proof of payment made by concerned employee account',
          2673: 'Proof of buy back of old laptop, if issued earlier',
          2674: Common.other,
        },
        'attachment',
      ),
    ],
  },
  approval: {
    documents: true,
    amount: {
      label: 'Approved Amount',
      from: 'final_approved_amount',
      max: 'amount',
      send: ({ GlobalStore }, { id }, amount) =>
        GlobalStore.call('put', `${ServiceEnum.laptopApprovedAmount}/${id}`, { amount }),
    },
  },
  form: {
    Model: LaptopReimburseDetails,
    fields,
    editVerb: 'Update',
    idIn: [],
    done: { add: LaptopReimburse.add, edit: LaptopReimburse.update },
  },
});
