import type { AddFormRow, FieldDescriptor, PickerOption } from '../../components/common/forms/fields';
import { plainRows, rowOf } from '../../components/common/forms/rows';
import type { Flag } from '../../core/answers';
import type { Id } from '../../core/EmployeeRecord';
import { RequestModel } from '../../workflow/requests/RequestModel';
import { yesOrNo } from './fields';

/** A stored journey or visa. Its other values lie under the ids of the row's fields. */
export interface StoredRow {
  from_country_id?: Id;
  from_country?: string;
  to_country_id?: Id;
  to_country?: string;
  visa_on_arrival?: Flag;
}

/** What the certificates for those who travel have in common. */
export abstract class TravelDetails<Stored extends object> extends RequestModel<Stored> {
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  countries: PickerOption[] = [];
  /** The employee's passport of today, also while a stored request is open. */
  passportNumber = '';

  /** Where the passport's number is known. */
  protected abstract readonly addView: string;

  override async getRequest() {
    const countries = this.store.GlobalStore.getCountryList();
    const { data } = await this.call('get', this.addView);
    this.passportNumber = String(Object(data?.data).pass_num ?? '');
    this.countries = await this.needed(countries);
  }
}

/** Makes a row of a stored journey or visa, whose record names the countries. */
export const storedRow = (fields: FieldDescriptor[], stored: StoredRow): AddFormRow =>
  rowOf(fields, {
    ...stored,
    from_country_id: { value: stored.from_country_id, label: stored.from_country },
    to_country_id: { value: stored.to_country_id, label: stored.to_country },
    visa_on_arrival: { value: flag(stored.visa_on_arrival), label: yesOrNo(stored.visa_on_arrival) },
  });

/** The services take a yes or no as a number only. */
const flag = (answer: StoredRow['visa_on_arrival']) =>
  typeof answer === 'boolean' ? Number(answer) : answer;

/** The rows as the services take them, numbered anew. */
export const sentRows = (rows: readonly AddFormRow[]) =>
  plainRows(rows).map((row, position) => ({ id: String(position), ...row }));
