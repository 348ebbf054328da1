import type { PickerOption } from '../../components/common/forms/fields';
import type { Explanation } from '../../core/answers';
import { isEmpty } from '../../core/bound';
import { ProcessId } from '../../core/constants';
import { toDay } from '../../core/dates';
import { ServiceEnum } from '../../services/ServiceEnum';
import { choose, chosen } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';

interface Advance {
  reason_type_id?: string | number;
  advance_amount?: string | number;
  no_of_instalments?: string | number;
  remark?: string;
  request_date?: string;
  dossier_id?: string | number | null;
  sanction_amount?: string | number | null;
  fund_available?: string | number | null;
  benevolent_fund_dossier_path?: string;
  benevolent_fund_dossier_doc_name?: string;
}

const TYPED = ['advance_amount', 'no_of_instalments', 'remark'] as const;

const NO_DOCUMENT = { document_name: '', document_path: '', document_server_name: '' };

/** Whether the fund can pay, as the service keeps it. */
export const FundAvailable = { yes: '1', no: '2' };

export class BenevolentModelDetails extends RequestModel<Advance> {
  protected readonly process = ProcessId.benevolent;
  protected override readonly needs = ['master', 'profile'] as const;
  reason_type_id: PickerOption[] = [];
  advance_amount = '';
  no_of_instalments = '';
  remark = '';
  attachment: Attached | undefined = undefined;
  sanction = '--';
  fund = '--';
  /** What an update hands back as it was. */
  private stored: Advance = {};

  override async getRequest() {
    this.reason_type_id = await this.options(ServiceEnum.benevolentFundReasons, 'reason_type');
  }

  protected read() {
    return this.load<Advance>(`${ServiceEnum.benevolentFund}/${this.id}`);
  }

  protected fill(advance: Advance) {
    this.stored = advance;
    this.take(advance, TYPED);
    choose(this.reason_type_id, advance.reason_type_id);
    this.attachment = storedDocument(
      advance.benevolent_fund_dossier_path,
      advance.benevolent_fund_dossier_doc_name,
    );
    if (!isEmpty(advance.sanction_amount)) this.sanction = String(advance.sanction_amount);
    if (!isEmpty(advance.fund_available))
      this.fund = String(advance.fund_available) === FundAvailable.yes ? 'Yes' : 'No';
  }

  protected override explainedBy(mode: FormMode): readonly Explanation[] {
    return mode === 'add' ? [] : ['message'];
  }

  protected check() {
    return this.mandatory(chosen(this.reason_type_id), ...TYPED.map((id) => this[id].trim()));
  }

  protected async send(mode: FormMode) {
    const body = {
      employee_master_id: this.empMasterId,
      designation_id: this.designationId,
      designation_name: this.designation,
      division_id: this.divisionId,
      division_name: this.divisionName,
      cpf_no: this.cpfNumber,
      doj: this.dateOfJoining,
      appointment_type: this.joiningModeName,
      basic_pay: this.basicSalery,
      bank_acc_no: this.bankAccountNumber,
      reason_type_id: chosen(this.reason_type_id)?.value,
      advance_amount: this.advance_amount.trim(),
      no_of_instalments: this.no_of_instalments.trim(),
      remark: this.remark.trim(),
      ...NO_DOCUMENT,
      ...(await this.documentKeys(this.attachment, 'filename')),
    };
    if (mode === 'add') {
      const blanks = { benevolent_fund_master_id: null, reason_other: null };
      return this.call('post', ServiceEnum.benevolentFund, {
        ...body,
        ...blanks,
        request_date: this.presentDay,
      });
    }
    const { request_date, dossier_id } = this.stored;
    const path = `${ServiceEnum.benevolentFund}/${this.uniqueId}`;
    return this.call('put', path, { ...body, request_date: toDay(request_date), dossier_id });
  }
}
