import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { cell, dateCell, documentCell, statusCell } from '../../workflow/requests/cells';
import {
  anyDay,
  choice,
  infoBlock,
  initiatorRemarks,
  longText,
  numeric,
  supportiveDocument,
  text,
} from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { GiftNotingDownDetails } from './GiftNotingDownDetails';

const { Common, GiftNotingDown } = strings;

const fields = (gift: GiftNotingDownDetails, mode: FormMode): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, gift.empId],
    ['Requested Date', Images.Leave, dateFormat(gift.presentDay)],
    ['Employee Name', Images.user, gift.empName],
    ['Designation', Images.designation, gift.designation],
    ['Category', Images.designation, gift.categoryTitle],
    ['Division', Images.division, gift.divisionName],
    ['Office', Images.office, gift.office],
    ['Email id', Images.user, gift.emailId],
  ),
  anyDay('giftedDate', 'Gifted Date *'),
  text('bestWishesFrom', 'Best Wishes From *', 'Best Wishes From'),
  text('relationshipWithGifter', 'Relationship With Gifter *', 'Relationship With Gifter'),
  { ...numeric('amount', 'Amount  *', 'Amount '), maxLength: 5 },
  choice('paymentType', 'Payment Type *'),
  longText('giftDescription', 'Gift Description *   ', 'Gift Description'),
  initiatorRemarks,
  ...supportiveDocument(gift, mode, 'Supportive Document *'),
];

export const [GiftNotingDownScreen, GiftNotingDownMssScreen, GiftNotingDownFormScreen] = requestScreens({
  workflow: 'giftNotingDown',
  process: ProcessId.giftNotingDown,
  title: GiftNotingDown.title,
  routes: { own: 'giftNotingDown', form: 'giftNotingDownForm' },
  own: ({ GiftNotingDownStore }) => GiftNotingDownStore.giftNotingDown,
  waiting: ({ GiftNotingDownStore }) => GiftNotingDownStore.giftNotingDownMss,
  card: {
    waiting: [
      cell(Common.Designation, 'designation_name'),
      cell(Common.Category, 'category_name'),
      cell(Common.Division, 'division_name'),
      cell(Common.Office, 'office_name'),
      cell(Common.OfficeType, 'office_type_name'),
      cell(Common.emailId, 'email_id'),
      dateCell(GiftNotingDown.giftedDate, 'gifted_date'),
      cell(GiftNotingDown.wishesFrom, 'wishes_from'),
      cell(GiftNotingDown.relationshipWithGifter, 'relationship'),
      cell(Common.Amount, 'amount'),
      cell(GiftNotingDown.paymentType, 'payment_type_name'),
      cell(GiftNotingDown.giftDescription, 'gift_description'),
      cell(Common.initiatorRemarks, 'remarks', '100%'),
      statusCell,
      documentCell('Document', 'document_path', 'document_name'),
    ],
  },
  approval: { documents: true },
  form: {
    Model: GiftNotingDownDetails,
    fields,
    idIn: ['view'],
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
