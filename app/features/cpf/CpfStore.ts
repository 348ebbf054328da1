import { isNo } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData, filterPicker, fromToDates } from '../../workflow/filterFields';
import { byOffset, detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { type Json, waitingRow } from '../../workflow/requests/rows';

const { cpfClaim, statusCPF } = ProcessId;

const detail = {
  ...detailAt(ServiceEnum.CpfDetails),
  // who is on a tenure transfer has a way through the workflow of their own
  process: ({ is_tenure }: Json) => (isNo(is_tenure) ? cpfClaim : statusCPF),
};

/** Claims on the provident fund. */
export class CpfStore extends BaseStore {
  readonly cpfClaimData = new RequestList(
    this,
    ownSource(cpfClaim, { detail, filter: { fields: CommonFilterData } }),
  );

  readonly cpfClaimDataMss = new RequestList(this, {
    workflow: 'cpfClaim',
    path: `${ServiceEnum.CpfDetails}?draw=`,
    row: waitingRow(cpfClaim, { uniqueId: 'cpf_settlement_uniq_id', employeeNumber: 'emp_number' }),
    rows: ({ List }) => List,
    paging: byOffset(({ totalCount }) => totalCount),
    detail,
    filter: {
      fields: [...fromToDates, filterPicker('status', 'Status')],
      query: (filters, values) => filters.constructFilterUrlForCPF(values),
    },
  });
}
