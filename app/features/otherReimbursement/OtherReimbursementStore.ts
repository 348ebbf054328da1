import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

/** The claim, with the expenses that the service answers beside it. */
const detail = detailAt(ServiceEnum.otherReimbursement, ({ detail: claims, otherAllowance }) => ({
  ...Object(claims)[0],
  otherAllowance,
}));

const filter = { fields: [...fromToDates, filterPicker('status_id', 'Status')] };

/** Claims for expenses that no other type of claim covers. */
export class OtherReimbursementStore extends BaseStore {
  readonly otherReimbursement = new RequestList(
    this,
    ownSource(ProcessId.otherReimbursement, { detail, filter }),
  );

  readonly otherReimbursementMss = new RequestList(this, {
    workflow: 'otherReimbursement',
    path: ServiceEnum.otherReimbursement,
    row: waitingRow(ProcessId.otherReimbursement, {
      uniqueId: 'employee_other_allowance_uniq_id',
    }),
    rows: (data) => data.List,
    detail,
    filter: { ...filter, query: (filters, values) => filters.constructFilterUrlOtherReimbursement(values) },
  });
}
