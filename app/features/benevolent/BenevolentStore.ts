import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData, filterPicker, fromToDates, requestId } from '../../workflow/filterFields';
import { byOffset, detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const process = ProcessId.benevolent;
const detail = detailAt(ServiceEnum.BenevolentList);

/** Advances from the benevolent fund. */
export class BenevolentStore extends BaseStore {
  readonly benevolentListing = new RequestList(
    this,
    ownSource(process, { detail, filter: { fields: CommonFilterData } }),
  );

  readonly benevolentMss = new RequestList(this, {
    workflow: 'benevolent',
    path: ServiceEnum.BenevolentList,
    row: waitingRow(process, {
      uniqueId: 'benevolent_fund_uniq_id',
      status: 'status',
      employeeName: 'emp_name',
      employeeNumber: 'emp_corp_id',
    }),
    // those who decide on nothing get their own requests, the oldest first
    rows: ({ listingType, List, data }) =>
      listingType === 'initiator' ? Object.values(data ?? {}).reverse() : List,
    paging: byOffset(({ totalCount }) => totalCount),
    detail,
    filter: {
      // these rows know the name of their status, and not its id
      fields: [...fromToDates, filterPicker('status', 'Status'), requestId],
    },
  });
}
