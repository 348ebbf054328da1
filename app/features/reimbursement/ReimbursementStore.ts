import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { observeFields } from '../../core/observeFields';
import type { RootStore } from '../../core/RootStore';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const overtimeDetail = detailAt(ServiceEnum.otaReimbursement, ({ List }) => List);

/** Claims for newspapers, for travel and for overtime. */
export class ReimbursementStore extends BaseStore {
  readonly otaReimbursement = new RequestList(
    this,
    ownSource(ProcessId.otaReimbursement, { detail: overtimeDetail }),
  );

  readonly otaReimbursementMss = new RequestList(this, {
    workflow: 'otaReimbursement',
    path: ServiceEnum.otaReimbursement,
    row: waitingRow(ProcessId.otaReimbursement, { uniqueId: 'ota_uniq_id', employeeNumber: 'emp_number' }),
    rows: ({ List }) => List,
    detail: overtimeDetail,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrlForOTAReimbursement(values),
    },
  });

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }
}
