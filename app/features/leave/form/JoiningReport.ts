import { ProcessId } from '../../../core/constants';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import type { Attached } from '../../../workflow/requests/RequestModel';
import { LeaveDetails } from './LeaveDetails';

/** The employee's report on being back from a leave. */
export class JoiningReport extends LeaveDetails {
  date_resume = '';
  joining_attachment: Attached | undefined = undefined;

  /** The service keeps these documents under a process of another kind. */
  protected override get process() {
    return ProcessId.doubleEstablishment;
  }

  protected override check() {
    return this.mandatory(this.date_resume, this.alteration_remarks);
  }

  protected override async send() {
    const document = await this.document(this.joining_attachment);
    return this.call('post', ServiceEnum.joiningDuty, {
      leave_availed_request_id: String(this.id),
      date_resume: this.date_resume,
      remarks: this.alteration_remarks,
      ...(document && {
        document_name: document.filename,
        document_path: document.path,
        document_server: ACTIVE_HOST,
      }),
    });
  }
}
