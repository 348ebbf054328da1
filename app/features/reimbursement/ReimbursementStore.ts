import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus } from '../../workflow/filterFields';
import { detailAt, type ListSource, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { ownRow, waitingRow } from '../../workflow/requests/rows';
import { readNewspapers } from './newspaper/claim';
import { readTravel } from './travel/claim';

const overtimeDetail = detailAt(ServiceEnum.otaReimbursement, ({ List }) => List);
const travelDetail = detailAt(ServiceEnum.TravelAllowance, readTravel);
const newspaperDetail = detailAt(ServiceEnum.NewspaperAllowance, readNewspapers);

/** Own claims for newspapers (1) and for travel (2), which come in one list. */
const ownClaims = (process: string, kind: number, detail: ListSource['detail']): ListSource => ({
  path: `${ServiceEnum.EssNewspaperAllowance}/${ProcessId.newspaperAllowanceId}`,
  row: ownRow(process, { status: 'process_status_name' }),
  rows: (data) => Object.values(data).filter((claim) => Number(Object(claim).claim_id_in) === kind),
  detail,
  filter: { fields: CommonFilterDataWithCommonStatus },
});

/** The server's filter of the same two on the manager's side. */
const claimFilter: ListSource['filter'] = {
  fields: CommonFilterDataWithCommonStatus,
  query: (filters, { status_id = '', from_date = '', to_date = '' }) =>
    filters.constructFilterUrl({
      process_status_id: status_id,
      request_from_date: from_date,
      request_to_date: to_date,
    }),
};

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

  /** The same claims for the older screens, which load them when they are opened in full. */
  readonly otaReimburse = new RequestList(
    this,
    ownSource(ProcessId.otaReimbursement, {
      detail: { path: () => undefined },
      filter: { fields: CommonFilterDataWithCommonStatus },
    }),
  );

  readonly claimReimburse = new RequestList(
    this,
    ownClaims(ProcessId.newspaperAllowanceId, 1, newspaperDetail),
  );

  readonly mssNewspaperReimburse = new RequestList(this, {
    workflow: 'newspaper',
    path: ServiceEnum.NewspaperAllowance,
    row: waitingRow(ProcessId.newspaperAllowanceId, {
      uniqueId: 'employee_newspaper_allowance_uniq_id',
      statusId: 'process_status_id',
    }),
    rows: ({ List }) => List,
    detail: newspaperDetail,
    filter: claimFilter,
  });

  readonly travelReimburseEss = new RequestList(this, ownClaims(ProcessId.travelCard, 2, travelDetail));

  readonly travelReimburseMss = new RequestList(this, {
    workflow: 'travel',
    path: ServiceEnum.TravelAllowance,
    row: waitingRow(ProcessId.travelCard, {
      uniqueId: 'employee_travel_allowance_uniq_id',
    }),
    rows: ({ List }) => List,
    detail: travelDetail,
    filter: claimFilter,
  });
}
