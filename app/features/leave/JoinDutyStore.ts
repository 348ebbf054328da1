import { asList, isSuccess, type Listed } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { ServiceEnum } from '../../services/ServiceEnum';

export interface JoinDuty {
  id?: string | number;
  process_id?: string | number;
  process_status_name?: string;
  leave_availed_uniq_id?: string;
  date_resume?: string;
}

/** The employee's reports on being back from a leave. */
export class JoinDutyStore extends BaseStore {
  joinDutyList: JoinDuty[] = [];

  /** Loads the reports; nothing when they cannot be had. */
  async getJoinDuty(): Promise<JoinDuty[] | undefined> {
    const answer = await this.call<{ list?: Listed<JoinDuty> }>('get', ServiceEnum.joiningDuty);
    if (!isSuccess(answer)) return undefined;
    this.joinDutyList = asList(answer.data?.list);
    return this.joinDutyList;
  }
}
