import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { managersOnly, waitingRow } from '../../workflow/requests/rows';

const process = ProcessId.editProfile;
const detail = detailAt(ServiceEnum.employeeProfilePpdate);

/** Requests to change what the organisation knows of an employee. */
export class ProfileStore extends BaseStore {
  readonly profileList = new RequestList(this, ownSource(process, { detail }));

  readonly profileListMss = new RequestList(this, {
    workflow: 'editProfile',
    path: ServiceEnum.employeeProfilePpdate,
    row: waitingRow(process, { uniqueId: 'request_history_uniq_id' }),
    rows: managersOnly('list'),
    detail,
    filter: { fields: [...fromToDates, filterPicker('status', 'Status')] },
  });
}
