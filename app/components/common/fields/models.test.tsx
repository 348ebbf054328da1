/*
 * Draws form fields on observable models and checks both directions: what is chosen or typed
 * arrives in the model, and what changes in the model shows in the field. Tests that call value or
 * ask hand handleRef to their field first, for these two take no field by name. The last ones look
 * at cleaning of numbers, at error lines and at how a whole form names and wires its fields.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { AccessibilityInfo, TextInput } from 'react-native';
import { Form } from '../forms/Form';
import type { FieldDescriptor } from '../forms/fields';
import { ask, choose, handleRef, inApp, inBox, open, press, value } from '../forms/fieldTesting';
import { AddExpense } from './AddExpense';
import { AddOwner } from './AddOwner';
import { AddViewTable } from './AddViewTable';
import { Checkbox } from './Checkbox';
import { FloatingLabelInput } from './FloatingLabelInput';
import { FromToDatePicker } from './FromToDatePicker';
import { FromToMonthPicker } from './FromToMonthPicker';
import { InOutTimePicker } from './InOutTimePicker';
import { MonthInput } from './MonthInput';
import { NativeDateInput } from './NativeDateInput';

// An empty module stands in for the platform's chooser, so any name imported from it is undefined
// during these tests.
jest.mock('../../../platform/dateTimeChooser', () => ({}));

// Months count from 0, so the clock stands at 15 March 2025. Choosers that open on the current
// month then offer the same days on every run.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 15) }));
afterEach(() => jest.useRealTimers());

type Model = Record<string, unknown>;
const draw = (field: ReactElement) => render(inApp(field));
/**
 * The action lets observers see all the new values at once, and act finishes the redraw before the
 * next expectation.
 */
const set = (model: Model, values: Model) => act(() => runInAction(() => Object.assign(model, values)));

test('a month is written to its model, follows it and can be emptied by it', () => {
  const model: Model = observable({ month: '03/2024' });
  draw(<MonthInput id="month" name="Month" showDateFormat="MM/YYYY" {...{ model, handleRef }} />);
  expect(inBox('Month').getByText('03/2024')).toBeTruthy();
  choose('Month', 'May 2024');
  // showDateFormat is for display only: the model gets the first day of the month as YYYY-MM-DD.
  expect(model.month).toBe('2024-05-01');
  set(model, { month: '' });
  // An emptied month is read as undefined, not as the empty string that the model holds.
  expect(value()).toBeUndefined();
});

test('a range of months writes each end under its key, also when a new start empties the end', () => {
  const model: Model = observable({});
  const range = { id: 'period', fromKey: 'first', toKey: 'last' };
  draw(<FromToMonthPicker {...range} forPeriod="2024-02-01" toPeriod="2024-04-01" model={model} />);
  // The periods handed in as props reach the empty model on drawing, before anything is pressed.
  expect(model).toEqual({ first: '2024-02-01', last: '2024-04-01' });
  choose('From', 'May 2024');
  // May lies after the old end, April, so the end is emptied. Its key stays in the model with an
  // empty string.
  expect(model).toEqual({ first: '2024-05-01', last: '' });
  choose('To', 'June 2024');
  expect(model.last).toBe('2024-06-01');
});

test('a range of dates whose id is the key of one of its ends keeps that day', () => {
  const model: Model = observable({ from_date: '', to_date: '' });
  // The id equals fromKey, so writing the range as a whole under the id would overwrite the start
  // day. The model must keep two plain days.
  const range = { id: 'from_date', fromKey: 'from_date', toKey: 'to_date' };
  draw(<FromToDatePicker {...range} model={model} handleRef={handleRef} />);
  choose('From', '20 March 2025');
  choose('To', '22 March 2025');
  expect(model).toEqual({ from_date: '2025-03-20', to_date: '2025-03-22' });
  set(model, { from_date: '2025-03-01', to_date: '' });
  expect(value()).toEqual({ from_date: '2025-03-01', to_date: undefined });
});

