import { Images } from '../../../assets/Images';
import type {
  FieldDescriptor,
  FieldList,
  FieldOf,
  PickerOption,
} from '../../../components/common/forms/fields';
import { formatDay } from '../../../core/dates';
import { strings } from '../../../core/strings';
import {
  choice,
  claimDisclaimer,
  closedIf,
  date,
  infoBlock,
  locked,
  lockedIf,
  longText,
  note,
  numeric,
  text,
} from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { type LtcHometownDetails, RequestFor } from './LtcHometownDetails';

const number = (id: string, headerName: string, placeHolder: string, maxLength = 500) => ({
  ...numeric(id, headerName, placeHolder),
  maxLength,
});

/** Closes a choice until another one has brought its options. It stays mandatory. */
const offered = (options: PickerOption[], field: FieldOf<'picker'>) =>
  lockedIf(options.length === 0, { ...field, waits: true });

/** The last day that the days of leave allow. */
function lastDay({ from_date, leave_applied }: LtcHometownDetails): string | undefined {
  const days = Number.parseInt(leave_applied, 10);
  if (!from_date || !days) return undefined;
  const [year = 0, month = 0, day = 0] = from_date.split('-').map(Number);
  return formatDay(new Date(year, month - 1, day + days), 'YYYY-MM-DD');
}

/** The request reads as the letter that it replaces. */
export const fields = (request: LtcHometownDetails, mode: FormMode): FieldList => {
  const { personal_file_no } = request.stored;
  /** An encashment is asked for without a journey. */
  const journey = <Field extends FieldDescriptor>(field: Field) => closedIf(request.isEncashment, field);
  const star = request.isSelfLeftOut ? '' : ' *';
  /** What only those tell who travel themselves. */
  const leave = <Field extends FieldOf<'input' | 'from_to_date'>>(field: Field) =>
    journey({ ...field, isNotrequire: request.isSelfLeftOut });
  return [
    !!personal_file_no &&
      infoBlock([strings.LTC.LTCHometown.personalFileNo, Images.PayScale, String(personal_file_no)]),
    choice('request_for', 'Request For *'),
    request.asksAvailing && choice('avail_type', 'Availing LTC For'),
    request.asksEmergencyExit && { id: 'emergency_exit', type: 'checkbox', name: 'Emergency Exit' },
    offered(
      request.block_year,
      choice(
        'block_year',
        'SUB:  PERMISSION TO AVAIL L.T.C. FOR VISITING HOME-TOWN/BHARAT DARSHAN FOR THE BLOCK OF YEAR *',
      ),
    ),
    request.asksExtended && closedIf(request.isExtendedClosed, choice('is_extended', 'Is Extended')),
    closedIf(request.isEncashment || request.kind === RequestFor.hometown, {
      ...choice(
        'visiting_city',
        'Sir,\n\n1. I intend to avail L.T.C (Home-Town/Bharat Darshan) for self and the members of my family for  visiting/in lieu of *',
      ),
      search: true,
      searchText: 'Search City',
      section: 'Journey',
    }),
    journey(text('visiting_location', 'For location *', 'Location')),
    offered(request.apply_block_year, choice('apply_block_year', 'For the block years *')),
    {
      id: 'detailsArra',
      section: 'Family',
      type: 'addViewFooter',
      title:
        '2 I hereby declare that I shall avail the Leave Travel Concession in respect of the following members of my family who are residing with me and are wholly dependent upon me:',
      require: true,
      checkBox: true,
      data: request.detailsArra,
    },
    journey(
      text(
        'spouse_employment',
        '3.It is further declared that my wife/husband who is employed in *',
        'Enter Company Name',
      ),
    ),
    note(
      'name_address2',
      'has not availed / will not be availing the L.T.C. facility from his/her employer.',
    ),
    journey(number('parent_income', '4. My Parent(s) monthly income is Rs. *', 'Value', 7)),
    {
      ...text(
        'entitle_class_for',
        '5. Road/Rail/Air Travel fare of the entitled class I/II for *',
        'Enter Value',
      ),
      editable: true,
      section: 'Fare and leave',
    },
    journey(number('entitle_amount', 'Is Rs. *', 'Value')),
    leave(number('leave_applied', `6. I have separately applied for${star}`, 'Number of Days', 3)),
    leave(text('leave_type', `Days leave${star}`, 'Leave type')),
    leave({
      id: 'leave_dates',
      type: 'from_to_date',
      fromKey: 'from_date',
      toKey: 'to_date',
      fromHeaderName: `From Date${star}`,
      toHeaderName: `To Date${star}`,
      toMaxDate: lastDay(request),
    }),
    note('check1', 'to undertake the journey on LTC (Bharat Darshan /Home Town).'),
    journey({
      ...number(
        'amount_num',
        '7. It is requested that the requisite sanction of availing the LTC (Bharat Darshan / Home Town) as per the above details may kindly be acorded and an amount of Rs. *',
        'Enter Amount',
        7,
      ),
      section: 'Amount',
    }),
    locked(text('amount_word', '(Rupees) *', 'Amount Word')),
    note('check2', 'may be advanced to me for the same.'),
    {
      ...note(
        'check3',
        '8. I undertake that the facts mentioned above about my family members and other dependents are correct and in case the same are found/proved incorrect at any stage in future, I would be liable to face dismissal from the services of the corporation.',
      ),
      section: 'Declaration',
    },
    text(
      'family_entitled',
      '9. It is further declared that neither the undersigned nor any member of my family mentioned above are entitled to any other form of travel concession by virtue of their past service in Railways or in any other Department or otherwise excluding my wife/husband (Any other relation also) who is employed in *',
      'Enter Company Name',
    ),
    note(
      'family_entitled1',
      'company. He/She has also not availed/will not be availing the Leave ravel Concession facility from his/her employer.',
    ),
    locked(date('date', 'Date *')),
    { id: 'attachment', type: 'multiAttachment', require: mode === 'add' },
    longText('remark', 'Remarks', 'Remarks', 500),
    claimDisclaimer,
  ];
};
