import { reaction } from 'mobx';
import type { Employee, PickerOption } from '../../../components/common/forms/fields';
import { asList, asRecord, type Envelope, isSuccess, isYes, type Listed } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import { toDay, toTime } from '../../../core/dates';
import type { RootStore } from '../../../RootStore';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import {
  choose,
  chooseByName,
  chooseStored,
  chooseYesOrNo,
  chosen,
  sessionOptions,
  toOption,
} from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { entryOf, processOf, rightsOf } from '../lists';

interface LeaveRecord {
  leave_master_id?: string | number;
  leave_type_title?: string;
  availed_from?: string;
  availed_to?: string;
  session_id?: string | number;
  total_leaves?: string | number;
  reason_for_leave_title?: string;
  comments?: string;
  address?: string;
  contact_detail?: string;
  is_outstation_leave?: string | number;
  outstation_from?: string;
  outstation_to?: string;
  in_time?: string;
  out_time?: string;
  is_medical?: string | number;
  responsible_employees?: Listed<{ employee_name: string; employee_number: string }>;
  /** The service spells it so. */
  attachent?: { path?: string; file_name?: string };
  leave_availed_uniq_id?: string;
}

interface Period {
  selectedFromDate?: string;
  selectedToDate?: string;
}

/** The leave behind the form. */
export class LeaveDetails extends RequestModel<LeaveRecord> {
  protected override readonly explains = ['rule'] as const;
  leave_master_id: PickerOption[] = [];
  from_date: Period = {};
  from_date_leave = '';
  to_date = '';
  session_nid = sessionOptions();
  is_medical = [toOption('Medical Leave', '1'), toOption('Half Pay leave', '0')];
  is_outstation_leave = [toOption('No', '0'), toOption('Yes', '1')];
  from_date1: Period = {};
  outstation_from = '';
  outstation_to = '';
  outstationFromTime = '';
  outstationToTime = '';
  reason_id: PickerOption[] = [];
  comment = '';
  /** In days, as the server counts them. */
  duration = '';
  address = '';
  contact_details = '';
  responsible_employee_codes: Employee[] = [];
  attachment: Attached | undefined = undefined;
  alteration_remarks = '';
  /** All types, also those of which nothing is left. */
  private types: PickerOption[] = [];
  /** The type of a stored half day. */
  private halfDayType = '';

  constructor(store: RootStore) {
    super(store);
    choose(this.is_outstation_leave, '0');
  }

  get type(): PickerOption | undefined {
    return chosen(this.leave_master_id);
  }

  /** Only casual leave has half days, and a stored leave that was one. */
  get hasSession(): boolean {
    return this.type?.label === 'Casual Leave' || String(this.type?.value) === this.halfDayType;
  }

  get isHalfPay(): boolean {
    return this.type?.label === 'HPL/Medical Leave';
  }

  get isMedical(): boolean {
    return this.isHalfPay && chosen(this.is_medical)?.value === '1';
  }

  get isOutstation(): boolean {
    return chosen(this.is_outstation_leave)?.value === '1';
  }

  /** A half day that the form no longer shows does not count. */
  private get session(): PickerOption['value'] {
    return (this.hasSession && chosen(this.session_nid)?.value) || '0';
  }

  get needsDocument(): boolean {
    return isYes(this.type?.file_upload_required);
  }

  /** The type of some stored leaves cannot be changed. */
  get keepsType(): boolean {
    return !!this.row && rightsOf(this.row).can_edit;
  }

  /** Documents are stored under the process of the leave's type. */
  protected get process(): string {
    return processOf(this.type ?? {});
  }

  /** Where the server counts the days of this leave; nothing while a part of the question is missing. */
  get durationPath(): string | undefined {
    const { type, from_date_leave: from, to_date: to, session } = this;
    if (!type || !from || !to) return undefined;
    return `${ServiceEnum.leaveDuration}?leave_master_id=${type.value}&from_date=${from}&to_date=${to}&session_id=${session}`;
  }

  /** A leave that is only read names its type and its reason. */
  override async getRequest(mode: FormMode) {
    if (mode === 'view') return;
    [this.types, this.reason_id] = await Promise.all([
      this.options(ServiceEnum.LeavesAvailable, 'leave_name', 'leave_master_id'),
      this.options(ServiceEnum.LeaveReason, 'reason_title', 'reason_id'),
    ]);
    this.leave_master_id = this.types.filter(({ balance }) => Number(balance) > 0);
  }

  protected read() {
    return this.load<LeaveRecord>(`${ServiceEnum.MyLeave}/${this.id}`);
  }

