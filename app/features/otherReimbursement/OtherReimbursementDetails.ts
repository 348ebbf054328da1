import type { AddFormRow } from '../../components/common/forms/fields';
import { plainRows, rowOf, type StoredTotal, totalOf } from '../../components/common/forms/rows';
import { listed } from '../../components/common/forms/useFieldList';
import { asList, asTick, type Listed } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import { expenseFields } from './expense';

interface Claim {
  bill_no?: string | number;
  total_amount?: string | number;
  bill?: string;
  other?: string;
  declaration?: string | number;
  is_disclaimer?: string | number;
  employee_other_allowance_uniq_id?: string;
}

interface Stored {
  detail: Listed<Claim>;
  /** The months read MM/YYYY. */
  otherAllowance?: Listed<{
    for_period?: string;
    to_period?: string;
    othername?: string;
    bill_amount?: string | number;
  }>;
}

/** The service asks for a period of the claim itself, which only its expenses have. */
const NO_PERIOD = '1970-01-01';

export class OtherReimbursementDetails extends RequestModel<Stored> {
  protected readonly process = ProcessId.otherReimbursement;
  protected override readonly needs = ['housing'] as const;
  protected override readonly explains = ['message'] as const;
  otherReimbursementDetails: AddFormRow[] = [];
  billNo = '';
  bills: Attached | undefined = undefined;
  other: Attached | undefined = undefined;
  declaration = '0';
  disclaimer = '1';
  private stored: StoredTotal | undefined = undefined;

  get totalAmount(): string {
    return totalOf(this.otherReimbursementDetails, 'amount', this.stored);
  }

  protected read() {
    const path = `${ServiceEnum.otherReimbursement}/${this.id}`;
    return this.load<Stored>(path, (data) => asList(Object(data.detail)).length && data);
  }

  protected fill({ detail, otherAllowance }: Stored) {
    const [claim = {}] = asList(detail);
    this.otherReimbursementDetails = asList(otherAllowance).map((expense) =>
      rowOf(listed(expenseFields({})), {
        fromMonthYear: expense.for_period,
        toMonthYear: expense.to_period,
        otherReimbursement: expense.othername,
        amount: expense.bill_amount,
      }),
    );
    this.stored = { total: claim.total_amount, rows: [...this.otherReimbursementDetails] };
    this.billNo = String(claim.bill_no ?? '');
    this.bills = storedDocument(claim.bill);
    this.other = storedDocument(claim.other);
    this.declaration = asTick(claim.declaration);
    this.disclaimer = asTick(claim.is_disclaimer);
    this.uniqueId = claim.employee_other_allowance_uniq_id ?? '';
  }

  protected check() {
    const isDeclared = this.declaration === '1' || undefined;
    return this.mandatory(this.otherReimbursementDetails, this.bills, isDeclared, this.billNo);
  }

  protected async send(mode: FormMode) {
    const body = {
      employee_ids: [this.empMasterId],
      other_allowance_detail: plainRows(this.otherReimbursementDetails).map((expense) => ({
        for_period_in: expense.fromMonthYear,
        to_period_in: expense.toMonthYear,
        other_name_in: expense.otherReimbursement,
        bill_amount_in: expense.amount,
      })),
      for_period: NO_PERIOD,
      to_period: NO_PERIOD,
      bill_no: this.billNo,
      total_amount_in: this.totalAmount,
      reference_doc_number: '',
      document_name: '',
      reference_doc: '',
      grade: this.gradeName,
      document_server_name: ACTIVE_HOST,
      declaration_in: this.declaration,
      is_disclaimer: this.disclaimer,
      bills: (await this.document(this.bills))?.path,
      other: (await this.document(this.other))?.path,
    };
    if (mode === 'add') return this.call('post', ServiceEnum.otherReimbursement, body);
    return this.call('put', `${ServiceEnum.otherReimbursement}/${this.id}`, body);
  }
}
