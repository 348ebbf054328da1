import { reaction } from 'mobx';
import type { PickerOption } from '../../../components/common/forms/fields';
import { GENERIC_FAILURE, isSuccess } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate, toDay } from '../../../core/dates';
import { showToast } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chosen } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { ApplicationType, isOfType } from '../applicationType';

interface PassportRequest {
  application_type_key?: string | number;
  passport_number?: string | number;
  pass_num?: string | number;
  passport_issue_date?: string;
  passport_expiry_date?: string;
  remark?: string;
  document_name?: string;
  document_path?: string;
  document_server_name?: string;
  image_name?: string;
  image_path?: string;
  image_server_name?: string;
}

export class NocPassportDetails extends RequestModel<PassportRequest> {
  protected readonly process = ProcessId.nocPassport;
  protected override readonly explains = ['rule'] as const;
  passport_type_id: PickerOption[] = [];
  /** Known to the organisation, and not to be changed here. */
  pass_num = '';
  issue_date = '';
  expire_date = '';
  remarks = '';
  declaration = '1';
  supportiveAttachment: Attached | undefined = undefined;
  /** The photo. */
  attachment: Attached | undefined = undefined;

  /** Whether the number and the days of a passport are on the form. */
  get hasPassport(): boolean {
    return !isOfType(this.passport_type_id, ApplicationType.first);
  }

  private get isRenewal(): boolean {
    return isOfType(this.passport_type_id, ApplicationType.renewal);
  }

  override async getRequest() {
    this.passport_type_id = await this.options(ServiceEnum.passportApplicationType, 'claim_type_name');
  }

  protected read() {
    return this.load<PassportRequest>(`${ServiceEnum.nocPassportView}/${this.id}`);
  }

  protected fill(stored: PassportRequest) {
    choose(this.passport_type_id, stored.application_type_key);
    this.pass_num = String(stored.passport_number || stored.pass_num || '');
    this.issue_date = toDay(stored.passport_issue_date);
    this.expire_date = toDay(stored.passport_expiry_date);
    this.remarks = stored.remark ?? '';
    this.supportiveAttachment = storedDocument(
      stored.document_path,
      stored.document_name,
      stored.document_server_name,
    );
    this.attachment = storedDocument(stored.image_path, stored.image_name, stored.image_server_name);
  }

  override start() {
    if (!this.pass_num) void this.findNumber();
    reaction(
      () => this.passport_type_id,
      () => this.findNumber(),
    );
  }

  private async findNumber(): Promise<void> {
    if (!this.isRenewal) return;
    const answer = await this.call(
      'get',
      `${ServiceEnum.passportApplicationDetail}?passport_type_id=${ApplicationType.renewal}`,
    );
    if (isSuccess(answer)) this.pass_num = String(answer.data?.passport_number ?? '');
    else showToast(GENERIC_FAILURE);
  }

  protected check() {
    return this.mandatory(
      chosen(this.passport_type_id)?.value,
      this.attachment,
      this.remarks,
      this.declaration === '1' || undefined,
      ...(this.isRenewal ? [this.issue_date, this.expire_date] : []),
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      passport_type_id: String(chosen(this.passport_type_id)?.value),
      ...(this.hasPassport && {
        pass_num: this.pass_num || undefined,
        issue_date: slashDate(this.issue_date) || undefined,
        expire_date: slashDate(this.expire_date) || undefined,
      }),
      remarks: this.remarks,
      declaration: true,
      ...(await this.documentKeys(this.attachment, 'filename', 'image')),
      ...(await this.documentKeys(this.supportiveAttachment, 'filename')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.nocPassport, body);
    const path = `${ServiceEnum.nocPassport}/${this.uniqueId}`;
    return this.call('put', path, { ...body, primary_key: this.row?.id });
  }
}
