import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { FilterDataWithRequestIdFirst } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const detail = detailAt(ServiceEnum.giftNotingDown, ({ data }) => data);

/** Gifts that employees have received and declare. */
export class GiftNotingDownStore extends BaseStore {
  readonly giftNotingDown = new RequestList(this, ownSource(ProcessId.giftNotingDown, { detail }));

  readonly giftNotingDownMss = new RequestList(this, {
    workflow: 'giftNotingDown',
    path: ServiceEnum.giftNotingDown,
    row: waitingRow(ProcessId.giftNotingDown, { uniqueId: 'gift_noting_uniq_id', status: 'status' }),
    rows: (data) => data.data,
    detail,
    filter: {
      fields: FilterDataWithRequestIdFirst,
      query: (filters, values) => filters.constructFilterUrlForGiftNotingDown(values),
    },
  });
}
