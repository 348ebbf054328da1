import { asList, isSuccess, type Listed } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { ServiceEnum } from '../../services/ServiceEnum';
import { RequestList } from '../../workflow/requests/RequestList';
import { ownBalanceRequests, waitingBalanceRequests } from './balanceRequests/lists';
import { ownEncashments, waitingEncashments } from './encashment/lists';
import { appliedLeaves, leaveRequests } from './lists';

interface LeaveBalance {
  leave_name?: string;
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

  /** Loads what the employee has left of each type of leave; nothing when it cannot be had. */
  async getLeaveDetails(): Promise<LeaveBalance[] | undefined> {
    const answer = await this.call<{ list?: Listed<LeaveBalance> }>('get', ServiceEnum.LeavesAvailable);
    if (!isSuccess(answer)) return undefined;
    this.leaveBalance = asList(answer.data?.list);
    return this.leaveBalance;
  }
}
