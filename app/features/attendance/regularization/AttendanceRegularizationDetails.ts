import type { AddFormRow, PickerOption } from '../../../components/common/forms/fields';
import { plainRows } from '../../../components/common/forms/rows';
import { asList, isAnswered, isSuccess, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { dateFormat, toDay, toTime } from '../../../core/dates';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';

/** A request in full, as the service answers it. */
export interface StoredRegularization {
  data?: {
    uniq_id?: string;
    reason?: string;
    division_name?: string;
    designation_name?: string;
    document?: { file_name?: string; file_path?: string };
  };
  details?: Listed<StoredDay>;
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

export class AttendanceRegularizationDetails extends RequestModel<StoredRegularization> {
  // the service keeps these documents under the sports process
  protected readonly process = ProcessId.sportsAndCultureActivity;
  protected override readonly explains = ['rule'] as const;
  requestType: PickerOption[] = [];
  attendanceRegularizationDetails: AddFormRow[] = [];
  reasonForRaisingRequest = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;
  withdrawRemarks = '';

  override async getRequest() {
    this.requestType = await this.options(ServiceEnum.GetRegularType, 'title');
  }

  protected read() {
    return this.load<StoredRegularization>(`${ServiceEnum.EssAttendanceRegularization}/${this.id}`);
  }

  protected fill({ data, details }: StoredRegularization) {
    this.attendanceRegularizationDetails = asList(details).map(storedRow);
    this.reasonForRaisingRequest = data?.reason ?? '';
    this.supportiveDocumentAttachment = storedDocument(data?.document?.file_path, data?.document?.file_name);
    this.uniqueId = data?.uniq_id ?? '';
  }

  /** Looks a day (YYYY-MM-DD) up. Nothing comes of a look-up that failed. */
  async lookUp(day: string): Promise<DayRecord | undefined> {
    const { GetRegularTime, attendanceRegularizationAppliedRequest } = ServiceEnum;
    const [times, applied] = await Promise.all([
      this.call('get', `${GetRegularTime}?attendance_date=${day}`),
      this.call('get', `${attendanceRegularizationAppliedRequest}?biometric_change_date=${day}`),
    ]);
    // of a day without a punch the service may have nothing to tell; whether it is free must be known
    if (!isAnswered(times) || !isSuccess(applied)) return undefined;
    const { in_time, out_time } = times.data ?? {};
    return { inTime: toTime(in_time), outTime: toTime(out_time), isTaken: !!applied.data?.request_dates };
  }

  /** Whether a day (YYYY-MM-DD) is in this request already. */
  holds(day: string): boolean {
    const label = dateFormat(day);
    return this.attendanceRegularizationDetails.some(
      ({ regularizationDate }) => Object(regularizationDate).label === label,
    );
  }

  protected check(mode: FormMode) {
    return this.mandatory(
      this.attendanceRegularizationDetails,
      this.reasonForRaisingRequest,
      mode === 'withdraw' ? this.withdrawRemarks : mode,
    );
  }

  protected async send(mode: FormMode) {
    const document = await this.document(this.supportiveDocumentAttachment);
    const body = {
      request_table_data: plainRows(this.attendanceRegularizationDetails).map((day) => ({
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
    return this.call('post', `${path}/${this.id}/withdraw`, { ...body, remarks: this.withdrawRemarks });
  }
}

/** A stored day. The service expects a blank back where a value is empty. */
function storedRow(day: StoredDay): AddFormRow {
  const entry = (name: string, value: string | null | undefined) => ({
    name,
    value: value || ' ',
    label: value || '__',
  });
  return {
    regularizationDate: {
      name: 'Select Date *',
      value: toDay(day.regularization_date),
      label: dateFormat(day.regularization_date),
    },
    requestType: {
      name: 'Request Type *',
      value: day.regularization_type_id,
      label: day.regularization_type_title || '__',
    },
    inTime: entry('In Time', day.in_time),
    outTime: entry('Out Time', day.out_time),
    regularizedInTime: entry('Regularized In Time', day.regularized_in_time),
    regularizedOutTime: entry('Regularized Out Time', day.regularized_out_time),
    description: entry('Add the Description(if other) *', day.description),
  };
}
