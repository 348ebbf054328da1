/*
 * Draws the filter sheet in a small screen whose descriptors live in an observable store, and
 * works it through its buttons. One test starts from applied values, the other from empty
 * descriptors, and both end by clearing. What counts is the object that onApply receives, read
 * after pressing Apply Filter.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { FilterForm, type FilterValues } from './FilterForm';
import type { FieldDescriptor } from './fields';
import { inApp } from './fieldTesting';

/**
 * A function, because applied changes the descriptors in place and each clearing needs fresh ones.
 * The sheet draws no checkbox, so 'agree' must not turn up in any result.
 */
const cleared = (): FieldDescriptor[] => [
  { id: 'from_date', type: 'from_to_date', name: 'From', placeHolder: 'dd-mm-yyyy', selectedDate: '' },
  { id: 'to_date', type: 'from_to_date', name: 'To', placeHolder: 'dd-mm-yyyy', selectedDate: '' },
  {
    id: 'status_id',
    type: 'picker',
    name: 'Status',
    placeHolder: 'All',
    data: [
      { label: 'All', value: 0, show: true, selected: false },
      { label: 'Approved', value: 4, show: false, selected: false },
    ],
  },
  {
    id: 'request_id',
    type: 'input',
    headerName: 'Request Id',
    placeHolder: 'Request Id',
    selectedValue: '',
  },
  { id: 'agree', type: 'checkbox', name: 'No filter' },
];
/**
 * The type checks narrow the union so that each value can be set on the property its kind of field
 * reads.
 */
const applied = () => {
  const fields = cleared();
  const [from, , status, request] = fields;
  if (from?.type === 'from_to_date') from.selectedDate = '2025-03-02';
  if (status?.type === 'picker') Object.assign(status.data[1] ?? {}, { show: true, selected: true });
  if (request?.type === 'input') request.selectedValue = 'NP-7';
  return fields;
};

const onApply = jest.fn<void, [FilterValues]>();
/** What "Apply Filter" would hand on now. */
const chosen = () => {
  pressLast('Apply Filter');
  return onApply.mock.lastCall?.[0];
};
function draw(fields: FieldDescriptor[]) {
  const store = observable({ fields });
  const clear = () => {
    store.fields = cleared();
  };
  // An observer, so that replacing store.fields in clear redraws the sheet with the new
  // descriptors.
  const Screen = observer(() => (
    <FilterForm
      formData={store.fields}
      name="Leaves"
      onClear={clear}
      onCancel={jest.fn()}
      onApply={onApply}
    />
  ));
  render(inApp(<Screen />));
}
const pressLast = (name: string) => {
  // A chooser's buttons can be drawn over those of the sheet, so the last match is pressed.
  // Without a match nothing happens, and the expectation that follows has to notice.
  const button = screen.getAllByRole('button', { name }).at(-1);
  if (button) fireEvent.press(button);
};
const pick = (label: string) => {
  fireEvent.press(screen.getByRole('combobox', { name: 'Status' }));
  fireEvent.press(screen.getByRole('radio', { name: label }));
  pressLast('Submit');
};

test('starts from the applied values and shows empty fields once cleared', () => {
  draw(applied());
  expect(screen.getByRole('heading', { name: 'Filter Leaves' })).toBeTruthy();
  expect(screen.getByRole('combobox', { name: 'From' })).toHaveTextContent('02-03-2025');
  // to_date is empty and therefore has no key here at all.
  expect(chosen()).toEqual({
    from_date: '2025-03-02',
    status_id: { label: 'Approved', value: 4, show: true, selected: true },
    request_id: 'NP-7',
  });
  pressLast('Clear Filters');
  expect(chosen()).toEqual({});
  expect(screen.getByRole('combobox', { name: 'From' })).toHaveTextContent('dd-mm-yyyy');
});

test('clears what was entered but never applied', () => {
  draw(cleared());
  expect(chosen()).toEqual({});
  pick('Approved');
  fireEvent.changeText(screen.getByLabelText('Request Id'), 'np-9');
  expect(chosen()).toMatchObject({ status_id: { value: 4 }, request_id: 'np-9' });

  // The descriptors are as empty before this press as after it, so they cannot tell the fields to
  // drop their entries. Only mounting the fields anew does that.
  pressLast('Clear Filters');
  expect(chosen()).toEqual({});
  expect(screen.getByRole('combobox', { name: 'Status' })).toHaveTextContent('All');
  expect(screen.getByLabelText('Request Id').props.value).toBe('');
});
