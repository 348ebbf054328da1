import { reaction } from 'mobx';
import type { PickerOption, RadioOption } from '../../../components/common/forms/fields';
import { GENERIC_FAILURE, isSuccess, isYes } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { showToast } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chooseByName, chosen, toOption } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';
import { studyModes } from '../studyModes';

/** The claim for the incentive. What it tells of the course comes from the permission that it cites. */
export class HigherStudyModelRequest extends RequestModel<Json> {
  protected readonly process = ProcessId.higherStudy;
  protected override readonly namesChoices = true;
  /** The permissions that may be cited. */
  ref_request_id: PickerOption[] = [];
  /** The course under the keys of a permission, with the values just as the service sent them. */
  course: Json = {};
  attachment: Attached | undefined = undefined;
  remark = '';
  private dossierId: unknown = undefined;

  get course_name(): string {
    return String(this.course.course_type ?? '');
  }

  get university_name(): string {
    return String(this.course.university_name ?? '');
  }

  get date() {
    return { selectedFromDate: this.course.from_date, selectedToDate: this.course.to_date };
  }

  get duration(): string {
    return String(this.course.duration ?? '');
  }

  get multiRadio(): RadioOption[] {
    return studyModes(isYes(this.course.is_regular), isYes(this.course.is_distance));
  }

  override async getRequest() {
    this.ref_request_id = await this.options(
      `${ServiceEnum.NocHigherStudies}/quotes`,
      'permission_higher_studies_uniq_id',
    );
  }

  protected read() {
    return this.load(`${ServiceEnum.HigherStudies}/${this.id}`);
  }

  protected fill(claim: Json) {
    this.course = {
      ...claim,
      course_type: claim.course_name,
      duration: claim.timing,
      is_distance: claim.is_correspondences,
    };
    chooseByName(this.ref_request_id, claim.ref_request_name);
    this.remark = String(claim.remark ?? '');
    this.dossierId = claim.dossier_id;
    this.attachment = storedDocument(claim.document_path, claim.document_name);
  }

  override start(mode: FormMode) {
    const { ref_request_id, ref_request_name } = this.course;
    if (mode === 'view' && ref_request_name) {
      // it may no longer be on offer
      const cited = toOption(String(ref_request_name), String(ref_request_id));
      this.ref_request_id = [{ ...cited, show: true, selected: true }];
    }
    reaction(
      () => chosen(this.ref_request_id)?.value,
      (permission) => permission !== undefined && this.cite(permission),
    );
  }

  protected check() {
    if (!chosen(this.ref_request_id)) return 'Please select Request Id';
    return this.attachment ? undefined : 'Please Upload Document';
  }

  protected async send(mode: FormMode) {
    const { course } = this;
    const body = {
      employee_master_id: this.empMasterId,
      designation_id: this.designationId,
      designation_name: this.designation,
      division_id: this.divisionId,
      division_name: this.divisionName,
      category_id: this.categoryId,
      category_name: this.categoryTitle,
      office_id: this.officeId,
      office_name: this.office,
      email_id: this.emailId,
      ref_request_id: chosen(this.ref_request_id)?.value,
      course_name: this.course_name,
      university_id: course.university_id,
      from_date: course.from_date,
      to_date: course.to_date,
      is_correspondences: course.is_distance,
      is_regular: course.is_regular,
      is_full_time: course.is_full_time || 0,
      is_part_time: course.is_part_time,
      timing: course.duration,
      remark: this.remark || undefined,
      ...(await this.documentKeys(this.attachment, 'filename')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.HigherStudies, body);
    const path = `${ServiceEnum.HigherStudies}/${this.uniqueId}`;
    return this.call('put', path, { ...body, dossier_id: this.dossierId });
  }

  /** Takes the course over from a permission. One that cannot be had is not cited. */
  private async cite(permission: PickerOption['value']): Promise<void> {
    this.course = {};
    const path = `${ServiceEnum.NocHigherStudies}/details/${permission}`;
    const answer = await this.call<{ data?: Json }>('get', path);
    if (chosen(this.ref_request_id)?.value !== permission) return;
    if (isSuccess(answer) && answer.data?.data) {
      this.course = answer.data.data;
      return;
    }
    choose(this.ref_request_id, undefined);
    showToast(GENERIC_FAILURE);
  }
}
