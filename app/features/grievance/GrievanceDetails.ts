import type { PickerOption } from '../../components/common/forms/fields';
import { asList, asRecord, type Listed } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { slashDate, toDay } from '../../core/dates';
import { ServiceEnum } from '../../services/ServiceEnum';
import { chooseByName, chosen } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';

export const SHORTEST_DESCRIPTION = 50;

interface Grievance {
  employee_grievance_uniq_id?: string;
  grievance_category_name?: string;
  incident_date?: string;
  subject?: string;
  description?: string;
  document_path?: Listed<{ document_path?: string }>;
}

/** A grievance has one document at most. */
export const documentPathOf = ({ document_path }: Grievance): string | undefined =>
  asList(document_path)[0]?.document_path;

export class GrievanceDetails extends RequestModel<Grievance> {
  protected readonly process = ProcessId.grievanceId;
  grievance_category_id: PickerOption[] = [];
  incident_date = '';
  /** The employee's grievances to which this one may refer. */
  grievance_ref_id: PickerOption[] = [];
  subject = '';
  description = '';
  attachment: Attached | undefined = undefined;
  remarks = '';

  override async getRequest() {
    [this.grievance_category_id, this.grievance_ref_id] = await Promise.all([
      this.options(ServiceEnum.GrievanceCategory, 'grievance_category_name'),
      this.options(ServiceEnum.GrievancereferenceId, 'employee_grievance_uniq_id'),
    ]);
  }

  protected read() {
    const path = `${ServiceEnum.GrievanceDetails}?grievance_id=${this.id}`;
    return this.load<Grievance>(path, ({ data }) => asRecord(Object(data)));
  }

  protected fill(grievance: Grievance) {
    this.uniqueId = grievance.employee_grievance_uniq_id ?? '';
    this.incident_date = toDay(grievance.incident_date);
    this.subject = grievance.subject ?? '';
    this.description = grievance.description ?? '';
    this.attachment = storedDocument(documentPathOf(grievance));
    chooseByName(this.grievance_category_id, grievance.grievance_category_name);
    chooseByName(this.grievance_ref_id, this.uniqueId);
  }

  protected check(mode: FormMode) {
    const missing = this.mandatory(
      chosen(this.grievance_category_id),
      this.incident_date,
      this.grievance_ref_id.length === 0 || chosen(this.grievance_ref_id),
      this.subject,
      this.description.length >= SHORTEST_DESCRIPTION || undefined,
      mode === 'add' ? this.attachment : this.remarks,
    );
    return missing && `Please Fill all the value${mode === 'edit' ? '.' : ''}`;
  }

  protected async send(mode: FormMode) {
    const grievance = {
      grievance_category_id: chosen(this.grievance_category_id)?.value,
      incident_date: slashDate(this.incident_date),
      grievance_ref_id: chosen(this.grievance_ref_id)?.value,
      subject: this.subject,
      description: this.description,
    };
    const rest = {
      ...(await this.documentKeys(this.attachment, 'filename')),
      category_id: this.categoryId,
      division_id: this.divisionId,
      designation_id: this.designationId,
      office_id: this.officeId,
    };
    if (mode === 'add') return this.call('post', ServiceEnum.CreateGrievance, { ...grievance, ...rest });
    const { remarks, uniqueId: grievance_uniq_id, id: grievance_id } = this;
    const changes = { remarks, grievance_uniq_id, grievance_id };
    return this.call('put', ServiceEnum.GrievanceEdit, { ...grievance, ...changes, ...rest });
  }
}
