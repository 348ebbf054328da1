import { isSuccess } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { observeFields } from '../../core/observeFields';
import type { RootStore } from '../../core/RootStore';
import { ServiceEnum } from '../../services/ServiceEnum';
import { RequestList } from '../../workflow/requests/RequestList';
import { ownBalanceRequests, waitingBalanceRequests } from './balanceRequests/lists';
import { ownEncashments, waitingEncashments } from './encashment/lists';
import { appliedLeaves, leaveRequests } from './lists';

interface LeaveBalance {
  leave_name: string;
  balance?: string | number;
}

export class LeaveStore extends BaseStore {
  leaveBalance: LeaveBalance[] = [];
  readonly appliedLeaves = new RequestList(this, appliedLeaves);
  readonly leaveRequests = new RequestList(this, leaveRequests);
  readonly leaveBalanceNew = new RequestList(this, ownBalanceRequests);
  readonly leaveBalanceNewMss = new RequestList(this, waitingBalanceRequests);
  readonly leaveEncashment = new RequestList(this, ownEncashments);
  readonly leaveEncashmentMss = new RequestList(this, waitingEncashments);

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }

  /** Loads what the employee has left of each type of leave. */
  async getLeaveDetails(): Promise<void> {
    const answer = await this.call<{ list?: LeaveBalance[] }>('get', ServiceEnum.LeavesAvailable);
    if (isSuccess(answer)) this.leaveBalance = answer.data?.list ?? [];
  }
}
