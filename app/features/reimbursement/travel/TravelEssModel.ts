import { reaction } from 'mobx';
import type { AddFormRow, PickerOption } from '../../../components/common/forms/fields';
import { plainRows } from '../../../components/common/forms/rows';
import { asList, asTick, GENERIC_FAILURE, isSuccess } from '../../../core/answers';
import { writeBound } from '../../../core/bound';
import { ProcessId, StatusId } from '../../../core/constants';
import { getDateDiffernce, toDay } from '../../../core/dates';
import { price_in_words, showToast } from '../../../core/Utils';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chooseByName, chooseStored, chosen, readOptions, toOption } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { readTravel, type TravelClaim } from './claim';
import { carriage, halt, hotelBill, mileage, sentRows, storedKey, storedRows, travelClass } from './sections';

/** What a claim is for. */
export const Kind = { tour: '1', concession: '2', transfer: '3' };

/** Answers that are sent only when there are any. */
const OPTIONAL = [
  'money_rec_tkt_no',
  'reserv_tkt_pnr_no',
  'fare_in',
  'road_mileage_in',
  'days_for_daily_in',
  'rupees_in',
  'one_month_basic_pay',
  'taxi_fare_auto',
  'hotel_charge',
  'deduction_in',
] as const;

const NEEDED = [
  'daily_allowance_amount_in',
  'no_day_in',
  'purpose_of_journey_in',
  'remark_in',
  'bill_no',
] as const;

/** Stored claims show these as "0" where there is no value. */
const NEVER_EMPTY: readonly string[] = [
  'daily_allowance_amount_in',
  'no_day_in',
  'road_mileage_in',
  'days_for_daily_in',
  'rupees_in',
  'bill_no',
  'deduction_in',
  'other_deductions_in',
];

const DECLARATIONS = [
  'declare_short_route_in',
  'declare_not_connected_in',
  'declare_not_claim_higher_in',
  'declare_no_free_boarding_in',
] as const;

export class TravelEssModel extends RequestModel<TravelClaim> {
  protected readonly process = ProcessId.travelCard;
  protected override readonly explains = ['message'] as const;
  for_month_in = '';
  to_date_in = '';
  travel_reimbursement_for_in = [
    toOption('Tour/Training', Kind.tour),
    toOption('LTC ', Kind.concession),
    toOption('Transfer ', Kind.transfer),
  ];
  /** A stored claim keeps its kind, for its rows are those of that kind. A draft may have none yet. */
  isKindFixed = false;
  /** The mode of travel. */
  kind_jour_class: PickerOption[] = [];
  /** The classes of that mode. */
  classes: PickerOption[] = [];
  journey_and_halts_details: AddFormRow[] = [];
  kind_journey_details: AddFormRow[] = [];
  rail_road_details: AddFormRow[] = [];
  actual_expense_details: AddFormRow[] = [];
  carriageTransportDetails: AddFormRow[] = [];
  daily_allowance_amount_in = '0';
  no_day_in = '0';
  rupees_in = '0';
  deduction_in = '0';
  one_month_basic_pay = '';
  advance_drawn = '';
  travel_mainland_in = '0';
  declare_short_route_in = '1';
  declare_not_connected_in = '1';
  declare_not_claim_higher_in = '1';
  declare_no_free_boarding_in = '1';
  checked_in = '1';
  is_disclaimer = '1';
  approvedTourDiary: Attached | undefined = undefined;
  respectiveBills: Attached | undefined = undefined;
  boardingPass: Attached | undefined = undefined;
  others: Attached | undefined = undefined;
  /** The record of a claim that is only looked at: its totals stand as they were sent. */
  private viewed: TravelClaim | undefined = undefined;

  get kind(): unknown {
    return chosen(this.travel_reimbursement_for_in)?.value;
  }

  get travelMode(): PickerOption | undefined {
    return chosen(this.kind_jour_class);
  }

