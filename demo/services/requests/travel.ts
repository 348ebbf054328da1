/*
 * Handles claims for travel costs: applying, listing, viewing and settling them, and the choices
 * of travel mode and class. The usual routes do most of the work and get from here the form, a
 * further check and the shape of the answers. A claim is stored under the keys of the form, most
 * of which end in _in. On the way out these endings are cut and some values are added under other
 * names.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { type Fields, ok, refuseField, type Service } from '../../answers';
import { slashedDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { described } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The two keys that rows of every kind share, spread into each row's form below.
 */
const entry = { id: 'digits', is_active_in: ['1'] } as const;
/**
 * The form lets both values through. Which boxes really must be ticked is decided in check.
 */
const tick = ['0', '1'] as const;

/**
 * The form for all kinds of claim. Hotel bills and carriage are left open as 'any?' because their
 * rows depend on the kind, which this form cannot express; check looks at them afterwards.
 */
const body = {
  for_month_in: 'YYYY-MM-DD',
  to_date_in: 'YYYY-MM-DD',
  travel_reimbursement_for_in: ['1', '2', '3'],
  ta_advance_in: 'digits',
  kind_jour_class: 'digits',
  journey_and_halts_details: [
    {
      ...entry,
      journey_type_id_in: ['1', '2'],
      station_name_in: 'text',
      journey_date_in: 'YYYY-MM-DD',
      hour_travelled_in: 'text',
    },
  ],
  kind_journey_details: [
    {
      ...entry,
      class_id_in: 'number',
      class_of_travel: 'text',
      availed_class_in: 'number?',
      fare_count_in: 'number',
      distance_km: 'number?',
      total_amount_in: 'number',
    },
  ],
  rail_road_details: [
    {
      ...entry,
      ordinary_rate_in: 'number',
      other_rate_in: 'number',
      daily_allowance_admissible_in: 'number',
    },
  ],
  actual_expense_details: 'any?',
  transport_details: 'any?',
  daily_allowance_amount_in: 'number',
  no_day_in: 'number',
  purpose_of_journey_in: 'text',
  remark_in: 'text',
  amount_approved_in: 'number',
  net_amount_in: 'number',
  rupees_word_in: 'text',
  employee_ids: 'list',
  pay_scale_name_in: 'text?',
  declare_short_route_in: tick,
  declare_not_connected_in: tick,
  declare_not_claim_higher_in: tick,
  declare_no_free_boarding_in: tick,
  checkbox_in: tick,
  travel_mainland_in: tick,
  is_disclaimer: tick,
  reference_doc_number: 'text?',
  allowance_claimed_in: 'number?',
  bill_no: 'text',
  other_deductions_in: 'number',
  rupees_in: 'number?',
  road_mileage_in: 'number?',
  advance_drawn_in: 'YYYY-MM-DD?',
  fare_in: 'number?',
  days_for_daily_in: 'number?',
  deduction_in: 'number?',
  money_rec_tkt_no: 'text?',
  reserv_tkt_pnr_no: 'text?',
  one_month_basic_pay: 'number?',
  taxi_fare_auto: 'number?',
  hotel_charge: 'number?',
  travel_certificate: 'text',
  document_name: 'text',
  document_server_name: 'text',
  reference_doc: 'text',
  boarding_pass: 'text?',
  other: 'text?',
} as const;

/**
 * A row of actual_expense_details, asked for in claims of kind 1.
 */
const hotelBill = {
  ...entry,
  hotel_name_in: 'text',
  bill_no_in: 'text',
  bill_amount_in: 'number',
  to_date_in: 'YYYY-MM-DD',
} as const;

/**
 * A row of transport_details, asked for in claims of kind 3.
 */
const carriage = {
  ...entry,
  from_location_in: 'text',
  to_location_in: 'text',
  transport_expense_in: 'number',
  transport_bill_number_in: 'text',
} as const;

