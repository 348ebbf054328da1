import { ProcessId, StatusId } from '../../../core/constants';
import { dateFormat, toDay } from '../../../core/dates';
import { strings } from '../../../core/strings';
import {
  type CellOf,
  cell,
  dateCell,
  documentCell,
  itself,
  lastingDocumentCell,
  numbered,
  statusCell,
  tableCell,
} from '../../../workflow/requests/cells';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { inStatus, type Json } from '../../../workflow/requests/rows';
import { advanceOf } from './claim';
import { fields } from './fields';
import { SettlementInput } from './SettlementInput';
import { TravelEssModel } from './TravelEssModel';

const { Common, Reimbursement } = strings;
const { TravelReimburse } = Reimbursement;

const KINDS: Record<string, string> = { 1: 'Tour/Training', 2: 'LTC', 3: 'Transfer' };

const BILLS = 'employee_travel_allowance_dossier_path';

const dateOf = (key: string) => (record: Json) => toDay(record[key]) && dateFormat(record[key]);

const classes: CellOf = (row) =>
  tableCell(
    `Kind Of Journey I.E. Rail (Mail Or Passenger) Steamer, Air, \n\n${row.details?.mode_of_travel_name ?? ''}`,
    'kindjourney',
    [
      numbered,
      ['Class', 'class_of_travel'],
      ['Availed Class', 'availed_class'],
      ['Number Of Fares', 'fare_count'],
      ['Distance', 'distance_km'],
      ['Amount', 'total_amount'],
    ],
  )(row);

export const [TravelReimburseScreen, TravelReimburseMssScreen, TravelReimburseFormScreen] = requestScreens({
  workflow: 'travel',
  process: ProcessId.travelCard,
  title: TravelReimburse.title,
  routes: { own: 'travelReimburse', form: 'TravelForm' },
  own: ({ ReimbursementStore }) => ReimbursementStore.travelReimburseEss,
  waiting: ({ ReimbursementStore }) => ReimbursementStore.travelReimburseMss,
  card: {
    own: [lastingDocumentCell(Common.Attachment, BILLS, 'employee_travel_allowance_dossier_doc_name')],
    canEdit: inStatus(StatusId.reverted, StatusId.draft),
    waiting: [
      cell(Common.Designation, 'designation_name'),
      cell(Common.Division, 'division_name'),
      dateCell(Common.fromDate, 'for_month'),
      dateCell(Common.toDate, 'to_date'),
      cell(
        TravelReimburse.travelReimbursementFor,
        ({ details }) => KINDS[String(details?.travel_reimbursement_for)],
      ),
      cell(Common.billNo, 'bill_no'),
      statusCell,
      lastingDocumentCell(TravelReimburse.approvedTourDiary, 'travel_certificate'),
      lastingDocumentCell(TravelReimburse.respectiveBills, BILLS),
      documentCell(TravelReimburse.boardingPass, 'boarding_pass'),
      documentCell(Common.other, 'other'),
      tableCell('Particulars of Journey and Halts', 'journeyandhalts', [
        numbered,
        ['Type', ({ journeytype }) => (String(journeytype) === '1' ? 'Arrival' : 'Departure')],
        ['Station', 'station_name'],
        ['Date', dateOf('journey_date')],
        ['Hours', 'hour_travelled'],
      ]),
      classes,
      tableCell('', itself, [
        ['Money Rec. Tkt. Number', 'money_rec_tkt_no'],
        ['Reservation-Ticket/PNR Number', 'reserv_tkt_pnr_no'],
      ]),
      tableCell('Distance travelled by Rail/Road for which miles is admissible', 'railroad', [
        numbered,
        ['Ordinary Rates', 'ordinaryrate'],
        ['Other Rates', 'other_rate'],
        ['For Which Daily Allownace Is Admissible', 'daily_allowance_admissible'],
      ]),
      tableCell('', itself, [
        ['Daily Allowance Amount', 'daily_allowance_amount'],
        ['No. Of Days For Which Daily Allowance Is Claimed', 'no_day'],
      ]),
      tableCell('Actual expenses towards hotel', 'actualexpense', [
        numbered,
        ['Name of Hotel', 'hotel_name'],
        ['Bill No', 'bill_no'],
        ['Amount', 'bill_amount'],
        ['Bill Date', dateOf('to_date')],
      ]),
      tableCell('', itself, [
        ['Purpose Of Journey', 'purpose_of_journey'],
        ['One Month Basic Pay', 'one_month_basic_pay'],
        ['Remarks', 'remark'],
        ['Taxi Fare/Auto', 'taxi_fare_auto'],
        ['Railway, Aeroplane-Or Steamer Fare', 'fare'],
        ['Hotel Charge', 'hotel_charge'],
        ['Taxi Fare/Auto Road Mileage @', 'road_mileage'],
        ['Actual Expenses', 'net_expense'],
        ['Days For Which Daily @Rs.', 'days_for_daily'],
        ['Total', 'total'],
        ['Allowance Is Claimed', 'allowance_claimed'],
        ['Bill Number', 'bill_no'],
        ['@Rs.', 'rupees'],
        ['Deductions', 'deduction'],
        ['Advance Drawn', dateOf('advance_drawn')],
        ['Other Deductions', 'other_deductions'],
        ['Net Amount', 'net_amount'],
        ['Rupees', 'rupees_word'],
        ['Amount Approved', 'amount_approved'],
        ['Dated On', dateOf('date_dated')],
        ['Advance Of T.A Of Rs.', advanceOf],
        ['Effective Date', dateOf('effective_date')],
        ['Adjusted Vid Journal Entry No.', 'adjusted_entry'],
      ]),
    ],
  },
  approval: { Supplement: SettlementInput },
  form: {
    Model: TravelEssModel,
    fields,
    title: 'Travel Allowance Request',
    idIn: [],
    help: [ProcessId.travelCard, ProcessId.travelModeClass],
    drafts: ['add'],
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
