import { BaseStore } from '../../../core/BaseStore';
import type { RequestRow } from '../../../workflow/requests/rows';
import type { LeaveFormMode } from './fields';
import { JoiningReport } from './JoiningReport';
import { LeaveDetails } from './LeaveDetails';

/** Makes the leave behind the form ready. */
export class ApplyLeave extends BaseStore {
  async open(mode: LeaveFormMode, leave: RequestRow | undefined): Promise<LeaveDetails> {
    const model = mode === 'intimation' ? new JoiningReport(this.store) : new LeaveDetails(this.store);
    await model.open(mode === 'add' || mode === 'edit' ? mode : 'view', leave);
    return model;
  }
}
