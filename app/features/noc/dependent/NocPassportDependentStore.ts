import { BaseStore } from '../../../core/BaseStore';
import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { FilterDataWithRequestIdFirst } from '../../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../../workflow/requests/RequestList';
import { waitingRow } from '../../../workflow/requests/rows';

const process = ProcessId.nocPassportDependent;
const path = ServiceEnum.nocPassportDependent;
const detail = detailAt(path);

/** Certificates for the passport of a member of the family. */
export class NocPassportDependentStore extends BaseStore {
  readonly nocPassportDependent = new RequestList(this, ownSource(process, { detail }));

  readonly nocPassportDependentMss = new RequestList(this, {
    workflow: 'nocPassportDependent',
    path,
    row: waitingRow(process, {
      uniqueId: 'noc_passport_uniq_id',
      status: 'status',
    }),
    rows: ({ data }) => data,
    detail,
    filter: {
      fields: FilterDataWithRequestIdFirst,
      query: (filters, values) => filters.constructFilterUrlForNocPassportDependent(values),
    },
  });
}
