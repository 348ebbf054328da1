import { observable } from 'mobx';
import type { AddFormField, FieldList } from '../../../components/common/forms/fields';
import { strings } from '../../../core/strings';
import {
  choice,
  claimDisclaimer,
  dayFrom2000,
  declaration,
  digits,
  document,
  locked,
  lockedIf,
  longText,
  optional,
  text,
} from '../../../workflow/requests/formFields';
import { amount, carriage, DETAILS, halt, hotelBill, mileage, travelClass } from './sections';
import { Kind, type TravelEssModel } from './TravelEssModel';

const { approvedTourDiary, respectiveBills, boardingPass } = strings.Reimbursement.TravelReimburse;

const workedOut = (id: string, headerName: string) => locked(text(id, headerName, DETAILS));

const section = (id: string, title: string, form: AddFormField['form']): AddFormField => ({
  id,
  type: 'addForm',
  title,
  form,
});

export const fields = (claim: TravelEssModel): FieldList => [
  {
    id: 'date',
    type: 'from_to_date',
    fromKey: 'for_month_in',
    toKey: 'to_date_in',
    fromName: true,
    toName: true,
  },
  lockedIf(claim.isKindFixed, choice('travel_reimbursement_for_in', 'Travel Reimbursement For *')),
  {
    ...section('journey_and_halts_details', 'Particulars of Journey and Halts *', halt),
    require: true,
  },
  {
    id: 'travel_mainland_in',
    type: 'checkbox',
    name: 'Travel between the mainland and the A  & N group of island and Lakshadweep group of island.',
  },
  choice('kind_jour_class', 'Kind Of Journey I.E. Rail (Mail Or Passenger) Steamer, Air, Road *'),
  {
    ...section('kind_journey_details', 'Kind Of Journey *', () =>
      travelClass.map((field) => {
        if (field.id === 'class_id_in') return { ...field, data: claim.classes };
        return lockedIf(field.id === 'availed_class_in' && claim.travelMode?.label !== 'By Steamer', field);
      }),
    ),
    entry: () => {
      void claim.loadClasses();
      return observable({});
    },
  },
  optional(digits('money_rec_tkt_no', 'Money Rec. Tkt. Number ', DETAILS)),
  optional(digits('reserv_tkt_pnr_no', ' Reservation-Ticket/PNR number ', DETAILS)),
  section('rail_road_details', 'Distance travelled by Rail/Road for which miles is admissible', mileage),
  amount('daily_allowance_amount_in', 'Daily Allowance Amount *'),
  amount('no_day_in', 'No. Of Days For Which Daily Allowance Is Claimed *', 500),
  claim.kind === Kind.tour && {
    ...section('actual_expense_details', 'Actual expenses towards hotel', hotelBill),
    require: true,
  },
  claim.kind === Kind.transfer && {
    ...section('carriageTransportDetails', 'Carriage/transport', carriage),
    require: true,
  },
  longText('purpose_of_journey_in', 'Purpose of Journey *', 'Purpose of Journey ', 500),
  longText('remark_in', 'Remarks *', 'Remarks', 500),
  optional(amount('fare_in', 'Railway, Aeroplane-or Steamer Fare')),
  optional(amount('road_mileage_in', 'Taxi fare/Auto Road mileage @ ')),
  optional(amount('days_for_daily_in', 'Days for which daily @Rs.')),
  optional(amount('allowance_claimed_in', 'Allowance is claimed')),
  optional(amount('rupees_in', '@Rs.')),
  claim.kind === Kind.transfer && optional(amount('one_month_basic_pay', 'One Month Basic Pay', 8)),
  optional(amount('taxi_fare_auto', 'Taxi Fare/Auto', 8)),
  optional(amount('hotel_charge', 'Hotel Charge', 8)),
  workedOut('amount_approved_in', 'Actual Expenses *'),
  text('bill_no', 'Bill No *', 'Bill No'),
  optional(amount('deduction_in', 'Deductions')),
  {
    ...dayFrom2000('advance_drawn', 'Advance Drawn'),
    require: false,
    isNotrequire: true,
  },
  optional(amount('other_deductions_in', 'Other Deductions')),
  workedOut('net_amount_in', 'Net Amount'),
  workedOut('rupees_word_in', 'Rupees'),
  declaration('declare_short_route_in', 'The Journey was performed by the shortest route. *'),
  declaration(
    'declare_not_connected_in',
    'The place for which road mileage have been claimed in the bill are not connected directly or distance between the places for which road mileage is being claimed in the bill are correct to the best of my knowledge and belief. *',
  ),
  declaration(
    'declare_not_claim_higher_in',
    'I did not perform the road journeys for which mileage allowances has been claimed at the higher rates by taking a single seat in any public conveyance which piles regularly between fixed points and changes fixed rates or any other vehicle without payment of its hire charges thereof were borne by me. *',
  ),
  declaration(
    'declare_no_free_boarding_in',
    'I was not provided with any free boarding and lodging, free accommodation at the expenses of government. Local Body or Quorbel etc during the days for which T.A/D.A has been claimed in the bill. *',
  ),
  declaration(
    'checked_in',
    '(In the case of transfer T.A bill only) the family in respect of which T.A is claimed is wholly dependent upon me and that the actual expenses incurred towards the cost of transporting personal effects were not less then the same claimed. *',
  ),
  document('approvedTourDiary', approvedTourDiary),
  document('respectiveBills', respectiveBills),
  document('boardingPass', boardingPass),
  document('others', 'Other'),
  claimDisclaimer,
];