  protected fill(leave: LeaveRecord) {
    // the stored leave keeps its type, even when nothing is left of it or it is no longer on offer
    const isOwn = ({ value }: PickerOption) => String(value) === String(leave.leave_master_id);
    this.leave_master_id = this.types.filter((type) => Number(type.balance) > 0 || isOwn(type));
    const title = leave.leave_type_title ?? (this.row && entryOf(this.row).leave_type_title);
    const process = { process_id: this.row?.process_id };
    chooseStored(this.leave_master_id, leave.leave_master_id, title, process);
    choose(this.session_nid, leave.session_id);
    if (Number(leave.session_id) > 0) this.halfDayType = String(leave.leave_master_id);
    chooseYesOrNo(this.is_medical, leave.is_medical);
    chooseYesOrNo(this.is_outstation_leave, leave.is_outstation_leave || '0');
    // a view has only the name of the reason
    if (!this.reason_id.length) this.reason_id = [toOption(leave.reason_for_leave_title ?? '', '')];
    chooseByName(this.reason_id, leave.reason_for_leave_title);
    this.from_date_leave = toDay(leave.availed_from);
    this.to_date = toDay(leave.availed_to);
    this.from_date = { selectedFromDate: this.from_date_leave, selectedToDate: this.to_date };
    this.outstation_from = toDay(leave.outstation_from);
    this.outstation_to = toDay(leave.outstation_to);
    this.from_date1 = { selectedFromDate: this.outstation_from, selectedToDate: this.outstation_to };
    this.outstationFromTime = toTime(leave.in_time);
    this.outstationToTime = toTime(leave.out_time);
    this.comment = leave.comments ?? '';
    this.duration = String(leave.total_leaves ?? '');
    this.address = leave.address ?? '';
    this.contact_details = leave.contact_detail ?? '';
    this.responsible_employee_codes = asList(leave.responsible_employees).map((official) => ({
      name: official.employee_name,
      empCode: official.employee_number,
    }));
    this.attachment = storedDocument(leave.attachent?.path, leave.attachent?.file_name);
    this.uniqueId = leave.leave_availed_uniq_id ?? '';
  }

  override start(mode: FormMode) {
    // a change asks for its document anew
    if (mode === 'edit') this.attachment = undefined;
    reaction(
      () => this.durationPath,
      () => this.updateDuration(),
    );
  }

  /** Asks for the days of the leave. An answer to an earlier question is dropped. */
  async updateDuration(): Promise<Envelope> {
    const path = this.durationPath;
    if (!path) return { status: 500 };
    this.duration = '';
    const answer = await this.call('get', path);
    // why the server refuses lies one level deeper than in the answer to a save
    if (!isSuccess(answer)) return { ...answer, ...asRecord(answer.data), status: answer.status || 500 };
    if (path === this.durationPath) this.duration = String(answer.data?.duration ?? '');
    return answer;
  }

  protected check(mode: FormMode) {
    const reason = chosen(this.reason_id);
    const missing = this.mandatory(
      this.type,
      this.from_date_leave,
      this.to_date,
      this.address,
      this.contact_details,
      reason,
      !this.isHalfPay || chosen(this.is_medical),
      !this.isOutstation || this.outstation_from,
      !this.isOutstation || this.outstation_to,
      !this.hasSession || mode === 'add' || chosen(this.session_nid),
    );
    if (missing) return missing;
    if (reason?.label === 'Others' && !this.comment) return 'Comment is mandatory for reason type Others';
    if (mode === 'edit' && !this.alteration_remarks) return 'Please add Fill Remarks';
    if (this.needsDocument && !this.attachment)
      return `Attachment is mandatory for Leave Type ${this.type?.label}`;
    return undefined;
  }

  protected async send(mode: FormMode) {
    const counted = this.duration ? undefined : await this.updateDuration();
    if (counted && !isSuccess(counted)) return counted;
    const document = await this.document(this.attachment);
    const { session, isOutstation, alteration_remarks } = this;
    const body = {
      leave_master_id: this.type?.value,
      from_date: this.from_date_leave,
      to_date: this.to_date,
      session_nid: session,
      session_id: session,
      reason_id: chosen(this.reason_id)?.value,
      address: this.address,
      contact_details: this.contact_details,
      is_outstation_leave: isOutstation ? '1' : '0',
      duration: this.duration,
      comment: this.comment,
      outstation_from: isOutstation ? this.outstation_from : '',
      outstation_to: isOutstation ? this.outstation_to : '',
      // the service spells them so
      ...(isOutstation && !isEmpty(this.outstationFromTime) && { outstation_fromm: this.outstationFromTime }),
      ...(isOutstation && !isEmpty(this.outstationToTime) && { outstation_too: this.outstationToTime }),
      responsible_employee_codes: this.responsible_employee_codes.map(({ empCode }) => empCode),
      ...(this.isHalfPay && { is_medical: this.isMedical ? 1 : 0 }),
      ...(document && {
        attachment: { path: document.path, file_name: document.filename, server_file_name: ACTIVE_HOST },
      }),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.MyLeave, body);
    const remarks = { alteration_remarks, edit_remarks: alteration_remarks };
    return this.call('post', `${ServiceEnum.MyLeave}/${this.id}`, { ...body, ...remarks });
  }
}
