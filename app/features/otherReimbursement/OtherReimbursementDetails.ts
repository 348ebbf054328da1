import type { AddFormRow } from '../../components/common/forms/fields';
import { plainRows, rowOf, wholeSum } from '../../components/common/forms/rows';
import { listed } from '../../components/common/forms/useFieldList';
import { asList } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import { expenseFields } from './expense';

interface Stored {
  detail: [
    {
      bill_no?: string | number;
      bill?: string;
      other?: string;
      declaration?: string | number;
      is_disclaimer?: string | number;
      employee_other_allowance_uniq_id?: string;
    },
  ];
  /** The months read MM/YYYY. */
  otherAllowance?: {
    for_period?: string;
    to_period?: string;
    othername?: string;
    bill_amount?: string | number;
  }[];
}

/** The service asks for a period of the claim itself, which only its expenses have. */
const NO_PERIOD = '1970-01-01';

export class OtherReimbursementDetails extends RequestModel<Stored> {
  protected readonly process = ProcessId.otherReimbursement;
  protected override readonly needs = ['housing'] as const;
  otherReimbursementDetails: AddFormRow[] = [];
  billNo = '';
  bills: Attached | undefined = undefined;
  other: Attached | undefined = undefined;
  declaration = '0';
  disclaimer = '1';

  get totalAmount(): string {
    return String(wholeSum(this.otherReimbursementDetails, 'amount'));
  }

  protected read() {
    const path = `${ServiceEnum.otherReimbursement}/${this.id}`;
    return this.load<Stored>(path, (data) => Object(data.detail)[0] && data);
  }

  protected fill({ detail: [claim], otherAllowance }: Stored) {
    this.otherReimbursementDetails = asList(otherAllowance).map((expense) =>
      rowOf(listed(expenseFields({})), {
        fromMonthYear: expense.for_period,
        toMonthYear: expense.to_period,
        otherReimbursement: expense.othername,
        amount: expense.bill_amount,
      }),
    );
    this.billNo = String(claim.bill_no ?? '');
    this.bills = storedDocument(claim.bill);
    this.other = storedDocument(claim.other);
    this.declaration = String(claim.declaration ?? '0');
    this.disclaimer = String(claim.is_disclaimer ?? '0');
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
