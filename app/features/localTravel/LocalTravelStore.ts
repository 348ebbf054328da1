import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { byOffset, detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { managersOnly, waitingRow } from '../../workflow/requests/rows';

const process = ProcessId.localTravelAllowanceRequest;
const detail = detailAt(ServiceEnum.LocalTravelAllowance, ({ 0: claim }) => claim);

/** Claims for journeys in town. */
export class LocalTravelStore extends BaseStore {
  readonly localTravel = new RequestList(this, ownSource(process, { detail }));

  readonly localTravelMss = new RequestList(this, {
    workflow: 'localTravelAllowance',
    path: `${ServiceEnum.localTravelAllowanceV2}?draw=`,
    row: waitingRow(process, {
      uniqueId: 'employee_conveyance_reimbursement_uniq_id',
    }),
    rows: managersOnly('List'),
    paging: byOffset(({ totalCount }) => totalCount),
    detail,
  });
}
