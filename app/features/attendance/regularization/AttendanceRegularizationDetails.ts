import type { PickerOption } from '../../../components/common/forms/fields';
import { isSuccess } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { dateFormat, toDay } from '../../../core/dates';
import { observeFields } from '../../../core/observeFields';
import type { RootStore } from '../../../core/RootStore';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import { readOptions } from '../../../workflow/options';
import { type Attached, type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import { type Day, type DayRow, dayRow } from './days';

/** A request in full, as the service answers it. */
export interface StoredRegularization {
  data?: {
    uniq_id?: string;
    reason?: string;
    division_name?: string;
    designation_name?: string;
    document?: { file_name?: string; file_path?: string };
  };
  details?: StoredDay[];
}

export interface StoredDay {
  regularization_date: string;
  regularization_type_id: number | string;
  regularization_type_title?: string;
  in_time?: string | null;
  out_time?: string | null;
  regularized_in_time?: string | null;
  regularized_out_time?: string | null;
  description?: string | null;
}

/** What the organisation knows of a day before it is put into a request. */
export interface DayRecord {
  inTime: string;
  outTime: string;
  /** The day is in another request. */
  isTaken: boolean;
}

export class AttendanceRegularizationDetails extends RequestModel {
  // the service keeps these documents under the sports process
  protected readonly process = ProcessId.sportsAndCultureActivity;
  requestType: PickerOption[] = [];
  /** The days as the form shows them. */
  addformDataKey: DayRow[] = [];
  /** The same days as the form hands them over. */
  attendanceRegularizationDetails: Day[] = [];
  reasonForRaisingRequest = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;
  withdrawRemarks = '';

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }

  override async getRequest() {
    const { data } = await this.call('get', ServiceEnum.GetRegularType);
    this.requestType = readOptions(data, 'title');
  }

  async getDetails(id: number) {
    const path = `${ServiceEnum.EssAttendanceRegularization}/${id}`;
    const answer = await this.call<StoredRegularization>('get', path);
    if (!isSuccess(answer) || !answer.data) return false;
    const { data = {}, details = [] } = answer.data;
    this.addformDataKey = details.map(storedRow);
    this.reasonForRaisingRequest = data.reason ?? '';
    this.supportiveDocumentAttachment = { docName: data.document?.file_name, path: data.document?.file_path };
    this.uniqueId = data.uniq_id ?? '';
    return true;
  }

  /** Looks a day (YYYY-MM-DD) up. Nothing comes of a look-up without an answer. */
  async lookUp(day: string): Promise<DayRecord | undefined> {
    const { GetRegularTime, attendanceRegularizationAppliedRequest } = ServiceEnum;
    const [times, applied] = await Promise.all([
      this.call<{ in_time?: string; out_time?: string }>('get', `${GetRegularTime}?attendance_date=${day}`),
      this.call('get', `${attendanceRegularizationAppliedRequest}?biometric_change_date=${day}`),
    ]);
    if (!times.status || !applied.status) return undefined;
    const { in_time, out_time } = times.data ?? {};
    return { inTime: in_time ?? '', outTime: out_time ?? '', isTaken: !!applied.data?.request_dates };
  }

  protected check(mode: FormMode) {
    return this.mandatory(
      this.attendanceRegularizationDetails[0],
      this.reasonForRaisingRequest,
      mode === 'withdraw' ? this.withdrawRemarks : mode,
    );
  }

  protected async send(mode: FormMode, id?: number) {
    const document = await this.document(this.supportiveDocumentAttachment);
    const body = {
      request_table_data: this.attendanceRegularizationDetails.map((day) => ({
        request_table_date: day.regularizationDate,
        regularization_table_type_id: day.requestType,
        regularized_table_in_time: day.regularizedInTime ?? '',
        regularized_table_out_time: day.regularizedOutTime ?? '',
        table_in_time: day.inTime ?? '',
        table_out_time: day.outTime ?? '',
        description: day.description ?? '',
      })),
      reason: this.reasonForRaisingRequest,
      ...(document && { server_name: ACTIVE_HOST, file_name: document.name, file_path: document.path }),
    };
    const path = ServiceEnum.EssAttendanceRegularization;
    if (mode === 'add') return this.call('post', path, body);
    return this.call('post', `${path}/${id}/withdraw`, { ...body, remarks: this.withdrawRemarks });
  }
}

/** The service expects a blank back where a stored value is empty. */
const orBlank = (text: string | null | undefined) => text || { value: ' ', label: '__' };

function storedRow(day: StoredDay): DayRow {
  return dayRow({
    regularizationDate: {
      value: toDay(day.regularization_date),
      label: dateFormat(day.regularization_date),
    },
    requestType: {
      value: String(day.regularization_type_id),
      label: day.regularization_type_title || '__',
    },
    inTime: orBlank(day.in_time),
    outTime: orBlank(day.out_time),
    regularizedInTime: orBlank(day.regularized_in_time),
    regularizedOutTime: orBlank(day.regularized_out_time),
    description: orBlank(day.description),
  });
}
