import { asTick } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { toDay, yearSlashDate } from '../../../core/dates';
import type { RootStore } from '../../../RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { readDossier } from '../../../workflow/requests/dossier';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { employeeKeys } from '../employee';

/** What the organisation pays for a briefcase at most. Others are entitled to none. */
const ENTITLEMENT = new Map([
  ['Chairman & Managing Director', '10000'],
  ['Executive Director', '6500'],
  ['Chief General Manager', '6500'],
  ['General Manager', '5000'],
  ['Deputy General Manager', '5000'],
  ['Assistant General Manager', '4000'],
  ['Manager', '4000'],
]);

export const DocumentType = { bills: '2675', undertaking: '2676', other: '2677' };

/** Answers whose fields and stored keys have the same names. */
const ANSWERS = ['subject', 'entitled_amount', 'amount', 'bill_number', 'remarks'] as const;

interface Claim {
  bill_Date?: string;
  purchase_name_address?: string;
  undertaking?: string | number;
  is_disclaimer?: string | number;
  dob?: string;
  retirement_date?: string;
  briefcase_reimbursement_uniq_id?: string;
}

type Stored = { 0: Claim; dossier?: unknown };

export class BriefCaseDetails extends RequestModel<Stored> {
  protected readonly process = ProcessId.briefCase;
  protected override readonly explains = ['message'] as const;
  subject = '';
  entitled_amount: string | undefined = undefined;
  amount = '';
  bill_date = '';
  bill_number = '';
  purchased_address = '';
  remarks = '';
  bills_attachment: Attached | undefined = undefined;
  Other: Attached | undefined = undefined;
  undertaking = '0';
  is_disclaimer = '1';

  constructor(store: RootStore) {
    super(store);
    this.entitled_amount = ENTITLEMENT.get(this.designation.trim());
  }

  protected read() {
    const path = `${ServiceEnum.briefcaseReimbursement}/${this.id}`;
    return this.load<Stored>(path, (data) => data[0] && data);
  }

  protected fill({ 0: claim, dossier }: Stored) {
    this.take(claim, ANSWERS);
    this.bill_date = toDay(claim.bill_Date);
    this.purchased_address = claim.purchase_name_address ?? '';
    this.undertaking = asTick(claim.undertaking);
    this.is_disclaimer = asTick(claim.is_disclaimer);
    this.dob = toDay(claim.dob);
    this.retirement_date = toDay(claim.retirement_date);
    this.uniqueId = claim.briefcase_reimbursement_uniq_id ?? '';
    for (const { type, path, serverName, docName } of readDossier('briefcase_reimbursement', dossier)) {
      const document = storedDocument(path, serverName || docName);
      if (type === DocumentType.bills) this.bills_attachment = document;
      if (type === DocumentType.other) this.Other = document;
    }
  }

  /** The undertaking is given anew each time a claim is sent. */
  override start(mode: FormMode) {
    if (mode === 'edit') this.undertaking = '0';
  }

  protected check(mode: FormMode) {
    const missing = this.mandatory(
      this.subject,
      this.amount,
      this.bill_date,
      this.bill_number,
      this.bills_attachment,
      this.purchased_address,
      this.remarks,
    );
    if (missing) return mode === 'edit' ? 'Fill All the Mandatory Filelds' : missing;
    return this.undertaking === '1' ? undefined : 'Please accept Undertaking';
  }

  protected async send(mode: FormMode) {
    const body = {
      employee_master_id: this.empMasterId,
      ...employeeKeys(this, yearSlashDate),
      entitled_amount: this.entitled_amount,
      amount: this.amount,
      subject: this.subject,
      bill_date: yearSlashDate(this.bill_date),
      bill_number: this.bill_number,
      purchase_name_address: this.purchased_address,
      remarks: this.remarks,
      undertaking: this.undertaking,
      is_disclaimer: this.is_disclaimer,
      bills: await this.file(this.bills_attachment),
      other: await this.file(this.Other),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.briefcaseReimbursement, body);
    return this.call('put', `${ServiceEnum.briefcaseReimbursement}/${this.id}`, body);
  }
}
