import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData } from '../../workflow/filterFields';
import {
  byOffset,
  detailAt,
  type ListSource,
  ownSource,
  RequestList,
} from '../../workflow/requests/RequestList';
import { type Json, ownRow, waitingRow } from '../../workflow/requests/rows';
import { processOfType, requestTypeOf } from './process';

const detail: ListSource['detail'] = {
  ...detailAt(ServiceEnum.DoubleHra, ({ 0: request }) => request),
  process: ({ request_type_id }) => processOfType(request_type_id),
};

const filter = { fields: CommonFilterData };

/** Families that stay at the last place of posting. */
export class DoubleHraStore extends BaseStore {
  /** Requests tell their process by their type. One whose type is not known yet counts as the employee's own. */
  private readonly processOf = ({ request_type_id }: Json): string =>
    processOfType(request_type_id) ?? processOfType(requestTypeOf(this.store.AuthStore)) ?? '';

  // one place has the requests of both processes
  readonly doubleHraData = new RequestList(
    this,
    ownSource(ProcessId.doubleEstablishment, {
      row: ownRow(this.processOf),
      detail,
      filter,
    }),
  );

  readonly doubleHraDataMss = new RequestList(this, {
    workflow: 'doubleHra',
    path: ServiceEnum.DoubleHra,
    row: waitingRow(this.processOf, {
      uniqueId: 'double_hra_uniq_id',
      status: 'status',
      statusId: 'process_status_id',
      employeeName: 'emp_name',
      employeeNumber: 'emp_corp_id',
    }),
    rows: ({ data }) => data,
    paging: byOffset(({ page }) => Object(page).totalCount),
    detail,
    filter,
  });
}
