import type { FieldDescriptor, PickerField, PickerOption } from '../components/common/forms/fields';
import { toOption, withAll } from './options';

/*
 * The fields that filter sheets are put together from. A list takes a fresh copy of them at each visit, which
 * MobX makes when they are assigned to an observable field.
 */

export const fromToDates: FieldDescriptor[] = [
  { id: 'from_date', type: 'from_to_date', name: 'From', placeHolder: 'dd-mm-yyyy', selectedDate: '' },
  { id: 'to_date', type: 'from_to_date', name: 'To', placeHolder: 'dd-mm-yyyy', selectedDate: '' },
];

export const requestId: FieldDescriptor = {
  id: 'request_id',
  type: 'input',
  headerName: 'Request Id',
  placeHolder: 'Request Id',
  maxLength: 100,
  selectedValue: '',
};

/** A picker, without options where the server has them. */
export const filterPicker = (id: string, name: string, data: PickerOption[] = []): PickerField => ({
  id,
  type: 'picker',
  name,
  placeHolder: 'All',
  data,
});

export const statusOptions = withAll([
  toOption('Pending Review', 2),
  toOption('Pending Approval', 8),
  toOption('Approved', 4),
  toOption('Rejected', 6),
  toOption('Reverted', 5),
]);

/** Its statuses come from the server. */
export const CommonFilterData = [...fromToDates, filterPicker('status_id', 'Status'), requestId];

export const CommonFilterDataWithCommonStatus = [
  ...fromToDates,
  filterPicker('status_id', 'Status', statusOptions),
];

/** The manager's filter of the lists whose requests are looked for by their id first. */
export const FilterDataWithRequestIdFirst = [
  requestId,
  ...fromToDates,
  filterPicker('status_id', 'Status', statusOptions),
];

/** Whether options of a filter sheet have not come yet, or could not be had. */
export const lacksOptions = (fields: readonly FieldDescriptor[]): boolean =>
  fields.some((field) => field.type === 'picker' && !field.data.length);