test('a text field that has the cursor and was scrolled away is led back to', () => {
  draw(<FloatingLabelInput placeHolder="Remarks" handleRef={handleRef} />);
  const { instance } = screen.UNSAFE_getByType(TextInput);
  // The box claims to have the cursor already, so focusing it again would change nothing. The
  // handle has to send an accessibility event to bring the screen reader back.
  jest.spyOn(instance, 'isFocused').mockReturnValue(true);
  handleRef.current?.focus?.();
  expect(AccessibilityInfo.sendAccessibilityEvent).toHaveBeenCalledWith(instance, 'focus');
});

test('the phone’s own date chooser writes the model', () => {
  // The stored value has a time of day, yet what is written back after Submit is the bare day.
  const model: Model = observable({ dob: '1985-03-02T00:00:00Z' });
  draw(<NativeDateInput id="dob" placeHolder="DOB" minimumDate={new Date(1950, 0, 1)} model={model} />);
  open('DOB');
  press('5 March 1985');
  press('Submit');
  expect(model.dob).toBe('1985-03-05');
});

test('recorded times are those of the model', () => {
  const model = observable({ times: { inTime: '09:05', outTime: '' } });
  draw(<InOutTimePicker id="times" inTimeplaceHolder="In" outTimeplaceHolder="Out" model={model} />);
  expect(screen.getByText('09:05')).toBeTruthy();
  // The whole times object is replaced, not just its outTime, so the field has to look it up in
  // the model again.
  set(model, { times: { inTime: '10:00', outTime: '18:00' } });
  expect(screen.getByText('18:00')).toBeTruthy();
});

test('owners are rows of the model', () => {
  const model: Model = observable({ owner: [] });
  draw(<AddOwner id="owner" placeHolder="Add Owner" model={model} />);
  press('Add Owner');
  // The boxes share one placeholder, so they are told apart by order: the last two are the new
  // owner's name and address.
  const [name, address] = screen.getAllByPlaceholderText('Enter details').slice(-2);
  fireEvent.changeText(name as never, 'MEERA');
  fireEvent.changeText(address as never, 'Agra');
  // The button that opened the entry has the same name as the one that confirms it; the later one
  // confirms.
  fireEvent.press(screen.getAllByRole('button', { name: 'Add Owner' }).at(-1) as never);
  expect(model.owner).toEqual([{ owner_name: 'MEERA', owner_address: 'Agra' }]);
});

