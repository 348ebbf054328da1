/*
 * Runs the time field and the date-of-birth field through typing, presets, errors and the phone's
 * dialog. The mocked platform module exports no chooser, so the fields draw their own, and one
 * test puts an `openChooser` into it to take the other path. The tests press and type as a user
 * would, then compare the box, the model, the callbacks and the value from the handle.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import * as chooser from '../../../platform/dateTimeChooser';
import { ask, button, handleRef, inApp, inBox, open, press, value } from '../forms/fieldTesting';
import { NativeDateInput } from './NativeDateInput';
import { TimePicker } from './TimePicker';

// as in the browser, where the app draws its own choosers
jest.mock('../../../platform/dateTimeChooser', () => ({ __esModule: true }));

const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);

// The mocked module is one object shared by the tests, so an `openChooser` left in it would switch
// the later ones to the phone's dialog.
afterEach(() => {
  Object.assign(chooser, { openChooser: undefined });
});

describe('a time', () => {
  // The model's 09:30:00 takes precedence over the preset of 08:00, and its seconds are dropped.
  it('is typed, written to the model as HH:mm, and survives a redraw', () => {
    const model = observable({ out: '09:30:00' });
    const onChangeWithId = jest.fn();
    // The default makes a new Date at each call, so the redraw below brings an equal preset in a
    // different object. That must not undo the chosen 14:05.
    const field = (initialDate = new Date(1970, 0, 1, 8, 0)) =>
      inApp(<TimePicker id="out" placeHolder="Out" {...{ model, initialDate, onChangeWithId, handleRef }} />);
    const { rerender } = render(field());
    expect(inBox('Out').getByText('09:30 am')).toBeTruthy();

    open('Out');
    // An hour of 24 is turned down and the box keeps 09. With a blank minute Submit reports
    // nothing and the chooser stays open, then 14 and 5 become 14:05.
    type('Hour', '24');
    expect(screen.getByLabelText('Hour').props.value).toBe('09');
    type('Hour', '14');
    type('Minute', '');
    press('Submit');
    expect(onChangeWithId).not.toHaveBeenCalled();
    type('Minute', '5');
    press('Submit');
    expect(onChangeWithId).toHaveBeenCalledWith('out', new Date(1970, 0, 1, 14, 5));
    rerender(field());
    expect(model.out).toBe('14:05');
    expect(value()).toBe('14:05');
    expect(inBox('Out').getByText('02:05 pm')).toBeTruthy();
  });

  // A blank preset is a change like any other: it empties the field, and the box goes back to its
  // placeholder.
  it('follows a new preset, a blank one too', () => {
    const field = (initialDate: Date | '') =>
      inApp(<TimePicker placeHolder="In" format="HH:mm" {...{ initialDate, handleRef }} />);
    const { rerender } = render(field(new Date(1970, 0, 1, 17, 45)));
    expect(inBox('In').getByText('17:45')).toBeTruthy();
    rerender(field(''));
    expect(value()).toBeUndefined();
    expect(inBox('In').getByText('In')).toBeTruthy();
  });

  it('asks for a missing time only when it is required, and can be refused by its screen', () => {
    const field = (require: boolean) =>
      inApp(<TimePicker placeHolder="In" name="In Time" {...{ require, handleRef }} />);
    const { rerender } = render(field(false));
    value();
    expect(screen.queryByText(/Please/)).toBeNull();
    rerender(field(true));
    value();
    expect(screen.getByText('Please enter In Time')).toBeTruthy();
    // Submit without typing takes the time at which the chooser was opened, so the field is filled
    // here. The handle then sets an error and empties the field, and the error has to survive the
    // emptying.
    open('In');
    press('Submit');
    ask((field) => {
      field.setError?.('Too late');
      field.setValue?.('');
    });
    expect(screen.getByText('Too late')).toBeTruthy();
    expect(inBox('In').getByText('In')).toBeTruthy();
  });

  // Dismissing the dialog leaves 09:30 in place. From the date chosen afterwards only the time
  // counts, so a day in 2025 gives plain 10:15.
  it("uses the phone's own dialog where there is one", () => {
    const openChooser = jest.fn();
    Object.assign(chooser, { openChooser });
    render(
      inApp(<TimePicker placeHolder="In" initialDate={new Date(1970, 0, 1, 9, 30)} handleRef={handleRef} />),
    );
    open('In');
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
    const [dialog] = openChooser.mock.calls[0];
    expect(dialog.value).toEqual(new Date(1970, 0, 1, 9, 30));
    act(() => dialog.onDismiss());
    expect(value()).toBe('09:30');
    act(() => dialog.onChoose(new Date(2025, 2, 1, 10, 15)));
    expect(value()).toBe('10:15');
  });
});

// Months count from 0, so the upper limit is 5 March 1990 and the next day is disabled. Submit
// without a picked day leaves the field empty, and asking for the value then marks it until a day
// is chosen.
it('a date of birth is chosen between its limits and handed out in its pattern', () => {
  const onChange = jest.fn();
  const limits = { minimumDate: new Date(1900, 0, 1), maximumDate: new Date(1990, 2, 5) };
  const field = (
    <NativeDateInput placeHolder="Born" dateFormet="DD/MM/YYYY" {...limits} {...{ onChange, handleRef }} />
  );
  render(inApp(field));
  open('Born');
  press('Submit');
  expect(value()).toBeUndefined();
  expect(ask((field) => field.hasError?.())).toBe(true);
  open('Born');
  expect(button('6 March 1990')).toBeDisabled();
  press('5 March 1990');
  press('Submit');
  expect(onChange).toHaveBeenCalledWith(new Date(1990, 2, 5));
  expect(value()).toBe('05/03/1990');
  expect(ask((field) => field.hasError?.())).toBe(false);
});
