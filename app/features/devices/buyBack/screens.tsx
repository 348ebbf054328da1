import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { documentsIfAny } from '../../../workflow/approval/decision';
import { type CellOf, cell, dateCell, statusCell, tableCell } from '../../../workflow/requests/cells';
import { choice, date, known, locked, longText, optional } from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeBlock, employeeCells } from '../employee';
import { isLaptop } from './LaptopMobileHandsetBuyBack';
import { LaptopMobileHandsetBuyBackDetails } from './LaptopMobileHandsetBuyBackDetails';

const { Common } = strings;
const texts = strings.Reimbursement.laptopMobileHandsetBuyBack;

/** The earlier claim tells what is known of the device. */
const fields = (request: LaptopMobileHandsetBuyBackDetails): FieldList => [
  employeeBlock(request, {
    name: 'Employee Name',
    birth: 'Date Of Birth',
    joining: 'Date Of Joining QEB',
    retirement: 'Date Of Retirement',
  }),
  choice('requestFor', 'Request For *', 'Enter details'),
  known('requestUniqeId', 'Request ID'),
  ...(request.isLaptop
    ? [
        known('laptopModel', 'Laptop Model'),
        known('laptopRam', 'Laptop RAM'),
        known('laptopRom', 'Laptop ROM'),
      ]
    : [
        known('phoneModel', 'Mobile Phone Model'),
        known('phoneRam', 'Mobile Phone Ram'),
        known('phoneRom', 'Mobile Phone Rom'),
        known('imeiNumber', 'IMEI Number'),
        { ...known('purchasedAddress', 'Purchased From Name and Address'), multiline: true },
      ]),
  known('approvedAmount', 'Approved Amount'),
  locked(optional(date('billDate', 'Bill Date'))),
  known('billNumber', 'Bill Number'),
  request.isLaptop && known('entitledAmount', 'Entitled Amount'),
  known('amount', 'Amount'),
  {
    id: 'attachment',
    type: 'multiAttachment',
    headerName: 'Supportive Document *',
    multiType: ['application/pdf'],
    require: true,
  },
  longText('remarks', 'remarks *', 'remarks', 500),
];

/** A cell of one kind of device only. */
const ofLaptop =
  (expected: boolean, shown: CellOf): CellOf =>
  (row) =>
    isLaptop(row.details?.buy_back_request_for) === expected ? shown(row) : undefined;

export const [
  LaptopMobileHandsetBuyBackScreen,
  LaptopMobileHandsetBuyBackMssScreen,
  LaptopMobileHandsetBuyBackFormScreen,
] = requestScreens({
  workflow: 'laptopMobileHandsetBuyBack',
  process: ProcessId.mobileHandsetBuyBack,
  title: texts.title,
  routes: { own: 'laptopMobileHandsetBuyBack', form: 'laptopMobileHandsetBuyBackForm' },
  own: ({ LaptopMobileHandsetBuyBack }) => LaptopMobileHandsetBuyBack.laptopMobileHandsetBuyBack,
  waiting: ({ LaptopMobileHandsetBuyBack }) => LaptopMobileHandsetBuyBack.laptopMobileHandsetBuyBackMss,
  card: {
    waiting: [
      ...employeeCells(),
      cell(texts.requestFor, 'request_for_name'),
      ofLaptop(true, cell(texts.laptopModel, 'laptop_model')),
      ofLaptop(true, cell(texts.laptopRam, 'laptop_ram')),
      ofLaptop(true, cell(texts.laptopRom, 'laptop_rom')),
      ofLaptop(false, cell(texts.phoneModel, 'phone_model')),
      ofLaptop(false, cell(texts.phoneRam, 'phone_ram')),
      ofLaptop(false, cell(texts.phoneRom, 'phone_rom')),
      ofLaptop(false, cell(texts.imeiNo, 'imei_number')),
      ofLaptop(true, cell(Common.entitledAmount, 'entitled_amount')),
      dateCell(Common.billDate, 'bill_date'),
      cell(Common.billNo, 'bill_number'),
      cell(Common.amount, 'amount'),
      cell('Approved Amount', 'approved_amount'),
      ofLaptop(false, cell(texts.purchasedAddress, 'purchased_address', '100%')),
      cell(Common.Remarks, 'remarks'),
      statusCell,
      tableCell('', 'attachment', [
        ['Document Name', 'handset_buy_back_dossier_doc_name'],
        [
          'Supportive Document',
          (document) => ({
            path: document.handset_buy_back_dossier_path,
            docName: document.handset_buy_back_dossier_doc_name,
          }),
        ],
      ]),
    ],
  },
  approval: {
    documents: true,
    extra: documentsIfAny,
    amount: {
      label: 'Amount Sanctioned',
      from: 'final_approved_amount',
      max: 'approved_amount',
      tooMuch: 'Amount Sanctioned cannot be greater than Approved Amount          ',
      send: ({ GlobalStore }, { id }, amount) =>
        GlobalStore.call('put', `${ServiceEnum.handsetApproved}/${id}`, { id, amount }),
    },
  },
  form: {
    Model: LaptopMobileHandsetBuyBackDetails,
    fields,
    help: [ProcessId.mobileHandsetBuyBack, ProcessId.laptopBuyBackReimbursement],
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
