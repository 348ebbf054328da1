import type { PickerOption } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chosen } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';

interface BalanceRequest {
  leave_type_id?: string | number;
  leave_name?: string;
  no_of_days?: string | number;
  approved_no_of_days?: string | number;
  remarks?: string;
  request_date?: string;
  document_name?: string;
  document_path?: string;
  leave_balance_uniq_id?: string;
}

export class LeaveBalanceNewDetailsModel extends RequestModel<BalanceRequest> {
  protected readonly process = ProcessId.leaveBalanceNew;
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  leaveType: PickerOption[] = [];
  numberOfDays: string | number = '';
  remarks = '';
  uploadedDocument: Attached | undefined = undefined;
  requestDate = this.presentDay;
  approvedNoOfLeaves: string | number = '';

  override async getRequest() {
    this.leaveType = await this.options(ServiceEnum.leaveTypes, 'leave_name');
  }

  protected read() {
    return this.load<BalanceRequest>(`${ServiceEnum.leaveBalance}/${this.id}`);
  }

  protected fill(request: BalanceRequest) {
    this.numberOfDays = request.no_of_days ?? '';
    this.remarks = request.remarks ?? '';
    this.uploadedDocument = storedDocument(request.document_path, request.document_name);
    this.requestDate = request.request_date ?? '';
    this.approvedNoOfLeaves = request.approved_no_of_days ?? '';
    this.uniqueId = request.leave_balance_uniq_id ?? '';
    chooseStored(this.leaveType, request.leave_type_id, request.leave_name);
  }

  protected check(mode: FormMode) {
    // a stored request may have come without a document
    const document = mode === 'edit' || this.uploadedDocument;
    return this.mandatory(chosen(this.leaveType), this.numberOfDays, this.remarks, document);
  }

  protected async send(mode: FormMode) {
    const document = await this.document(this.uploadedDocument);
    const body = {
      leave_type_id: chosen(this.leaveType)?.value,
      no_of_days: this.numberOfDays,
      remarks: this.remarks,
      ...(document && { document_name: document.name, document_path: document.path }),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.leaveBalance, body);
    return this.call('put', `${ServiceEnum.leaveBalance}/${this.uniqueId}`, {
      ...body,
      primary_key: this.id,
    });
  }
}
