import { BaseStore } from '../../../core/BaseStore';
import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus } from '../../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../../workflow/requests/RequestList';
import { waitingRow } from '../../../workflow/requests/rows';
import { paged } from '../lists';

const detail = detailAt(ServiceEnum.nocLeaveCountry, ({ data }) => data);

/** Certificates for leaving the country. */
export class NocLeaveCountryStore extends BaseStore {
  readonly nocLeaveCountry = new RequestList(this, ownSource(ProcessId.nocLeaveCountry, { detail }));

  readonly nocLeaveCountryMss = new RequestList(this, {
    ...paged,
    workflow: 'nocLeaveCountry',
    path: ServiceEnum.nocLeaveCountry,
    row: waitingRow(ProcessId.nocLeaveCountry, { uniqueId: 'noc_leave_country_uniq_id', status: 'status' }),
    detail,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrlForNocLeaveCountry(values),
    },
  });
}
