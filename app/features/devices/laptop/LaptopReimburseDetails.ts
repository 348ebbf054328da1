import type { PickerOption } from '../../../components/common/forms/fields';
import { asTick } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate, toDay } from '../../../core/dates';
import type { RootStore } from '../../../RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chosen } from '../../../workflow/options';
import { readDossier } from '../../../workflow/requests/dossier';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { employeeKeys } from '../employee';

/** What the organisation pays for a laptop at most. Others are entitled to none. */
const ENTITLEMENT = new Map([
  ['Executive Director', 'on actual'],
  ['Chairman & Managing Director', 'on actual'],
  ['Chief Visionary officer', 'on actual'],
  ['General Manager', '70000'],
  ['Chief General Manager', '70000'],
  ['Deputy General Manager', '50000'],
  ['Assistant General Manager', '50000'],
]);

/** The yearly maintenance of a laptop whose warranty has expired; anything else is the laptop itself. */
const MAINTENANCE = '2';

/** Answers whose fields, stored keys and sent keys have the same names. */
const ANSWERS = [
  'laptop_model',
  'laptop_ram',
  'laptop_rom',
  'bill_number',
  'amount',
  'approved_amount',
  'amc_amount',
  'remarks',
] as const;

export const DOSSIER = 'laptop_reimbursement';
const DOCUMENTS = {
  2671: 'bill',
  2672: 'proof_of_payment',
  2673: 'proof_of_buy_back',
  2674: 'other',
} as const;

interface Claim {
  id?: number;
  request_for?: string | number;
  request_for_name?: string;
  bill_date?: string;
  entitled_amount?: string | number;
  request_date?: string;
  laptop_reimbursement_uniq_id?: string;
  dob?: string;
  retirement_date?: string;
  is_disclaimer?: string | number;
  attachment?: unknown;
}

export class LaptopReimburseDetails extends RequestModel<Claim> {
  protected readonly process = ProcessId.laptopReimburse;
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  request_for: PickerOption[] = [];
  entitled_amount: string | undefined = undefined;
  bill_date = '';
  bill: Attached | undefined = undefined;
  proof_of_payment: Attached | undefined = undefined;
  proof_of_buy_back: Attached | undefined = undefined;
  other: Attached | undefined = undefined;
  is_disclaimer = '1';
  private stored: Claim = {};

  constructor(store: RootStore) {
    super(store);
    this.entitled_amount = ENTITLEMENT.get(this.designation.trim());
  }

  get isMaintenance(): boolean {
    return String(chosen(this.request_for)?.value) === MAINTENANCE;
  }

  override async getRequest() {
    this.request_for = await this.options(ServiceEnum.LaptopReqFor, 'request_for');
  }

  protected read() {
    return this.load<Claim>(`${ServiceEnum.laptopReimbursement}/${this.id}`, ({ 0: claim }) => claim);
  }

  protected fill(claim: Claim) {
    this.stored = claim;
    this.take(claim, ANSWERS);
    chooseStored(this.request_for, claim.request_for, claim.request_for_name);
    this.entitled_amount = String(claim.entitled_amount ?? '');
    this.bill_date = toDay(claim.bill_date);
    this.dob = toDay(claim.dob);
    this.retirement_date = toDay(claim.retirement_date);
    this.is_disclaimer = asTick(claim.is_disclaimer);
    this.uniqueId = claim.laptop_reimbursement_uniq_id ?? '';
    for (const { type, path, docName } of readDossier(DOSSIER, claim.attachment)) {
      const slot = DOCUMENTS[Number(type) as keyof typeof DOCUMENTS];
      if (slot) this[slot] = storedDocument(path, docName);
    }
  }

  protected check() {
    const { approved_amount, amc_amount, ...always } = this.answers(ANSWERS);
    return this.mandatory(
      chosen(this.request_for),
      this.bill,
      this.proof_of_payment,
      this.bill_date,
      ...Object.values(always),
      ...(this.isMaintenance ? [approved_amount, amc_amount] : []),
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      ...employeeKeys(this, slashDate),
      request_for: chosen(this.request_for)?.value,
      ...this.answers(ANSWERS),
      bill_date: slashDate(this.bill_date),
      entitled_amount: this.entitled_amount,
      is_disclaimer: this.is_disclaimer,
      bill: (await this.file(this.bill)) ?? {},
      proof_of_payment: (await this.file(this.proof_of_payment)) ?? {},
      proof_of_buy_back: (await this.file(this.proof_of_buy_back)) ?? {},
      other: (await this.file(this.other)) ?? {},
      office_id: this.officeId,
    };
    if (mode === 'add') return this.call('post', ServiceEnum.laptopReimbursement, body);
    return this.call('put', `${ServiceEnum.laptopReimbursement}/${this.id}`, {
      ...body,
      request_id: this.stored.id ?? this.id,
      request_date: slashDate(this.stored.request_date),
      request_uniq_id: this.uniqueId,
    });
  }
}
