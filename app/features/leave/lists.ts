import { asList, isSuccess, isYes, type Listed } from '../../core/answers';
import { ProcessId, Status, StatusId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates } from '../../workflow/filterFields';
import { readOptions, toOption, withAll } from '../../workflow/options';
import { detailAt, type ListSource } from '../../workflow/requests/RequestList';
import { type Json, ownRow, type RequestRow, waitingRow } from '../../workflow/requests/rows';

const { leaveID, appliedOn } = strings.Leave.ActionHistory;

/** What only the lists of leaves tell, on either side. */
interface LeaveEntry {
  leave_type_id?: string | number;
  leave_type_title?: string;
  availed_from?: string;
  availed_to?: string;
  officiating_employees?: Listed<{ employee_name: string }>;
  /** The two ids under which the employee withdraws and cancels the leave. */
  leave_availed_request_id?: string | number;
  leave_availed_master_id?: string | number;
}

export const entryOf = ({ raw }: RequestRow): LeaveEntry => raw;

/** What can be done with a leave; `can_intimate` is to report back on duty. */
export function rightsOf({ raw }: RequestRow) {
  return {
    can_alter: isYes(raw.can_alter),
    can_edit: isYes(raw.can_edit),
    can_withdraw: isYes(raw.can_withdraw),
    can_cancel: isYes(raw.can_cancel),
    can_intimate: isYes(raw.can_intimate),
    can_review: isYes(raw.can_review),
    can_approve: isYes(raw.can_approve),
  };
}

export const officialsOf = (row: RequestRow) =>
  asList(entryOf(row).officiating_employees)
    .map((official) => official.employee_name)
    .join(', ');

/** The document that came with a leave, once the leave has been opened. */
export function documentOf({ details = {} }: RequestRow) {
  // the service spells it so
  const { attachent }: { attachent?: { path?: string; file_name?: string } } = details;
  return attachent;
}

/** What stands on top of a leave's card. */
export const headOf = ({ uniqueId, requestDate }: RequestRow) => ({
  secondaryKey: `${leaveID} - `,
  secondaryValue: uniqueId,
  primaryKey: `${appliedOn}: `,
  primaryValue: dateFormat(requestDate),
});

/** Each leave names the process that it belongs to. */
export const processOf = ({ process_id }: Json) => String(process_id ?? ProcessId.appliedLeave);

const common = {
  rows: (data: { list?: unknown }) => data.list,
  detail: detailAt(ServiceEnum.MyLeave),
};
const rowFields = {
  id: 'id',
  requestDate: 'created_on',
  statusId: 'process_status_id',
  leaveTypeId: 'leave_type_id',
};

const statuses = Object.entries(Status).map(([id, name]) => toOption(name, id));

export const appliedLeaves: ListSource = {
  ...common,
  path: ServiceEnum.MyLeave,
  row: ownRow(processOf, {
    ...rowFields,
    uniqueId: 'leave_availed_uniq_id',
    status: 'process_status_name',
  }),
  filter: {
    fields: [
      ...fromToDates,
      filterPicker('leave_type', 'Leave Type'),
      filterPicker('status_id', 'Status', withAll(statuses)),
    ],
    options: async (filters, fields) => {
      const answer = await filters.callQuietly<{ list?: unknown }>('get', ServiceEnum.LeavesAvailable);
      if (!isSuccess(answer)) return;
      const types = readOptions(answer.data?.list, 'leave_name', 'leave_type_id');
      filters.updateKey(fields, ['leave_type'], [withAll(types)]);
    },
  },
};

export const leaveRequests: ListSource = {
  ...common,
  workflow: 'leave',
  path: ServiceEnum.PendingApprove,
  row: waitingRow(processOf, { ...rowFields, uniqueId: 'leave_unique_code' }),
  filter: {
    // the manager chooses a status here, whatever the field is called
    fields: [
      ...fromToDates,
      filterPicker(
        'status_id',
        'Leave Type',
        withAll([
          toOption('Pending', `${StatusId.pendingReview},${StatusId.pendingApproval}`),
          toOption('Approved', StatusId.approved),
        ]),
      ),
    ],
  },
};