  /** The actual expenses; empty while one of the amounts is no number. */
  get amount_approved_in(): string {
    if (!this.viewed) return written(this.expenses);
    // a manager puts the sum granted in place of the approved amount
    const { net_expense, amount_approved } = this.viewed;
    return String(net_expense || (amount_approved ?? '0'));
  }

  get net_amount_in(): string {
    return this.viewed ? String(this.viewed.net_amount ?? '0') : written(this.net);
  }

  get rupees_word_in(): string {
    return this.viewed ? String(this.viewed.rupees_word ?? '0') : price_in_words(this.net);
  }

  private get expenses(): number {
    const rows =
      sum(this.kind_journey_details, 'total_amount_in') +
      sum(this.actual_expense_details, 'bill_amount_in') +
      sum(this.carriageTransportDetails, 'transport_expense_in');
    return Number(this.daily_allowance_amount_in) * Number(this.no_day_in) + Number(this.rupees_in) + rows;
  }

  private get net(): number {
    return this.expenses - Number(this.deduction_in);
  }

  override async getRequest(mode: FormMode) {
    if (mode === 'view') return;
    const modes = await this.options(ServiceEnum.ModeTravel, 'mode_of_travel_name');
    // the last one is not for claims
    this.kind_jour_class = modes.slice(0, -1).map((option) => ({ ...option, value: String(option.value) }));
  }

  protected read() {
    return this.load<TravelClaim>(`${ServiceEnum.TravelAllowance}/${this.id}`, readTravel);
  }

  protected fill(claim: TravelClaim) {
    const read = (id: string) => String(claim[storedKey(id)] ?? '');
    this.viewed = claim;
    this.for_month_in = toDay(claim.for_month);
    this.to_date_in = toDay(claim.to_date);
    this.advance_drawn = toDay(claim.advance_drawn);
    choose(this.travel_reimbursement_for_in, claim.travel_reimbursement_for);
    this.isKindFixed = !!this.kind;
    const { mode_of_travel_name: travelMode } = claim;
    chooseByName(this.kind_jour_class, travelMode);
    if (!this.travelMode)
      chooseStored(this.kind_jour_class, claim.kind_jour_class || claim.ta_advance, travelMode);
    for (const id of [...NEEDED, ...OPTIONAL, 'allowance_claimed_in', 'other_deductions_in'])
      writeBound(this, id, read(id) || (NEVER_EMPTY.includes(id) ? '0' : ''));
    for (const id of [...DECLARATIONS, 'travel_mainland_in', 'is_disclaimer'])
      writeBound(this, id, asTick(claim[storedKey(id)]));
    this.checked_in = asTick(claim.checkbox);
    this.journey_and_halts_details = storedRows(halt, asList(claim.journeyandhalts));
    this.kind_journey_details = storedRows(travelClass, asList(claim.kindjourney));
    this.rail_road_details = storedRows(mileage, asList(claim.railroad));
    this.actual_expense_details = storedRows(hotelBill, asList(claim.actualexpense));
    this.carriageTransportDetails = storedRows(carriage, asList(claim.transport_details));
    this.approvedTourDiary = storedDocument(claim.travel_certificate, 'Approved Tour Doc');
    this.respectiveBills = storedDocument(claim.employee_travel_allowance_dossier_path, 'Bills');
    this.boardingPass = storedDocument(claim.boarding_pass, 'Boarding Pass Doc');
    this.others = storedDocument(claim.other, 'Other');
  }

  override start(mode: FormMode) {
    if (mode === 'view') return;
    this.viewed = undefined;
    reaction(
      () => this.kind,
      () => {
        // these belong to the former kind
        this.actual_expense_details = [];
        this.carriageTransportDetails = [];
        this.one_month_basic_pay = '';
      },
    );
    reaction(
      () => [this.for_month_in, this.to_date_in] as const,
      ([from, to]) => {
        if (from && to) this.no_day_in = String(getDateDiffernce(from, to) + 1);
      },
    );
    reaction(
      () => this.travelMode?.value,
      () => {
        this.classes = [];
        void this.loadClasses();
      },
      { fireImmediately: true },
    );
  }

