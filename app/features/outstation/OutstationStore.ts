import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus, fromToDates } from '../../workflow/filterFields';
import { byPageNumber, detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { accessFromFlags, managersOnly, waitingRow } from '../../workflow/requests/rows';

const intimation = detailAt(ServiceEnum.OutstationIntimation);
const approval = detailAt(ServiceEnum.preApproval);

/** Where employees are outside their usual days: away from their station, or at work on a holiday. */
export class OutstationStore extends BaseStore {
  readonly outstation = new RequestList(
    this,
    ownSource(ProcessId.outstationIntimation, { detail: intimation }),
  );

  readonly outstationModelMss = new RequestList(this, {
    workflow: 'outstationIntimation',
    path: ServiceEnum.OutstationListing,
    row: waitingRow(ProcessId.outstationIntimation, {
      uniqueId: 'outstation_intimation_uniq_id',
      requestDate: 'availed_from',
      access: accessFromFlags,
    }),
    rows: managersOnly('list'),
    paging: byPageNumber,
    detail: intimation,
    filter: {
      // only the first day away
      fields: fromToDates.slice(0, 1),
      query: (filters, values) => filters.constructFilterUrlLeave(values),
    },
  });

  readonly PreApproval = new RequestList(
    this,
    ownSource(ProcessId.preApproval, {
      detail: approval,
      filter: { fields: CommonFilterDataWithCommonStatus },
    }),
  );

  readonly preApprovalMss = new RequestList(this, {
    workflow: 'preApproval',
    path: ServiceEnum.preApprovalList,
    row: waitingRow(ProcessId.preApproval, {
      id: 'work_preapproval_request_id',
      uniqueId: 'work_preapproval_uniq_id',
      requestDate: 'work_date',
      access: accessFromFlags,
    }),
    rows: managersOnly('list'),
    detail: approval,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrlPreApproval(values),
    },
  });
}
