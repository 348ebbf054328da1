import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { observeFields } from '../../core/observeFields';
import type { RootStore } from '../../core/RootStore';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const briefcaseDetail = detailAt(ServiceEnum.briefcaseReimbursement, ({ 0: claim, dossier }) => ({
  ...Object(claim),
  dossier,
}));

/** Claims for what employees have bought to work with. */
export class OtherReimburseStore extends BaseStore {
  readonly briefCase = new RequestList(
    this,
    ownSource(ProcessId.briefCase, {
      detail: briefcaseDetail,
      filter: { fields: CommonFilterDataWithCommonStatus },
    }),
  );

  readonly briefcaseMss = new RequestList(this, {
    workflow: 'briefCase',
    path: ServiceEnum.briefcaseReimbursement,
    row: waitingRow(ProcessId.briefCase, {
      uniqueId: 'briefcase_reimbursement_uniq_id',
      requestDate: 'date',
      employeeNumber: 'employee_id',
    }),
    rows: (data) => data.List,
    detail: briefcaseDetail,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrlBriefcase(values),
    },
  });

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }
}
