import { reaction } from 'mobx';
import type { PickerOption } from '../../../components/common/forms/fields';
import { asRecord, type Flag, GENERIC_FAILURE, isSuccess } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate } from '../../../core/dates';
import { showToast } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chooseStored, chooseYesOrNo, chosen, toOption } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';

interface Examination {
  noc_other_exam_uniq_id?: string;
  organization_name?: string | number;
  examination_name?: string;
  post?: string;
  not_vacancy_number?: string | number;
  last_submission_date?: string;
  recruitment_type_id?: string | number;
  recruitment_type?: string;
  is_exp_certificate?: Flag;
  remarks?: string;
  document_name?: string;
  document_path?: string;
}

const Organization = { upsc: '1', other: '2' };

export const isUpsc = (organization: unknown) => String(organization) === Organization.upsc;

/** The captions of the counts name UPSC. */
export const captionFor = (caption: string, isOther: boolean) =>
  isOther ? caption.replace('UPSC', 'Other') : caption;

export class NocOtherExaminationDetails extends RequestModel<Examination> {
  protected readonly process = ProcessId.nocOtherExamination;
  protected override readonly explains = ['rule', 'message'] as const;
  protected override readonly namesChoices = true;
  organization = [toOption('UPSC', Organization.upsc), toOption('Other', Organization.other)];
  /** The certificates of this calendar year for the chosen organisation. */
  totalApplied = '0';
  totalApproved = '0';
  examinationName = '';
  post = '';
  notificationVacancyNumber = '';
  lastSubmissionDate = '';
  recruitmentType: PickerOption[] = [];
  certificateRequired = [toOption('Yes', '1'), toOption('No', '0')];
  supportiveDocumentAttachment: Attached | undefined = undefined;
  remarks = '';

  get isOther(): boolean {
    return chosen(this.organization)?.value === Organization.other;
  }

  override async getRequest() {
    this.recruitmentType = await this.options(ServiceEnum.recruitmentType, 'recruitment_type');
  }

  protected read() {
    return this.load<Examination>(`${ServiceEnum.nocOtherExamination}/${this.id}`);
  }

  protected fill(stored: Examination) {
    this.uniqueId = stored.noc_other_exam_uniq_id ?? '';
    choose(this.organization, stored.organization_name);
    this.examinationName = stored.examination_name ?? '';
    this.post = stored.post ?? '';
    this.notificationVacancyNumber = String(stored.not_vacancy_number ?? '');
    this.lastSubmissionDate = stored.last_submission_date ?? '';
    chooseStored(this.recruitmentType, stored.recruitment_type_id, stored.recruitment_type);
    chooseYesOrNo(this.certificateRequired, stored.is_exp_certificate);
    this.remarks = stored.remarks ?? '';
    this.supportiveDocumentAttachment = storedDocument(stored.document_path, stored.document_name);
  }

  override start() {
    // the list is a new one each time a choice is made, also when it is the same
    reaction(
      () => this.organization,
      () => this.count(),
      { fireImmediately: true },
    );
  }

  private async count(): Promise<void> {
    const organization = chosen(this.organization);
    if (!organization) return;
    const answer = await this.call(
      'get',
      `${ServiceEnum.nocOtherExamCount}?exam_type=${organization.value}&employee_master_id=${this.empMasterId}`,
    );
    if (chosen(this.organization)?.value !== organization.value) return;
    // what could not be counted is not 0
    const { total, total_approved } = (isSuccess(answer) && asRecord(answer.data)) || {};
    this.totalApplied = String(total ?? '');
    this.totalApproved = String(total_approved ?? '');
    if (!isSuccess(answer)) showToast(GENERIC_FAILURE);
  }

  protected check(mode: FormMode) {
    return this.mandatory(
      chosen(this.organization)?.value,
      this.examinationName,
      this.post,
      this.notificationVacancyNumber,
      this.lastSubmissionDate,
      chosen(this.recruitmentType)?.value,
      chosen(this.certificateRequired)?.value,
      this.remarks,
      // a stored request may do without
      mode === 'edit' || this.supportiveDocumentAttachment,
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      organization_name: chosen(this.organization)?.value,
      total_applied: this.totalApplied || undefined,
      total_approved: this.totalApproved || undefined,
      examination_name: this.examinationName,
      post: this.post,
      not_vacancy_number: this.notificationVacancyNumber,
      last_submission_date: slashDate(this.lastSubmissionDate),
      recruitment_type_id: chosen(this.recruitmentType)?.value,
      is_exp_certificate: chosen(this.certificateRequired)?.value,
      remarks: this.remarks,
      ...(await this.documentKeys(this.supportiveDocumentAttachment)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.nocOtherExamination, body);
    return this.call('put', ServiceEnum.nocOtherExamination, {
      ...body,
      uniq_id: this.uniqueId,
      request_id: this.id,
    });
  }
}