/** A claim has hotel bills or carriage as its kind wants it, and its sums are right. */
function check(claim: Stored<typeof body>): void {
  const kind = String(claim.travel_reimbursement_for_in);
  // A second pass through expect, now that the kind is known. Kind 1 must bring hotel rows and
  // kind 3 carriage rows; for kind 2 both stay open here and are refused below if present.
  expect(
    { hotels: claim.actual_expense_details, carriage: claim.transport_details },
    { hotels: kind === '1' ? [hotelBill] : 'any?', carriage: kind === '3' ? [carriage] : 'any?' },
  );
  // An empty list counts as present too, since an array is truthy; claims of other kinds have to
  // leave the key out.
  if (kind !== '1' && claim.actual_expense_details)
    refuseField('actual_expense_details', 'kind', 'No hotels.');
  if (kind !== '3' && claim.transport_details) refuseField('transport_details', 'kind', 'No carriage.');
  // Picks the four declare_ keys and checkbox_in. The keys travel_mainland_in and is_disclaimer do
  // not match, so they may be '0'. A new declaration is covered as soon as its key starts with
  // declare_.
  const declared = Object.entries(claim).filter(([key]) => /^(declare_|checkbox)/.test(key));
  for (const [key, value] of declared)
    if (value !== '1') refuseField(key, 'accepted', `The ${key} field must be accepted.`);
  // A missing deduction counts as 0. With 4000 approved and 250 deducted, the claim has to state
  // 3750 as its net amount. The form's values may be text, hence Number on both sides.
  const net = Number(claim.amount_approved_in) - Number(claim.deduction_in ?? 0);
  if (net !== Number(claim.net_amount_in)) refuseField('net_amount_in', 'sum', `The net amount is ${net}.`);
}

/**
 * The ids come from the positions, so By Train is 1 and Not Applicable is 5. Another order would
 * give stored claims another mode, since they keep the id in kind_jour_class.
 */
const modes = ['By Train', 'By Air', 'By Steamer', 'By Road', 'Not Applicable'].map((name, index) => ({
  id: index + 1,
  mode_of_travel_name: name,
}));

/**
 * Keyed by the ids of modes. Mode 5 has no entry, and its list of classes comes out empty.
 */
const classes: Record<string, string[]> = {
  1: ['First AC', 'Second AC', 'Third AC', 'Sleeper'],
  2: ['Economy', 'Business'],
  3: ['Upper Deck', 'Lower Deck'],
  4: ['Taxi', 'Bus'],
};

/**
 * Builds a claim that fits its own form, with the rows its kind needs spread in last. The amounts
 * agree: 3 days at 500, a fare of 1500 and 1000 for the hotel or the carriage make the 4000
 * approved. With no deduction the net amount is the same.
 */
const sample = (kind: '1' | '3', rows: Fields): Stored<typeof body> => ({
  for_month_in: '2026-11-16',
  to_date_in: '2026-11-18',
  travel_reimbursement_for_in: kind,
  ta_advance_in: '1',
  kind_jour_class: '1',
  journey_and_halts_details: [
    {
      id: '0',
      is_active_in: '1',
      journey_type_id_in: '2',
      station_name_in: 'New Delhi',
      journey_date_in: '2026-11-16',
      hour_travelled_in: '5',
    },
  ],
  kind_journey_details: [
    {
      id: '0',
      is_active_in: '1',
      class_id_in: '2',
      class_of_travel: 'Second AC',
      availed_class_in: undefined,
      fare_count_in: '1',
      distance_km: '510',
      total_amount_in: '1500',
    },
  ],
  rail_road_details: [],
  daily_allowance_amount_in: '500',
  no_day_in: '3',
  purpose_of_journey_in: 'Annual review at the regional office',
  remark_in: 'As approved',
  amount_approved_in: '4000',
  net_amount_in: '4000',
  rupees_word_in: 'Four Thousand',
  declare_short_route_in: '1',
  declare_not_connected_in: '1',
  declare_not_claim_higher_in: '1',
  declare_no_free_boarding_in: '1',
  checkbox_in: '1',
  travel_mainland_in: '0',
  is_disclaimer: '1',
  bill_no: 'TR-118',
  money_rec_tkt_no: 'EFT/2025-0091',
  other_deductions_in: '0',
  travel_certificate: 'samples/diary.pdf',
  document_name: 'bills.pdf',
  reference_doc: 'samples/bills.pdf',
  ...rows,
});

/**
 * One sample for each kind that needs rows of its own: hotel bills for kind 1, carriage for kind
 * 3.
 */
