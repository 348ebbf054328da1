import type { FilterValues } from '../components/common/forms/FilterForm';
import { BaseStore } from '../core/BaseStore';
import { slashDate } from '../core/dates';

type Entry = FilterValues[string];
type Query = (values: FilterValues) => string;

/** An option by its value, a day as it stands, and a typed text such that it cannot change the query. */
const write = (entry: Entry) =>
  typeof entry === 'string' ? encodeURIComponent(entry) : String(entry.value || '');

/** The same, but days as DD/MM/YYYY. */
const writeSlashed = (id: string, entry: Entry) =>
  typeof entry === 'string' && (id === 'from_date' || id === 'to_date') ? slashDate(entry) : write(entry);

/** Sends what was chosen, and nothing else. */
const chosen =
  (pair: (id: string, entry: Entry) => string): Query =>
  (values) =>
    Object.entries(values)
      .map(([id, entry]) => pair(id, entry))
      .join('&');

/** Always sends all of these keys, each with the value of the filter field named beside it, or empty. */
const all =
  (keys: Record<string, string>): Query =>
  (values) =>
    Object.entries(keys)
      .map(([key, id]) => `${key}=${writeSlashed(id, values[id] ?? '')}`)
      .join('&');

const dates = { from_date: 'from_date', to_date: 'to_date' };

const requestIdFirst = all({ request_id: 'request_id', ...dates, status_id: 'status_id' });

/** The queries by which the server filters its lists. Each list has its own keys, in its own order. */
export class FilterQueries extends BaseStore {
  readonly constructFilterUrl = chosen((id, entry) => `${id}=${write(entry)}`);
  readonly constructFilterUrlNoc = chosen((id, entry) => `${id}=${writeSlashed(id, entry)}`);
  readonly constructFilterUrlLeave = chosen((id, entry) => {
    const key = id === 'status' || id === 'status_id' ? 'process_status_id' : 'availed_from';
    return `${key}=${write(entry)}`;
  });

  readonly constructFilterUrlOtherReimbursement = all({
    status_id: 'status_id',
    request_from_date: 'from_date',
    request_to_date: 'to_date',
    employee_other_allowance_uniq_id: 'request_id',
  });
  readonly constructFilterUrlPreApproval = all({ process_status_id: 'status_id', ...dates });
  readonly constructFilterUrlBriefcase = all({ process_status_id: 'status_id', ...dates });
  readonly constructFilterUrlMedicalAuth = all({ status_id: 'status_id', ...dates });
  readonly constructFilterUrlLaptopReimbursement = all({
    status: 'status_id',
    ...dates,
    request_for: 'request_for',
  });
  readonly constructFilterUrlForNocLeaveCountry = all({ status_id: 'status_id', ...dates });
  readonly constructFilterUrlForNocOtherExamination = all({ status_id: 'status_id', ...dates });
  readonly constructFilterUrlForNocPassportDependent = all({
    status_id: 'status_id',
    ...dates,
    request_id: 'request_id',
  });
  readonly constructFilterUrlForLeaveBalanceNew = all({
    process_status_id: 'status',
    office_id: 'office',
    leave_type_id: 'leaveType',
  });
  readonly constructUrlForLaptopMobileHandsetBuyBackFilter = all({
    status: 'status_id',
    ...dates,
    requestfor: 'request_for',
  });
  readonly constructFilterUrlForGiftNotingDown = requestIdFirst;
  readonly constructFilterUrlForSportsAndCultureActivity = requestIdFirst;
  readonly constructFilterUrlForMovablePropertyConfirmation = requestIdFirst;
  readonly constructFilterUrlForImmovablePropertyConfirmation = all({
    request_id: 'request_id',
    ...dates,
    status: 'status_id',
  });
  readonly constructFilterUrlForOTAReimbursement = all({ ...dates, status: 'status_id' });
  readonly constructFilterUrlForCPF = all({ ...dates, process_status_id: 'status' });
}
