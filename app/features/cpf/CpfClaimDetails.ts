import { reaction } from 'mobx';
import type { PickerOption } from '../../components/common/forms/fields';
import { asList, asTick, type Flag, type Listed } from '../../core/answers';
import { isEmpty, writeBound } from '../../core/bound';
import { ProcessId } from '../../core/constants';
import { toDay, today } from '../../core/dates';
import type { RootStore } from '../../RootStore';
import { ServiceEnum } from '../../services/ServiceEnum';
import { choose, chooseStored, chooseYesOrNo, chosen, toOption } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
  Unavailable,
} from '../../workflow/requests/RequestModel';
import type { Json } from '../../workflow/requests/rows';

interface StoredFile {
  cpf_settlement_dossier_doc_name?: string;
  cpf_settlement_dossier_path?: string;
}

interface Claim extends StoredFile {
  id?: string | number;
  cpf_settlement_uniq_id?: string;
  is_tenure?: Flag;
  claim_type_id?: string | number;
  cpf_claim_type?: { claim_type_name?: string } | null;
  purpose_cpf_withdraw_id?: string | number;
  purpose_of_cpf_withdraw?: { cpf_withdraw_reason?: string } | null;
  temp_advance?: string | number;
  attachments?: Listed<StoredFile>;
}

/** What is typed, or known from the employee's records. The claim keeps it under the same keys. */
const TEXTS = [
  'member_name',
  'designation_posting',
  'father_name',
  'basic_pay',
  'cpf',
  'UAN',
  'mobile_no',
  'aadhar_no',
  'pan_card',
  'other_purpose',
  'amount',
  'installment',
  'advance_amount',
  'amount_repaid',
  'balance_amount',
  'amount_previously',
] as const;
const DAYS = ['dob', 'doj', 'retirement_date'] as const;
const CHOICES = ['is_tenure', 'claim_type_id', 'purpose_cpf_withdraw_id', 'temp_advance'] as const;
const DECLARATIONS = ['declared_not_employed', 'declared_liable', 'certified_true'] as const;

/** The claim whose amount and purpose are fixed. */
const FIXED_CLAIM = '1';
const OTHER_PURPOSE = '6';

/** Three months of basic pay with dearness allowance, to the last decimal. */
const fixedAmount = (basic: number) => 3 * (basic + (18.4 * basic) / 100);

export class CpfClaimDetails extends RequestModel<Claim> {
  protected readonly process = ProcessId.cpfClaim;
  protected override readonly needs = ['master'] as const;
  protected override readonly explains = ['rule'] as const;
  is_tenure = [toOption('Yes', '1'), toOption('No', '0')];
  claim_type_id: PickerOption[] = [];
  member_name = '';
  designation_posting = '';
  father_name = '';
  basic_pay = '';
  cpf = '';
  UAN = '';
  mobile_no = '';
  aadhar_no = '';
  doj = '';
  pan_card = '';
  purpose_cpf_withdraw_id: PickerOption[] = [];
  other_purpose = '';
  amount = '';
  installment = '';
  /** The service counts "Yes" as 0. */
  temp_advance = [toOption('Yes', '0'), toOption('No', '1')];
  advance_amount = '';
  amount_repaid = '';
  balance_amount = '';
  amount_previously = '';
  attachments: Attached | undefined = undefined;
  declared_not_employed = '0';
  declared_liable = '0';
  certified_true = '0';

  private purposes: PickerOption[] = [];
  private employee: Json = {};
  private storedId = '';

  constructor(store: RootStore) {
    super(store);
    choose(this.temp_advance, '1');
  }

  /** With less than five years of service, tax is deducted, which needs the PAN. */
  get isShortService(): boolean {
    const [year, ...monthAndDay] = toDay(this.doj).split('-');
    return !!year && [Number(year) + 5, ...monthAndDay].join('-') > today();
  }

  get hasOtherPurpose(): boolean {
    return String(chosen(this.purpose_cpf_withdraw_id)?.value) === OTHER_PURPOSE;
  }

