import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import { explained } from '../explained';

interface PreApproval {
  work_date?: string;
  reason?: string;
  work_preapproval_uniq_id?: string;
}

export class PreApprovalDetails extends RequestModel<PreApproval> {
  protected readonly process = ProcessId.preApproval;
  protected override readonly explains = ['rule'] as const;
  /** The holiday to be worked. */
  from_date = '';
  reason = '';
  withdraw = '';

  protected read() {
    return this.load<PreApproval>(`${ServiceEnum.preApproval}/${this.id}`);
  }

  protected fill(request: PreApproval) {
    this.from_date = request.work_date ?? '';
    this.reason = request.reason ?? '';
    this.uniqueId = request.work_preapproval_uniq_id ?? '';
  }

  protected check(mode: FormMode) {
    return mode === 'withdraw' ? undefined : this.mandatory(this.from_date);
  }

  protected async send(mode: FormMode) {
    const path = ServiceEnum.preApproval;
    if (mode === 'withdraw')
      return this.call('put', `${path}/${this.id}/withdraw`, { withdraw_remark: this.withdraw });
    return explained(await this.call('post', path, { work_date: this.from_date, reason: this.reason }));
  }
}
