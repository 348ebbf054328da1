import { isSuccess } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { observeFields } from '../../../core/observeFields';
import type { RootStore } from '../../../core/RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import { explained } from '../explained';

interface PreApproval {
  work_date?: string;
  reason?: string;
  work_preapproval_uniq_id?: string;
}

export class PreApprovalDetails extends RequestModel {
  protected readonly process = ProcessId.preApproval;
  /** The holiday to be worked. */
  from_date = '';
  reason = '';
  withdraw = '';

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }

  async getDetails(id: number) {
    const answer = await this.call<PreApproval>('get', `${ServiceEnum.preApproval}/${id}`);
    if (!isSuccess(answer) || !answer.data) return false;
    this.from_date = answer.data.work_date ?? '';
    this.reason = answer.data.reason ?? '';
    this.uniqueId = answer.data.work_preapproval_uniq_id ?? '';
    return true;
  }

  protected check(mode: FormMode) {
    return mode === 'withdraw' ? undefined : this.mandatory(this.from_date);
  }

  protected async send(mode: FormMode, id?: number) {
    const path = ServiceEnum.preApproval;
    if (mode === 'withdraw')
      return this.call('put', `${path}/${id}/withdraw`, { withdraw_remark: this.withdraw });
    return explained(await this.call('post', path, { work_date: this.from_date, reason: this.reason }));
  }
}