  /** Loads the classes of the mode, unless they are there. */
  async loadClasses(): Promise<void> {
    const mode = this.travelMode?.value;
    if (!mode || this.classes.length) return;
    const answer = await this.call('get', `${ServiceEnum.ClassTravel}?mode_of_travel_id=${Number(mode)}`);
    if (mode !== this.travelMode?.value) return;
    if (isSuccess(answer)) this.classes = readOptions(answer.data, 'class_of_travel');
    else showToast(GENERIC_FAILURE);
  }

  protected check() {
    if (this.isDraft) return undefined;
    const isDeclared = [...DECLARATIONS, 'checked_in' as const].every((id) => this[id] === '1');
    return this.mandatory(
      this.for_month_in,
      this.to_date_in,
      this.kind,
      this.travelMode,
      ...Object.values(this.answers(NEEDED)),
      this.rupees_word_in.trim(),
      this.journey_and_halts_details,
      this.approvedTourDiary,
      this.respectiveBills,
      isDeclared || '',
    );
  }

  protected async send(mode: FormMode) {
    const travelMode = this.travelMode?.value;
    const period = { for_month_in: this.for_month_in, to_date_in: this.to_date_in };
    const given = trimmed({ ...this.answers(OPTIONAL), advance_drawn_in: this.advance_drawn });
    const filled = Object.entries(given).filter(([, answer]) => answer);
    const diary = await this.document(this.approvedTourDiary);
    const boardingPass = await this.document(this.boardingPass);
    const other = await this.document(this.others);
    const bills = await this.document(this.respectiveBills);
    const { allowance_claimed_in, other_deductions_in } = this.answers([
      'allowance_claimed_in',
      'other_deductions_in',
    ]);
    const body = {
      process_status_id: String(this.isDraft ? StatusId.draft : StatusId.pendingReview),
      // a draft may lack these: there is no empty day, kind or mode
      ...(Object.values(period).every(Boolean) && period),
      travel_reimbursement_for_in: this.kind,
      ta_advance_in: travelMode,
      kind_jour_class: travelMode,
      ...trimmed(this.answers(NEEDED)),
      amount_approved_in: this.amount_approved_in,
      net_amount_in: this.net_amount_in,
      rupees_word_in: this.rupees_word_in.trim(),
      employee_ids: [this.empMasterId],
      journey_and_halts_details: sentRows(this.journey_and_halts_details),
      kind_journey_details: sentRows(this.kind_journey_details),
      rail_road_details: sentRows(this.rail_road_details),
      ...(this.kind === Kind.tour && { actual_expense_details: sentRows(this.actual_expense_details) }),
      ...(this.kind === Kind.transfer && { transport_details: sentRows(this.carriageTransportDetails) }),
      pay_scale_name_in: '',
      ...this.answers([...DECLARATIONS, 'travel_mainland_in', 'is_disclaimer']),
      checkbox_in: this.checked_in,
      reference_doc_number: mode === 'add' ? '' : '1',
      allowance_claimed_in,
      other_deductions_in: other_deductions_in.trim() || '0',
      ...Object.fromEntries(filled),
      travel_certificate: diary?.path,
      boarding_pass: boardingPass?.path,
      other: other?.path,
      ...(bills && {
        document_name: bills.filename,
        document_server_name: ACTIVE_HOST,
        reference_doc: bills.path,
      }),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.TravelAllowance, body);
    return this.call('put', `${ServiceEnum.TravelAllowance}/${this.id}`, body);
  }
}

/** An amount in full, as it was worked out. */
const written = (amount: number) => (Number.isNaN(amount) ? '' : String(amount));

const trimmed = (answers: Record<string, string>) =>
  Object.fromEntries(Object.entries(answers).map(([id, answer]) => [id, answer.trim()]));

const sum = (rows: AddFormRow[], id: string) =>
  plainRows(rows).reduce((total, row) => total + Number(row[id] ?? 0), 0);
