import type { FieldDescriptor, FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { today } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { sanctionedAmount } from '../../../workflow/approval/AmountInput';
import {
  type CellOf,
  cell,
  dateCell,
  documentCells,
  lastingDocumentCell,
  statusCell,
} from '../../../workflow/requests/cells';
import { readDossier } from '../../../workflow/requests/dossier';
import {
  choice,
  claimDisclaimer,
  date,
  dayFrom2000,
  document,
  longText,
  numeric,
  optional,
  text,
} from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import type { RequestRow } from '../../../workflow/requests/rows';
import { employeeBlock, employeeCells } from '../employee';
import { DOSSIER, HandsetReimburseDetails } from './HandsetReimburseDetails';
import { DATA_DEVICE, documentOf, HANDSET } from './kinds';

const { Common, HandsetReimburse } = strings;

const phone = (id: string, caption: string): FieldDescriptor => ({
  ...text(id, `${caption} *`, caption),
  maxLength: 50,
});

const ofHandset: FieldList = [
  document('tele_bills', 'Bills *'),
  document('proof_of_payment', 'Proof of payment made by concerned employee account *'),
  document('proof_of_buy_back', 'Proof of buy back of old handset, if issued earlier'),
  document('other', 'Other'),
  phone('phone_model', 'Mobile Phone Model'),
  phone('phone_ram', 'Mobile Phone Ram'),
  phone('phone_rom', 'Mobile Phone Rom'),
  { ...text('imei_number', 'IMEI Number *', 'IMEI Number'), maxLength: 15, isNotrequire: true },
];

const ofDataDevice: FieldList = [
  document('tele_bills', 'Bills *'),
  document('bills_claim', 'Bills claim form (provisioned in TAVU application)'),
  document('approval_of_ca', 'Approval of C/A in case of first claim (mapped in TAVU)'),
  document('other', 'Other'),
  dayFrom2000('for_month_in', 'From Date *'),
  dayFrom2000('to_date_in', 'To Date *'),
];

const fields = (claim: HandsetReimburseDetails): FieldList => {
  const isHandset = claim.kind === HANDSET;
  const isDataDevice = claim.kind === DATA_DEVICE;
  return [
    employeeBlock(claim, { name: 'Employee Name' }),
    choice('request_for', 'Request For *', 'Enter details'),
    isDataDevice &&
      (claim.needsType
        ? choice('request_type', 'Request Type *', 'Enter details')
        : optional(choice('request_type', 'Request Type', 'Enter details'))),
    longText('subject', 'Subject *', 'Subject', 200),
    ...(isHandset ? ofHandset : []),
    ...(isDataDevice ? ofDataDevice : []),
    { ...numeric('amount', 'Amount *', 'Amount'), maxLength: 5 },
    date('bill_date', 'Bill Date *', '2000-01-01', today()),
    { ...text('bill_number', 'Bill Number *', 'Bill Number'), maxLength: 40 },
    isHandset &&
      longText(
        'purchased_address',
        'Purchased From Name and Address *',
        'Purchased From Name and Address',
        200,
      ),
    longText('remarks', 'Remarks *', 'Remarks', 500),
    claimDisclaimer,
  ];
};

const kindOf = ({ details }: RequestRow) => String(details?.request_for);
/** A cell of one kind of claim only. What is none for a handset counts as one for a data device. */
const only =
  (kind: string, shown: CellOf): CellOf =>
  (row) =>
    (kindOf(row) === HANDSET) === (kind === HANDSET) ? shown(row) : undefined;
const documents = ({ details }: RequestRow) => readDossier(DOSSIER, details?.uploadDocument);

export const [HandsetReimburseScreen, HandsetReimburseMssScreen, HandsetReimburseFormScreen] = requestScreens(
  {
    workflow: 'mobileHandset',
    process: ProcessId.dataCommunication,
    title: HandsetReimburse.title,
    routes: { own: 'handsetReimburse', form: 'handsetReimburseForm' },
    own: ({ OtherReimburseStore }) => OtherReimburseStore.mobileHandset,
    waiting: ({ OtherReimburseStore }) => OtherReimburseStore.handsetMobileReimburseMss,
    card: {
      own: [lastingDocumentCell(Common.Attachment, (row) => documents(row)[0])],
      waiting: [
        ...employeeCells('designation_name'),
        cell(Common.requestFor, 'buy_back_request_for'),
        cell(Common.subject, 'subject'),
        only(HANDSET, cell(HandsetReimburse.phoneModel, 'phone_model')),
        only(HANDSET, cell(HandsetReimburse.phoneRam, 'phone_ram')),
        only(HANDSET, cell(HandsetReimburse.phoneRom, 'phone_rom')),
        only(HANDSET, cell(HandsetReimburse.imeiNo, 'imei_number')),
        only(DATA_DEVICE, dateCell(Common.fromDate, 'from_date')),
        only(DATA_DEVICE, dateCell(Common.toDate, 'to_date')),
        cell(Common.amount, 'amount'),
        dateCell(Common.billDate, 'bill_date'),
        cell(Common.billNo, 'bill_number'),
        only(HANDSET, cell(HandsetReimburse.purchasedAddress, 'purchased_address', '100%')),
        statusCell,
        (row) => {
          const found = documents(row);
          const titles = found.map(({ type }) => [type, documentOf(type, kindOf(row))?.[1]]);
          return documentCells(() => found, Object.fromEntries(titles))(row);
        },
      ],
    },
    approval: {
      documents: true,
      amount: sanctionedAmount(ServiceEnum.MobileHandsetReimbursementRequest, 'amount'),
    },
    form: {
      Model: HandsetReimburseDetails,
      fields,
      editVerb: 'Update',
      idIn: ['view'],
      help: [ProcessId.dataCommunication, ProcessId.dataCommunication1, ProcessId.mobileHandset],
      done: { add: HandsetReimburse.add, edit: HandsetReimburse.update },
    },
  },
);
