import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { FilterDataWithRequestIdFirst } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';

const process = ProcessId.sportsAndCultureActivity;
const detail = detailAt(ServiceEnum.sportsCulture, ({ data }) => data);

/** Employees who want to take part in an event that the organisation has announced. */
export class SportsAndCultureActivityStore extends BaseStore {
  readonly sportsAndCultureActivity = new RequestList(this, ownSource(process, { detail }));

  readonly sportsAndCultureActivityMss = new RequestList(this, {
    workflow: 'sportsAndCultureActivity',
    path: ServiceEnum.sportsCulture,
    row: waitingRow(process, {
      uniqueId: 'sc_participate_uniq_id',
      status: 'status',
      employeeNumber: 'employee_id',
    }),
    rows: ({ data }) => data,
    detail,
    filter: {
      fields: FilterDataWithRequestIdFirst,
      query: (filters, values) => filters.constructFilterUrlForSportsAndCultureActivity(values),
    },
  });
}
