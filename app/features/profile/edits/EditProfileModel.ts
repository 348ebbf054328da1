import type { PickerOption } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chosen } from '../../../workflow/options';
import { type Attached, RequestModel, storedDocument } from '../../../workflow/requests/RequestModel';

interface Change {
  request_type_id?: string | number;
  request_type_name?: string;
  remarks?: string;
  /** The name that the employee gave the document. */
  doc_order_name?: string;
  doc_name?: string;
  doc_path?: string;
}

/** The types of request that must be proved by a document. */
const PROVED = ['4', '5'];

export class EditProfileModel extends RequestModel<Change> {
  protected readonly process = ProcessId.editProfile;
  protected override readonly explains = ['rule'] as const;
  protected override readonly namesChoices = true;
  request_type_id: PickerOption[] = [];
  remarks = '';
  order_name = '';
  attachment: Attached | undefined = undefined;

  get needsDocument(): boolean {
    return PROVED.includes(String(chosen(this.request_type_id)?.value));
  }

  override async getRequest() {
    this.request_type_id = await this.options(ServiceEnum.requestTypeList, 'request_type_name');
  }

  protected read() {
    return this.load<Change>(`${ServiceEnum.employeeProfilePpdate}/${this.id}`);
  }

  protected fill(change: Change) {
    chooseStored(this.request_type_id, change.request_type_id, change.request_type_name);
    this.remarks = change.remarks ?? '';
    this.order_name = change.doc_order_name ?? '';
    this.attachment = storedDocument(change.doc_path, change.doc_order_name || change.doc_name);
  }

  protected check() {
    const missing = this.mandatory(chosen(this.request_type_id), this.remarks);
    if (missing || !this.needsDocument) return missing;
    if (!this.order_name) return 'Document Name required *';
    return this.attachment ? undefined : 'Attachment required *';
  }

  protected async send() {
    const document = await this.document(this.attachment);
    return this.call('post', ServiceEnum.employeeProfilePpdate, {
      request_type_id: Number(chosen(this.request_type_id)?.value),
      remarks: this.remarks,
      ...(document && {
        document_name: document.filename,
        document_path: document.path,
        server_name: ACTIVE_HOST,
        order_name: this.order_name,
      }),
    });
  }
}
