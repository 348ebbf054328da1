import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus } from '../../../workflow/filterFields';
import { detailAt, type ListSource, ownSource } from '../../../workflow/requests/RequestList';
import { accessFromFlags, managersOnly, waitingRow } from '../../../workflow/requests/rows';

const detail = detailAt(ServiceEnum.LeaveEncashment);

export const ownEncashments: ListSource = ownSource(ProcessId.leaveEncashment, { detail });

export const waitingEncashments: ListSource = {
  workflow: 'leaveEncashment',
  path: ServiceEnum.approvalListing,
  row: waitingRow(ProcessId.leaveEncashment, {
    id: 'leave_encashment_request_id',
    uniqueId: 'leave_encashment_uniq_id',
    requestDate: 'created_on',
    access: accessFromFlags,
  }),
  rows: managersOnly('list'),
  detail,
  filter: {
    fields: CommonFilterDataWithCommonStatus,
    query: (filters, values) => filters.constructFilterUrlLeave(values),
  },
};