test('a bill line holds its record in the model', () => {
  // The model starts without a bill key. Typing creates the record, in which the amount stays a
  // text and January 2025 becomes its first day.
  const model: Model = observable({});
  draw(<AddExpense id="bill" editable placeHolder="Delete" placeHolderTo="Since" model={model} />);
  expect(screen.getByText('Since')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Newspaper'), 'The Daily');
  fireEvent.changeText(screen.getByLabelText('Amount'), '90');
  choose('From', 'January 2025');
  expect(model.bill).toEqual({
    newspaper_name_in: 'The Daily',
    bill_amount_in: '90',
    for_period_in: '2025-01-01',
  });
});

test('a table ticks the rows of its model, and plain rows too', () => {
  // Builds new rows at each call, so the tick made through the model cannot already be in the
  // plain rows drawn later.
  const rows = () => [{ SELECT: false, Allowance: 'Books' }];
  const model = observable({ allowances: rows() });
  const { rerender } = draw(<AddViewTable id="allowances" model={model} />);
  const tick = () => fireEvent.press(screen.getByRole('checkbox', { name: 'Books' }));
  tick();
  expect(model.allowances[0]?.SELECT).toBe(true);
  // The table now gets data and no model, so the tick has to show without a model to hold it.
  rerender(inApp(<AddViewTable id="plain" data={rows()} />));
  tick();
  expect(screen.getByRole('checkbox', { name: 'Books' })).toBeChecked();
});

test('what a form shows from the start or by setValue, the model holds', () => {
  const model: Model = observable({ purpose: '', agreed: undefined });
  draw(
    <>
      <Checkbox id="agreed" name="Agreed" isChecked model={model} />
      <FloatingLabelInput
        id="purpose"
        label="Purpose"
        value=""
        initialValue="Audit"
        {...{ model, handleRef }}
      />
    </>,
  );
  expect(screen.getByLabelText('Purpose').props.value).toBe('Audit');
  // The initial value wins over the empty text in both value and model, and a box checked from the
  // start is stored as '1', not as true.
  expect(model).toEqual({ purpose: 'Audit', agreed: '1' });
  ask((field) => field.setValue?.('Tour'));
  expect(model.purpose).toBe('Tour');
});

test('a button and a bill line tell their own field when they are pressed', () => {
  const remove = jest.fn();
  const calculate = jest.fn();
  // Each descriptor brings its own onPress. Form spreads the descriptor after the shared
  // callbacks, so a press reaches the handler of that field and not its neighbour's.
  const formData: FieldDescriptor[] = [
    { id: 'sum', type: 'button', placeholder: 'Calculate', onPress: calculate },
    { id: 'bill', type: 'addExpense', placeHolder: 'Delete', editable: true, onPress: remove },
  ];
  draw(<Form formData={formData} />);
  press('Calculate');
  expect(calculate).toHaveBeenCalledTimes(1);
  expect(remove).not.toHaveBeenCalled();
  press('Delete');
  expect(remove).toHaveBeenCalledTimes(1);
});

test('a number keeps nothing of what was pasted around it, and is measured without that', () => {
  const model: Model = observable({ amount: '' });
  draw(
    <FloatingLabelInput
      id="amount"
      model={model}
      placeHolder="Amount"
      isNumber
      maxLength={6}
      {...{ handleRef }}
    />,
  );
  // Returns what the model holds after the change, so a list of inputs can be mapped straight to a
  // list of results.
  const type = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Amount'), text);
    return model.amount;
  };
  const typed = ['4,800', '₹ 1,20,000.50', 'Rs. 450', '₹.50', 'INR 1,250/-', '12..5', '.5', '-5'];
  // Currency signs, letters, spaces and commas go. The dot of 'Rs.' goes with them while that of
  // '₹.50' stays, a doubled dot becomes one, and a leading minus is kept. '120000.50' passes with
  // maxLength 6, so the decimals do not count.
  expect(typed.map(type)).toEqual(['4800', '120000.50', '450', '.50', '1250', '12.5', '.5', '-5']);

  // the length is no business of the phone's, which would cut the text before it is cleaned
  expect(screen.getByLabelText('Amount').props.maxLength).toBeUndefined();
  // '12,00,000' is cleaned to 1200000, seven digits against a limit of six. It is refused as a
  // whole and 450 stays, rather than being cut to 120000.
  expect([type('450'), type('12,00,000')]).toEqual(['450', '450']);
  expect(screen.getByText('Please enter at most 6 digits')).toBeTruthy();
  // Reading the value checks the field again; 450 is within the limit, so the message goes away.
  expect(value()).toBe('450');
  expect(screen.queryByText('Please enter at most 6 digits')).toBeNull();

  // a stored one that is longer can be shortened
  act(() => {
    model.amount = '123456789';
  });
  // Eight digits are still over the limit but fewer than the nine stored, so they are accepted.
  // Going back up to nine is refused and the eight stay.
  expect([type('12345678'), type('123456789')]).toEqual(['12345678', '12345678']);
});

test('a screen’s own message stands in place of the field’s', () => {
  draw(
    <FloatingLabelInput placeHolder="UAN" errorMessage="This feild is required ." handleRef={handleRef} />,
  );
  // Called for its effect: reading an empty required field brings up its error line.
  value();
  expect(screen.getByText('This feild is required .')).toBeTruthy();
  expect(screen.queryByText('Please enter UAN')).toBeNull();
});

test('fields of the same caption are told apart by their section, else by what they follow', () => {
  // Both fields are captioned 'Name'. The first has no section above it and is grouped under the
  // field before it, 'Place'; the second falls under 'Hospital', the section that City opens.
  const name = (id: string): FieldDescriptor => ({ id, type: 'input', headerName: 'Name' });
  const formData: FieldDescriptor[] = [
    { id: 'place', type: 'input', headerName: 'Place' },
    name('first'),
    { id: 'city', type: 'input', headerName: 'City', section: 'Hospital' },
    name('second'),
  ];
  draw(<Form formData={formData} />);
  // 'Place' is the label of the input itself as well as of the group after it, so the last match
  // is taken.
  for (const group of ['Place', 'Hospital'])
    expect(within(screen.getAllByLabelText(group).at(-1) as never).getByLabelText('Name')).toBeTruthy();
});
