import { reaction } from 'mobx';
import type { PickerOption } from '../../../components/common/forms/fields';
import { asTick } from '../../../core/answers';
import { readBound } from '../../../core/bound';
import { slashDate, toDay } from '../../../core/dates';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chooseStored, chosen, toOption } from '../../../workflow/options';
import { readDossier } from '../../../workflow/requests/dossier';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { employeeKeys } from '../employee';
import { DATA_DEVICE, documentOf, ENTITLEMENT, HANDSET, processOf } from './kinds';

/** Answers whose fields, stored keys and sent keys have the same names. */
const ANSWERS = [
  'subject',
  'amount',
  'bill_number',
  'remarks',
  'phone_model',
  'phone_ram',
  'phone_rom',
  'imei_number',
  'purchased_address',
] as const;

export const DOSSIER = 'handset_data_communication';

export interface Claim {
  request_for?: string | number;
  buy_back_request_for?: string;
  request_type?: string | number;
  bill_date?: string;
  from_date?: string;
  to_date?: string;
  entitled_amount?: string | number;
  dob?: string;
  doj?: string;
  retirement_date?: string;
  is_disclaimer?: string | number;
  handset_data_communication_uniq_id?: string;
  uploadDocument?: unknown;
}

export class HandsetReimburseDetails extends RequestModel<Claim> {
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  request_for: PickerOption[] = [];
  request_type = [toOption('First Time', '1'), toOption('Second Time', '2')];
  bill_date = '';
  for_month_in = '';
  to_date_in = '';
  entitled_amount: string | undefined = undefined;
  tele_bills: Attached | undefined = undefined;
  /** What is attached for one kind of claim stays with it while the other is chosen. */
  proof_of_payment: Attached | undefined = undefined;
  proof_of_buy_back: Attached | undefined = undefined;
  bills_claim: Attached | undefined = undefined;
  approval_of_ca: Attached | undefined = undefined;
  other: Attached | undefined = undefined;
  is_disclaimer = '1';
  private storedKind = '';

  get kind(): string {
    return String(chosen(this.request_for)?.value ?? '');
  }

  /** Whether a data device is the first one. Stored claims may never have told it. */
  get needsType(): boolean {
    return this.kind === DATA_DEVICE && this.storedKind !== DATA_DEVICE;
  }

  protected get process() {
    return processOf({ request_for: this.kind, request_type: chosen(this.request_type)?.value });
  }

  override async getRequest() {
    this.request_for = await this.options(ServiceEnum.HandsetDataCommunicationTypes, 'buy_back_request_for');
  }

  protected read() {
    const path = `${ServiceEnum.MobileHandsetReimbursementRequest}/${this.id}`;
    return this.load<Claim>(path, ({ List }) => Object(List)[0]);
  }

  protected fill(claim: Claim) {
    this.take(claim, ANSWERS);
    this.storedKind = String(claim.request_for ?? '');
    chooseStored(this.request_for, claim.request_for, claim.buy_back_request_for);
    choose(this.request_type, claim.request_type);
    this.bill_date = toDay(claim.bill_date);
    this.for_month_in = toDay(claim.from_date);
    this.to_date_in = toDay(claim.to_date);
    this.entitled_amount = String(claim.entitled_amount ?? '');
    this.dob = toDay(claim.dob);
    this.dateOfJoining = toDay(claim.doj);
    this.retirement_date = toDay(claim.retirement_date);
    this.is_disclaimer = asTick(claim.is_disclaimer);
    this.uniqueId = claim.handset_data_communication_uniq_id ?? '';
    for (const { type, path, docName } of readDossier(DOSSIER, claim.uploadDocument)) {
      const [slot] = documentOf(type, claim.request_for) ?? [];
      if (slot) this[slot] = storedDocument(path, docName);
    }
  }

  /** The entitlement is that of the kind chosen; a stored claim keeps its own until then. */
  override start() {
    reaction(
      () => this.kind,
      (kind) => {
        const entitled = ENTITLEMENT.get(this.designation.trim());
        if (entitled) this.entitled_amount = kind === HANDSET ? entitled[0] : entitled[1];
      },
    );
  }

  protected check() {
    const { amount, bill_number, remarks, phone_model, phone_ram, phone_rom } = this.answers(ANSWERS);
    const ofKind =
      this.kind === DATA_DEVICE
        ? [!this.needsType || chosen(this.request_type)]
        : [phone_model, phone_ram, phone_rom, this.proof_of_payment];
    const missing = this.mandatory(
      this.kind,
      amount,
      this.bill_date,
      bill_number,
      remarks,
      this.tele_bills,
      ...ofKind,
    );
    return missing && 'Fill All the Mandatory Filelds';
  }

  protected async send(mode: FormMode) {
    const isDevice = this.kind === DATA_DEVICE;
    // what was never asked for is left out; an answer that was emptied goes as an empty text
    const given = ANSWERS.map((id) => [id, readBound(this, id)]);
    const bills = await this.file(this.tele_bills);
    const documents = isDevice
      ? {
          tele_bills: bills,
          bills_claim: await this.file(this.bills_claim),
          approval_of_ca: await this.file(this.approval_of_ca),
        }
      : {
          bills,
          proof_of_payment: await this.file(this.proof_of_payment),
          proof_of_buy_back: await this.file(this.proof_of_buy_back),
        };
    const body = {
      request_type: isDevice ? chosen(this.request_type)?.value : '',
      ...employeeKeys(this, slashDate),
      request_for: chosen(this.request_for)?.value,
      ...Object.fromEntries(given),
      entitled_amount: this.entitled_amount,
      bill_date: slashDate(this.bill_date),
      from_date: slashDate(this.for_month_in),
      to_date: slashDate(this.to_date_in),
      is_disclaimer: this.is_disclaimer,
      ...documents,
      other: await this.file(this.other),
    };
    const path = ServiceEnum.MobileHandsetReimbursementRequest;
    return mode === 'add' ? this.call('post', path, body) : this.call('put', `${path}/${this.id}`, body);
  }
}
