import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates } from '../../workflow/filterFields';
import { byPageNumber, detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const detail = detailAt(ServiceEnum.EssAttendanceRegularization);

/** Requests to correct what the clock at the door recorded. */
export class AttendanceStore extends BaseStore {
  readonly attendanceRegularization = new RequestList(
    this,
    ownSource(ProcessId.attendanceRegularization, { detail }),
  );

  readonly attendanceRegularizationMss = new RequestList(this, {
    workflow: 'attendanceRegularization',
    path: ServiceEnum.MssAttendanceRegularization,
    row: waitingRow(ProcessId.attendanceRegularization, { uniqueId: 'uniq_id', requestDate: 'created_on' }),
    rows: (data) => data.list,
    paging: {
      ...byPageNumber,
      query: (page, applied) =>
        `biometric_status_id=${Object(applied.status).value ?? ''}&${byPageNumber.query(page, applied)}`,
    },
    detail,
    filter: {
      fields: [...fromToDates, filterPicker('status', 'Status')],
      options: (filters, fields) =>
        filters.loadOptions(fields, ['status'], ServiceEnum.BiometricStatus, 'status_title'),
      query: (_filters, { from_date = '', to_date = '' }) => `from_date=${from_date}&to_date=${to_date}`,
    },
  });
}
