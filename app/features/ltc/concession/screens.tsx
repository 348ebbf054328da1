import { isYes } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { sanctionedAmount } from '../../../workflow/approval/AmountInput';
import {
  type CellOf,
  cell,
  documentCells,
  lastingDocumentCell,
  numbered,
  statusCell,
  tableCell,
} from '../../../workflow/requests/cells';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import type { Json, RequestRow } from '../../../workflow/requests/rows';
import { fields } from './fields';
import { LtcHometownDetails } from './LtcHometownDetails';
import { documentsOf } from './letter';

const { LTCHometown } = strings.LTC;
const UNKNOWN = '___';

type Write = (said: (key: string) => unknown, details: Json) => string;

/** What the request does not tell is left to fill in. */
const written = (write: Write, { details = {} }: RequestRow) =>
  write((key) => (isEmpty(details[key]) ? UNKNOWN : details[key]), details);

const paragraph =
  (write: Write): CellOf =>
  (row) => ({ type: 'paragraph', name: written(write, row) });

const subject =
  (write: Write): CellOf =>
  (row) => ({ type: 'textKey', name: written(write, row), value: 'Sir', width: '100%' });

const day = (value: unknown) => (value ? dateFormat(value) : UNKNOWN);

const letter: CellOf[] = [
  subject(
    (said, { is_extended }) =>
      `SUB:  PERMISSION TO AVAIL L.T.C. FOR VISITING HOME-TOWN/BHARAT DARSHAN FOR THE BLOCK OF YEAR ${said('apply_block_year')} Is Extended ${isYes(is_extended) ? 'Yes' : 'No'}`,
  ),
  paragraph(
    (said) =>
      `1. I intend to avail L.T.C (Home-Town/Bharat Darshan/Encashment) for self and the members of my family for visiting/in lieu of ${said('visiting_city')} for location ${said('visiting_location')} for the block years ${said('block_year')}`,
  ),
  paragraph(
    () =>
      '2. I hereby declare that I shall avail the Leave Travel Concession in respect of the following members of my family who are residing with me and are wholly dependent upon me:-',
  ),
  tableCell('', 'detailsArray', [
    numbered,
    ['Name', 'dependent_name'],
    ['Age', 'dependent_age'],
    ['Relationship', 'relationship_name'],
    ['Income-Monthly (Gross)', 'dependent_income'],
  ]),
  paragraph(
    (said) =>
      `3. It is further declared that my wife/husband who is employed in ${said('spouse_employment')} has not availed / will not be availing the L.T.C. facility from his/her employer.`,
  ),
  paragraph((said) => `4. My Parent(s) monthly income is Rs.${said('parent_income')}`),
  paragraph(
    (said) =>
      `5. Road/Rail/Air Travel fare of the entitled class I/II/III for ${said('entitle_class_for')} is Rs.${said('entitle_amount')}`,
  ),
  paragraph(
    (said, { from_date, to_date }) =>
      `6. I have separately applied for ${said('leave_applied')} days leave ${said('leave_type')} from ${day(from_date)} to ${day(to_date)} to undertake the journey on LTC (Bharat Darshan / Home Town).`,
  ),
  paragraph(
    (said) =>
      `7. It is requested that the requisite sanction of availing the LTC (Bharat Darshan / Home Town) as per the above details may kindly be acorded and an amount of Rs. ${said('amount_num')} (${said('amount_word')}) may be advanced to me for the same.`,
  ),
  paragraph(
    () =>
      '8. I undertake that the facts mentioned above about my family members and other dependents are correct and in case the same are found/proved incorrect at any stage in future, I would be liable to face dismissal from the services of the corporation.',
  ),
  paragraph(
    (said) =>
      `9. It is further declared that neither the undersigned nor any member of my family mentioned above are entitled to any other form of travel concession by virtue of their past service in Railways or in any other Department or otherwise excluding my wife/husband (Any other relation also) who is employed in ${said('family_entitled')}. He/She has also not availed/will not be availing the Leave Travel Concession facility from his/her employer.`,
  ),
];

export const [LtcHometownScreen, LtcHometownMssScreen, LtcHometownFormScreen] = requestScreens({
  workflow: 'ltcHometown',
  process: ProcessId.ltcHometown,
  title: LTCHometown.title,
  routes: { own: 'ltcHometown', form: 'LtcHometownEncashmentForm' },
  own: ({ LtcStore }) => LtcStore.ltcHometown,
  waiting: ({ LtcStore }) => LtcStore.ltcHometownMss,
  card: {
    own: [lastingDocumentCell('Attachment', ({ details = {} }) => shownDocuments(details)[0])],
    waiting: [
      cell(LTCHometown.personalFileNo, 'personal_file_no'),
      cell(LTCHometown.availingLTCFor, ({ details }) =>
        String(details?.availing_type) === '1' ? 'Block Year' : 'Calender',
      ),
      statusCell,
      ...letter,
      cell('Remarks', 'remarks'),
      cell('Date', ({ details }) => dateFormat(details?.date_dated)),
      documentCells(({ details = {} }) => shownDocuments(details), { any: 'Attachment' }),
    ],
  },
  approval: {
    amount: sanctionedAmount(ServiceEnum.LtcHometownAmountUpdate, 'amount_num'),
  },
  form: {
    Model: LtcHometownDetails,
    fields,
    title: 'LTC Bharat Darshan Request',
    help: [ProcessId.ltcHometown, ProcessId.ltcHometownChange],
    done: {
      add: 'Ltc Hometown apply successfully. ',
      edit: 'Ltc Hometown updated successfully. ',
    },
  },
});

function shownDocuments(details: Json) {
  return documentsOf(details)
    .filter(({ path }) => path)
    .map(({ path, filename }) => ({ type: 'any', path, docName: filename }));
}
