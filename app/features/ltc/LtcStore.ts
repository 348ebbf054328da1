import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates, requestId } from '../../workflow/filterFields';
import {
  byOffset,
  detailAt,
  type ListSource,
  ownSource,
  RequestList,
} from '../../workflow/requests/RequestList';
import { type Json, waitingRow } from '../../workflow/requests/rows';

const ownFilter: ListSource['filter'] = { fields: [...fromToDates, requestId] };

const waitingFilter: ListSource['filter'] = {
  fields: [...fromToDates, filterPicker('status', 'Status')],
  query: (filters, values) => filters.constructFilterUrl(values),
};

const first = ({ data }: Json): Json => Object(data)[0];

const keys = { id: 'request_id', status: 'status' };

/** The travel concession, and changes of its destination. */
export class LtcStore extends BaseStore {
  readonly ltcHometown = new RequestList(
    this,
    ownSource(ProcessId.ltcHometown, {
      detail: detailAt(ServiceEnum.LtcHometown, first),
      filter: ownFilter,
    }),
  );

  readonly ltcHometownMss = new RequestList(this, {
    workflow: 'ltcHometown',
    path: `${ServiceEnum.LtcHometown}?draw=`,
    row: waitingRow(ProcessId.ltcHometown, { ...keys, uniqueId: 'bharat_darshan_uniq_id' }),
    rows: ({ data }) => data,
    paging: byOffset(({ page }) => Object(page).totalCount),
    detail: {
      ...detailAt(ServiceEnum.LtcHometown, async (data) => {
        const letter = first(data);
        return { ...letter, visiting_city: await this.cityName(letter.visiting_city) };
      }),
      isPartial: ({ visiting_city }) => !!Number(visiting_city),
    },
    filter: waitingFilter,
  });

  readonly ltcDestination = new RequestList(
    this,
    ownSource(ProcessId.ltcDestinationChange, {
      detail: detailAt(ServiceEnum.LtcDestination, first),
      filter: ownFilter,
    }),
  );

  readonly ltcDestinationMss = new RequestList(this, {
    workflow: 'ltcDestination',
    path: ServiceEnum.LtcDestination,
    row: waitingRow(ProcessId.ltcDestinationChange, { ...keys, uniqueId: 'bharat_dharshan_uniq_id' }),
    rows: (data) => (data.listingType === 'initiator' ? [] : first(data)),
    detail: detailAt(ServiceEnum.LtcDestination, first),
    filter: waitingFilter,
  });

  /** The names of the cities by their ids, once a letter has asked for them. */
  private cityNames: Map<string, string> | undefined = undefined;

  /** Letters name the city by its id. What is no id of a city stands as it is. */
  private async cityName(city: unknown): Promise<unknown> {
    if (!Number(city)) return city;
    if (!this.cityNames) {
      const cities = await this.store.GlobalStore.getCities();
      if (!cities) return city;
      this.cityNames = new Map(cities.map(({ value, label }) => [String(value), label]));
    }
    return this.cityNames.get(String(city)) ?? city;
  }
}