  override async getRequest() {
    const { Corehr } = this.store;
    const [purposes, types, employee] = await Promise.all([
      this.options(ServiceEnum.ClaimAppliedFor, 'cpf_withdraw_reason'),
      this.options(ServiceEnum.PurposeOfClaim, 'claim_type_name'),
      Corehr.employeeDetailApi(this.empMasterId),
      Corehr.getUserBenefits(),
    ]);
    if (!employee) throw new Unavailable(ServiceEnum.EmployeeList);
    this.purposes = purposes;
    this.offer(purposes, purposes[0]);
    this.claim_type_id = types;
    this.employee = employee;
    this.doj = toDay(Corehr.userBenefits.date_of_joining ?? this.dateOfJoining);
  }

  protected read() {
    return this.load<Claim>(`${ServiceEnum.CpfDetails}/${this.id}`);
  }

  protected fill(claim: Claim) {
    this.take(claim, TEXTS);
    for (const id of DECLARATIONS) this[id] = asTick(Reflect.get(claim, id));
    chooseYesOrNo(this.is_tenure, claim.is_tenure);
    chooseStored(this.claim_type_id, claim.claim_type_id, claim.cpf_claim_type?.claim_type_name);
    const purpose = claim.purpose_of_cpf_withdraw?.cpf_withdraw_reason;
    chooseStored(this.purpose_cpf_withdraw_id, claim.purpose_cpf_withdraw_id, purpose);
    if (!isEmpty(claim.temp_advance)) choose(this.temp_advance, claim.temp_advance);
    this.uniqueId = claim.cpf_settlement_uniq_id ?? '';
    this.storedId = String(claim.id ?? this.id);
    const file = asList(claim.attachments)[0] ?? claim;
    this.attachments = storedDocument(file.cpf_settlement_dossier_path, file.cpf_settlement_dossier_doc_name);
  }

  override start() {
    this.showProfile();
    reaction(
      () => chosen(this.claim_type_id)?.value,
      (type) => this.followType(String(type)),
    );
  }

  protected check() {
    return this.mandatory(
      this.father_name,
      chosen(this.purpose_cpf_withdraw_id),
      this.amount,
      chosen(this.temp_advance),
      !this.hasOtherPurpose || this.other_purpose,
    );
  }

  protected async send(mode: FormMode) {
    const choices = CHOICES.map((id) => [id, chosen(this[id])?.value]);
    const days = DAYS.map((id) => [id, toDay(this[id])]);
    const answers = [...Object.entries(this.answers(TEXTS)), ...choices, ...days];
    const document = await this.document(this.attachments);
    const file = { file_name: document?.filename ?? '', file_path: document?.path ?? '' };
    const body = {
      ...Object.fromEntries(
        answers.filter(([, value]) => !isEmpty(value)).map(([id, value]) => [id, String(value)]),
      ),
      ...this.answers(DECLARATIONS),
      user_id: this.empMasterId,
    };
    if (mode === 'add') {
      const attachments = document && { attachments: [file] };
      return this.call('post', ServiceEnum.CpfDetails, { ...body, ...attachments });
    }
    const path = `${ServiceEnum.CpfDetails}/${this.id}`;
    return this.call('put', path, { ...body, attachments: [file], cpfSettlementRequestId: this.storedId });
  }

  /** What the records know of the employee today holds; only the father's name stays as it was claimed. */
  private showProfile(): void {
    const { designation, office, employee } = this;
    const known = {
      member_name: this.empName,
      designation_posting: designation && `${designation} & ${office}`,
      father_name: this.father_name || this.fatherName,
      basic_pay: this.basicSalery,
      cpf: this.cpfNumber,
      UAN: employee.uan,
      mobile_no: employee.mobile_no,
      aadhar_no: employee.aadhar_no,
      pan_card: employee.pan_no,
    };
    for (const [id, value] of Object.entries(known)) if (value) writeBound(this, id, String(value));
  }

  private followType(type: string): void {
    const [first, ...others] = this.purposes;
    if (type === FIXED_CLAIM) {
      this.offer(first ? [first] : [], first);
      this.amount = String(fixedAmount(Number(this.presentPay)) || '');
    } else {
      this.offer(others);
      this.amount = '';
    }
  }

  private offer(purposes: PickerOption[], preset?: PickerOption): void {
    this.purpose_cpf_withdraw_id = purposes.map((purpose) => ({ ...purpose }));
    choose(this.purpose_cpf_withdraw_id, preset?.value);
  }
}
