import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates, requestId } from '../../workflow/filterFields';
import { byOffset, detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const process = ProcessId.houseOnLease;
const detail = detailAt(ServiceEnum.HouseOnLease, ({ data }) => Object(data)[0]);

/** Houses that employees lease for themselves. */
export class HouseOnStore extends BaseStore {
  readonly houseOnData = new RequestList(
    this,
    ownSource(process, { detail, filter: { fields: [...fromToDates, requestId] } }),
  );

  readonly houseOnDataMss = new RequestList(this, {
    workflow: 'houseOn',
    path: ServiceEnum.HouseOnLease,
    row: waitingRow(process, {
      id: 'request_id',
      uniqueId: 'house_lease_uniq_id',
      status: 'status',
    }),
    rows: ({ data }) => data,
    paging: byOffset(({ page }) => Object(page).totalCount),
    detail,
    filter: {
      fields: [...fromToDates, filterPicker('status', 'Status')],
      query: (filters, values) => filters.constructFilterUrl(values),
    },
  });
}
