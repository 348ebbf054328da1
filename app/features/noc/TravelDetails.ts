import type { AddFormRow, FieldDescriptor, PickerOption } from '../../components/common/forms/fields';
import { plainRows, rowOf } from '../../components/common/forms/rows';
import type { Id } from '../../core/EmployeeRecord';
import { RequestModel } from '../../workflow/requests/RequestModel';
import { yesOrNo } from './fields';

/** A stored journey or visa. Its other values lie under the ids of the row's fields. */
export interface StoredRow {
  from_country_id?: Id;
  from_country?: string;
  to_country_id?: Id;
  to_country?: string;
  visa_on_arrival?: Id;
}

/** What the certificates for those who travel have in common. */
export abstract class TravelDetails<Stored extends object> extends RequestModel<Stored> {
  countries: PickerOption[] = [];
  /** The employee's passport of today, also while a stored request is open. */
  passportNumber = '';

  /** Where the passport's number is known. */
  protected abstract readonly addView: string;

  override async getRequest() {
    const [countries, { data }] = await Promise.all([
      this.needed(this.store.GlobalStore.getCountryList()),
      this.call('get', this.addView),
    ]);
    this.countries = countries;
    this.passportNumber = String(Object(data?.data).pass_num ?? '');
  }
}

/** Makes a row of a stored journey or visa, whose record names the countries. */
export const storedRow = (fields: FieldDescriptor[], stored: StoredRow): AddFormRow =>
  rowOf(fields, {
    ...stored,
    from_country_id: { value: stored.from_country_id, label: stored.from_country },
    to_country_id: { value: stored.to_country_id, label: stored.to_country },
    visa_on_arrival: { value: stored.visa_on_arrival, label: yesOrNo(stored.visa_on_arrival) },
  });

/** The rows as the services take them, numbered anew. */
export const sentRows = (rows: readonly AddFormRow[]) =>
  plainRows(rows).map((row, position) => ({ id: String(position), ...row }));