const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.travelCard,
  name: 'Travel Reimbursement',
  prefix: 'TR',
  hasDrafts: true,
  samples: [
    sample('1', {
      actual_expense_details: [
        {
          id: '0',
          is_active_in: '1',
          hotel_name_in: 'Hotel Ashok',
          bill_no_in: '771',
          bill_amount_in: '1000',
          to_date_in: '2026-11-18',
        },
      ],
    }),
    sample('3', {
      transport_details: [
        {
          id: '0',
          is_active_in: '1',
          from_location_in: 'New Delhi',
          to_location_in: 'Lucknow',
          transport_expense_in: '1000',
          transport_bill_number_in: 'C-12',
        },
      ],
    }),
  ],
});

/** The service keeps what it is sent without the ending of the keys; some have other names there. */
const kept = (fields: Fields): Fields =>
  Object.fromEntries(Object.entries(fields).map(([key, value]) => [key.replace(/_in$/, ''), value]));

/**
 * Anything but an array becomes an empty list, so a claim without hotel bills or carriage still
 * answers with lists. The function more gets the row with its original keys, and what it returns
 * wins over the shortened ones.
 */
const keptRows = (rows: unknown, more: (row: Fields) => Fields = () => ({})) =>
  (Array.isArray(rows) ? rows : []).map((row) => ({ ...kept(row), ...more(row) }));

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.TravelAllowance,
      body,
      check,
      // In detail, later keys replace earlier ones. The shortened data already holds for_month as
      // 2026-11-16, and the line after it puts 16/11/2026 in its place. The mode's name is looked
      // up by comparing ids as text, and is undefined if no mode has that id. The lists of rows go
      // out beside detail under names of their own.
      record: ({ data, employee, uniqueId }) => ({
        detail: [
          {
            ...described(employee),
            ...kept(data),
            employee_travel_allowance_uniq_id: uniqueId,
            for_month: slashedDate(data.for_month_in),
            to_date: slashedDate(data.to_date_in),
            mode_of_travel_name: modes.find(({ id }) => String(id) === String(data.kind_jour_class))
              ?.mode_of_travel_name,
            net_expense: data.amount_approved_in,
            total: data.amount_approved_in,
            employee_travel_allowance_dossier_path: data.reference_doc,
            employee_travel_allowance_dossier_doc_name: data.document_name,
          },
        ],
        journeyandhalts: keptRows(data.journey_and_halts_details, (row) => ({
          journeytype: row.journey_type_id_in,
          journey_date: slashedDate(String(row.journey_date_in)),
        })),
        kindjourney: keptRows(data.kind_journey_details),
        railroad: keptRows(data.rail_road_details, (row) => ({ ordinaryrate: row.ordinary_rate_in })),
        actualexpense: keptRows(data.actual_expense_details),
        transport_details: keptRows(data.transport_details),
      }),
      list: {
        filter: {
          process_status_id: 'number?',
          request_from_date: 'YYYY-MM-DD?',
          request_to_date: 'YYYY-MM-DD?',
        },
        names: { uniqueId: 'employee_travel_allowance_uniq_id' },
        // Adds the day of the request with slashes to each row of the list.
        more: ({ date }) => ({ request_date: slashedDate(date) }),
        // Puts the rows under the key List, with a capital letter.
        answer: (List) => ({ List }),
      },
    }),
    [`PATCH ${ServiceEnum.TravelAllowance}/:id`]: settles(claims, {
      id: 'number',
      amount_approved: 'number?',
      ta_advance: 'number',
      adjusted_entry: 'number?',
      date_dated: 'DD/MM/YYYY',
      effective_date: 'DD/MM/YYYY',
    }),
    [`GET ${ServiceEnum.ModeTravel}`]: () => ok(modes),
    [`GET ${ServiceEnum.ClassTravel}`]: ({ query }) => {
      // The mode is required; a query without it is refused by expect.
      const { mode_of_travel_id } = expect(query, { mode_of_travel_id: 'number' });
      // A mode without classes, such as 5, gives an empty list and no refusal.
      const names = classes[mode_of_travel_id] ?? [];
      // The ids start at 1 within each mode: 1 is Economy for mode 2 and Taxi for mode 4. A class
      // id therefore says nothing without its mode.
      return ok(names.map((class_of_travel, index) => ({ id: index + 1, class_of_travel })));
    },
  },
};
