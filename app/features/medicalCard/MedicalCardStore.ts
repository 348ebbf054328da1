import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData, CommonFilterDataWithCommonStatus } from '../../workflow/filterFields';
import { byOffset, type ListSource, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

/** These services read one request by a query. */
const readBy = (query: string): ListSource['detail'] => ({ path: ({ id }) => `${query}=${id}` });

const card = readBy(`${ServiceEnum.MedicalCardView}?id`);
const authorization = readBy(`${ServiceEnum.MedicalAuthView}?serving_request_id`);

/** Medical identity cards for the family, and authorisations of treatment. */
export class MedicalCardStore extends BaseStore {
  readonly medicalCard = new RequestList(
    this,
    ownSource(ProcessId.medicalCard, { detail: card, filter: { fields: CommonFilterData } }),
  );

  readonly medicalCardMss = new RequestList(this, {
    workflow: 'medicalCard',
    path: `${ServiceEnum.MedicalCard}?columnName=id&columnSortOrder=asc`,
    row: waitingRow(ProcessId.medicalCard, {
      uniqueId: 'medical_card_uniq_id',
    }),
    rows: ({ data }) => data,
    paging: byOffset(({ totalCount }) => totalCount),
    detail: card,
    filter: { fields: CommonFilterData, query: (filters, values) => filters.constructFilterUrl(values) },
  });

  readonly medicalAuthorization = new RequestList(
    this,
    ownSource(ProcessId.medicalAuthorization, { detail: authorization }),
  );

  readonly medicalAuthMss = new RequestList(this, {
    workflow: 'medicalAuth',
    path: ServiceEnum.MedicalAuthList,
    row: waitingRow(ProcessId.medicalAuthorization, {
      uniqueId: 'auth_letter_serving_uniq_id',
      status: 'status',
    }),
    rows: ({ data }) => data,
    paging: byOffset(({ totalCount }) => totalCount),
    detail: authorization,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) =>
        values.search ? filters.constructFilterUrl(values) : filters.constructFilterUrlMedicalAuth(values),
    },
  });
}
