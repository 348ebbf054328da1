import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { filterPicker, statusOptions } from '../../../workflow/filterFields';
import { byOffset, detailAt, type ListSource, ownSource } from '../../../workflow/requests/RequestList';
import { ownRow, waitingRow } from '../../../workflow/requests/rows';

const detail = detailAt(ServiceEnum.leaveBalance);

const office = filterPicker('office', 'Office');
const leaveType = filterPicker('leaveType', 'Leave Type');
const status = filterPicker('status', 'Status', statusOptions);

export const ownBalanceRequests: ListSource = ownSource(ProcessId.leaveBalanceNew, {
  path: `${ServiceEnum.leaveBalance}?listing_type=ess`,
  rows: (data) => data.list,
  row: ownRow(ProcessId.leaveBalanceNew, {
    id: 'id',
    uniqueId: 'leave_balance_uniq_id',
    status: 'process_status_name',
    leaveName: 'leave_name',
  }),
  detail,
  filter: {
    fields: [leaveType, status],
    options: (filters, fields) => filters.getLeaveBalanceNewLeaveTypesList(fields),
  },
});

export const waitingBalanceRequests: ListSource = {
  workflow: 'leaveBalanceNew',
  path: `${ServiceEnum.leaveBalance}?listing_type=mss`,
  row: waitingRow(ProcessId.leaveBalanceNew, {
    uniqueId: 'leave_balance_uniq_id',
  }),
  rows: (data) => data.list,
  paging: byOffset(({ page }) => Object(page).totalCount),
  detail,
  filter: {
    fields: [office, leaveType, status],
    options: async (filters, fields) => {
      await Promise.all([
        filters.getLeaveBalanceNewLeaveTypesList(fields),
        filters.getLeaveBalanceNewOfficeList(fields),
      ]);
    },
    query: (filters, values) => filters.constructFilterUrlForLeaveBalanceNew(values),
  },
};
