import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData } from '../../workflow/filterFields';
import { detailAt, type ListSource, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';
import { paged } from './lists';

const { nocPassport, nocVisa } = ProcessId;

const passport = detailAt(ServiceEnum.nocPassportView);
const visa = detailAt(ServiceEnum.nocVisa, ({ data }) => data);

const filter: ListSource['filter'] = {
  fields: CommonFilterData,
  query: (filters, values) => filters.constructFilterUrlNoc(values),
};

/** Certificates for a passport and for a visa. */
export class NocStore extends BaseStore {
  readonly nocPassport = new RequestList(
    this,
    ownSource(nocPassport, { detail: passport, filter: { fields: CommonFilterData } }),
  );

  readonly nocPassportMss = new RequestList(this, {
    ...paged,
    workflow: 'nocPassport',
    path: ServiceEnum.nocPassport,
    row: waitingRow(nocPassport, { uniqueId: 'noc_passport_uniq_id', status: 'status' }),
    detail: passport,
    filter,
  });

  readonly nocVisa = new RequestList(this, ownSource(nocVisa, { detail: visa }));

  readonly nocVisaMss = new RequestList(this, {
    ...paged,
    workflow: 'nocVisa',
    path: ServiceEnum.nocVisa,
    row: waitingRow(nocVisa, { uniqueId: 'noc_visa_uniq_id', status: 'status' }),
    detail: visa,
    filter,
  });
}
