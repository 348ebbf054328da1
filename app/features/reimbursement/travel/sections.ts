import type {
  AddFormRow,
  FieldDescriptor,
  FieldList,
  FieldOf,
} from '../../../components/common/forms/fields';
import { plainRows, rowOf } from '../../../components/common/forms/rows';
import { toOption } from '../../../workflow/options';
import { choice, dayFrom2000, digits, numeric, optional, text } from '../../../workflow/requests/formFields';
import type { Json } from '../../../workflow/requests/rows';

/* The rows of a travel claim: what their dialogs ask for, and how the service keeps them. */

export const DETAILS = 'Enter Details';

export const amount = (id: string, headerName: string, maxLength = 7): FieldOf<'input'> => ({
  ...numeric(id, headerName, DETAILS),
  maxLength,
});

export const halt = [
  {
    ...choice('journey_type_id_in', 'Type *'),
    data: [toOption('Arrival', '1'), toOption('Departure', '2')],
  },
  text('station_name_in', 'Station *', DETAILS),
  dayFrom2000('journey_date_in', 'Date *'),
  { ...digits('hour_travelled_in', 'Hour *', DETAILS), maxLength: 5 },
] satisfies FieldList;

/** The class in which a part of the way was travelled. The options of the class come with the mode. */
export const travelClass = [
  choice('class_id_in', 'Class *'),
  {
    ...choice('availed_class_in', 'Availed Class'),
    require: false,
    disableError: true,
    data: ['Lower class', 'Middle class', 'Second class', 'Third class', 'Lowest class'].map((name, index) =>
      toOption(name, String(index + 1)),
    ),
  },
  amount('fare_count_in', 'Number Of Fares *'),
  optional(amount('distance_km', 'Distance (KM)', 500)),
  amount('total_amount_in', 'Amount *'),
] satisfies FieldList;

export const mileage = [
  amount('ordinary_rate_in', 'Ordinary Rates *'),
  amount('other_rate_in', 'Other Rates *'),
  amount('daily_allowance_admissible_in', 'For Which Daily Allowance Is Admissible *', 10),
] satisfies FieldList;

export const hotelBill = [
  text('hotel_name_in', 'Name Of Hotel', DETAILS),
  text('bill_no_in', 'Bill No.', DETAILS),
  amount('bill_amount_in', 'Amount'),
  dayFrom2000('to_date_in', 'Bill Date'),
] satisfies FieldList;

export const carriage = [
  text('from_location_in', 'From Location *', 'From Location'),
  text('to_location_in', 'To Location *', 'To Location'),
  numeric('transport_expense_in', 'Expense *', 'Expense'),
  text('transport_bill_number_in', 'Bill No. *', 'Bill No'),
] satisfies FieldList;

/** The key under which the service keeps what it is sent as `id`. */
export const storedKey = (id: string): string => {
  if (id === 'journey_type_id_in') return 'journeytype';
  if (id === 'ordinary_rate_in') return 'ordinaryrate';
  return id.replace(/_in$/, '');
};

export const storedRows = (fields: FieldDescriptor[], records: Json[] = []): AddFormRow[] =>
  records.map((record) => {
    const values = fields.map(({ id = '' }) => [id, record[storedKey(id)]]);
    const { class_id: value, class_of_travel: label } = record;
    return rowOf(fields, {
      ...Object.fromEntries(values),
      ...(value ? { class_id_in: { value, label } } : {}),
    });
  });

export const sentRows = (rows: AddFormRow[]) =>
  plainRows(rows).map((row, index) => ({
    ...row,
    // the name comes back with the claim
    ...(row.class_id_in && { class_of_travel: Object(rows[index]?.class_id_in).label }),
    id: String(index),
    is_active_in: '1',
  }));
