import type { PickerOption } from '../../../components/common/forms/fields';
import { isSuccess } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { observeFields } from '../../../core/observeFields';
import type { RootStore } from '../../../core/RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chosen, readOptions } from '../../../workflow/options';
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

export class LeaveEncashmentModelDetails extends RequestModel {
  protected readonly process = ProcessId.leaveEncashment;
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

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }

  /** What is left of the chosen type of leave. */
  get balance_leave(): unknown {
    return this.storedBalance ?? chosen(this.leave_type)?.balance;
  }

  override async getRequest() {
    const { data } = await this.call('get', ServiceEnum.Encashableleaves);
    this.leave_type = readOptions(data?.list, 'leave_type_title', 'leave_type_id');
  }

  async getDetails(id: number) {
    const answer = await this.call<Encashment>('get', `${ServiceEnum.LeaveEncashment}/${id}`);
    const encashment = answer.data;
    if (!isSuccess(answer) || !encashment) return false;
    choose(this.leave_type, encashment.leave_type_id);
    this.storedBalance = encashment.balance;
    this.Leave_Encashed = encashment.leave_encashed ?? '';
    this.remarks = encashment.remarks ?? '';
    this.check1 = '1';
    this.before_Balance = encashment.before_balance || '';
    this.after_Balance = encashment.after_balance ?? '';
    this.reason = encashment.withdraw_remark ?? '';
    this.uniqueId = encashment.leave_encashment_uniq_id ?? '';
    return true;
  }

  protected check(mode: FormMode) {
    return mode === 'add' && this.check1 !== '1' ? 'Please confirm the instructions' : undefined;
  }

  protected send(mode: FormMode, id?: number) {
    const path = ServiceEnum.LeaveEncashment;
    if (mode === 'withdraw') return this.call('patch', `${path}/${id}/withdraw`, { reason: this.reason });
    const type = chosen(this.leave_type) ?? this.leave_type[0];
    return this.call('post', path, {
      leave_type_id: type?.value,
      number_of_leaves: this.Leave_Encashed,
      remarks: this.remarks,
    });
  }
}
