import type { PickerOption } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chosen } from '../../../workflow/options';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';

interface Encashment {
  leave_type_id?: string | number;
  balance?: string | number;
  before_balance?: string | number;
  after_balance?: string | number;
  leave_encashed?: string | number;
  remarks?: string;
  withdraw_remark?: string;
  leave_encashment_uniq_id?: string;
}

export class LeaveEncashmentModelDetails extends RequestModel<Encashment> {
  protected readonly process = ProcessId.leaveEncashment;
  protected override readonly explains = ['rule'] as const;
  leave_type: PickerOption[] = [];
  Leave_Encashed: string | number = '';
  remarks = '';
  /** The undertaking to refund what was drawn in excess. */
  check1 = '0';
  before_Balance: string | number = '';
  after_Balance: string | number = '';
  /** Why the request is withdrawn. */
  reason = '';
  private storedBalance: string | number | undefined = undefined;

  /** What is left of the chosen type of leave. */
  get balance_leave(): unknown {
    return this.storedBalance ?? chosen(this.leave_type)?.balance;
  }

  override async getRequest() {
    this.leave_type = await this.options(ServiceEnum.Encashableleaves, 'leave_type_title', 'leave_type_id');
  }

  protected read() {
    return this.load<Encashment>(`${ServiceEnum.LeaveEncashment}/${this.id}`);
  }

  protected fill(encashment: Encashment) {
    choose(this.leave_type, encashment.leave_type_id);
    this.storedBalance = encashment.balance;
    this.Leave_Encashed = encashment.leave_encashed ?? '';
    this.remarks = encashment.remarks ?? '';
    this.check1 = '1';
    this.before_Balance = encashment.before_balance || '';
    this.after_Balance = encashment.after_balance ?? '';
    this.reason = encashment.withdraw_remark ?? '';
    this.uniqueId = encashment.leave_encashment_uniq_id ?? '';
  }

  protected check(mode: FormMode) {
    if (mode !== 'add') return undefined;
    if (this.check1 !== '1') return 'Please confirm the instructions';
    return this.mandatory(chosen(this.leave_type));
  }

  protected send(mode: FormMode) {
    const path = ServiceEnum.LeaveEncashment;
    if (mode === 'withdraw')
      return this.call('patch', `${path}/${this.id}/withdraw`, { reason: this.reason });
    return this.call('post', path, {
      leave_type_id: chosen(this.leave_type)?.value,
      number_of_leaves: this.Leave_Encashed,
      remarks: this.remarks,
    });
  }
}
