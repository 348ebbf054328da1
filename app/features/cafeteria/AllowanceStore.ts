import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const detail = detailAt(ServiceEnum.CafeteriaDetail, ({ 0: request }) => request);

/** What employees take as allowances, in per cent of their basic pay. */
export class AllowanceStore extends BaseStore {
  readonly cafeteriaData = new RequestList(
    this,
    ownSource(ProcessId.cafeteria, { detail, filter: { fields: CommonFilterData } }),
  );

  readonly cafeteriaDataMss = new RequestList(this, {
    workflow: 'cafeteria',
    path: ServiceEnum.CafeteriaDetail,
    row: waitingRow(ProcessId.cafeteria, {
      uniqueId: 'emp_cafe_allow_uniq_id',
      employeeNumber: 'emp_number',
    }),
    rows: (data) => data.List,
    detail,
  });
}
