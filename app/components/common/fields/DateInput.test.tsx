/*
 * Drives DateInput and FromToDatePicker through what a user sees: it opens the sheet, presses days
 * by their full names and reads back the box, the model and the callbacks. The value of a field is
 * read through handleRef, which the tests pass in wherever they call value(). The clock stands
 * still, because the default lower limit of DateInput depends on today. The range tests build on
 * the single date, since both halves of a range are DateInputs.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { button, choose, handleRef, inApp, inBox, open, press, value } from '../forms/fieldTesting';
import { DateInput } from './DateInput';
import { FromToDatePicker } from './FromToDatePicker';

// Months count from 0 in Date, so this is 15 March 2025. The days named below rely on the calendar
// opening in that month.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 15) }));
// Real timers come back after each test, so the frozen clock does not reach into other tests.
afterEach(() => jest.useRealTimers());

describe('a date', () => {
  it('is chosen, kept by a second Submit, and handed out in its own pattern', () => {
    const model = observable({ day: '' });
    const onChangeWithId = jest.fn();
    const onChangeDate = jest.fn();
    const events = { onChangeWithId, onChangeDate, handleRef };
    render(inApp(<DateInput {...events} id="day" name="Date *" model={model} dateFormet="DD/MM/YYYY" />));
    open('Date *');
    press('20 March 2025');
    expect(onChangeWithId).toHaveBeenLastCalledWith('day', '2025-03-20');
    // A tap is reported at once but changes just the draft; the model waits for Submit.
    expect(model.day).toBe('');
    press('Submit');
    expect(onChangeDate).toHaveBeenLastCalledWith('day', '2025-03-20');
    expect(model.day).toBe('2025-03-20');
    // The box has a pattern of its own, DD-MM-YYYY by default, while dateFormet shapes just the
    // value handed out.
    expect(inBox('Date *').getByText('20-03-2025')).toBeTruthy();

    open('Date *');
    press('Submit');
    // The day is marked already, and this field is not optional, so the second tap leaves it
    // marked instead of clearing it.
    choose('Date *', '20 March 2025');
    expect(value()).toBe('20/03/2025');
  });

  it('forgets a cancelled day, and tells the screen that the old one stays', () => {
    const onChange = jest.fn();
    render(inApp(<DateInput id="day" name="Date" initialDate="2025-03-20" {...{ onChange, handleRef }} />));
    open('Date');
    press('25 March 2025');
    press('Cancel');
    // The second call comes from Cancel: 25 was reported when tapped, so 20 is reported again as
    // the day that holds.
    expect(onChange.mock.calls).toEqual([['2025-03-25'], ['2025-03-20']]);
    // A reopened sheet starts from the stored day. Had the draft survived Cancel, Submit would now
    // store the 25th.
    open('Date');
    press('Submit');
    expect(value()).toBe('2025-03-20');
  });

  it('is emptied by a tap on the marked day when it is optional', () => {
    const model = observable({ day: '2025-03-20' });
    render(inApp(<DateInput id="day" name="Date" isNotrequire {...{ model, handleRef }} />));
    // The sheet opens with the 20th marked, so this tap sets the draft to an empty string, which
    // Submit then stores.
    choose('Date', '20 March 2025');
    expect(model.day).toBe('');
    expect(value()).toBeUndefined();
    expect(screen.queryByText('Please select date')).toBeNull();
  });

  it('offers no day before the current month unless told so, and any day in a filter sheet', () => {
    // A function, because the button must be looked up again after each redraw.
    const first = () => button('28 February 2025');
    const { rerender } = render(inApp(<DateInput name="Date" />));
    open('Date');
    press('Previous month');
    expect(first()).toBeDisabled();
    // A minimumDate that is not empty takes the place of the default, the current month, so
    // February opens up.
    rerender(inApp(<DateInput name="Date" minimumDate="0000-00-00" />));
    expect(first()).toBeEnabled();
    rerender(inApp(<DateInput name="Date" minimumDate="0000-00-00" maximumDate="2025-02-27" />));
    expect(first()).toBeDisabled();
    // With filter set the minimum is dropped altogether: 28 February can be pressed although
    // minimumDate names 1 March.
    rerender(inApp(<DateInput name="Date" minimumDate="2025-03-01" filter />));
    expect(first()).toBeEnabled();
  });

  it('reaches a far year through the title', () => {
    render(inApp(<DateInput name="Date" minimumDate="0000-00-00" handleRef={handleRef} />));
    open('Date');
    press('March 2025');
    press('1990');
    press('July 1990');
    press('5 July 1990');
    press('Submit');
    expect(value()).toBe('1990-07-05');
  });

  it('takes a preset when it changes and never again at a redraw', () => {
    const field = (initialDate: string) => inApp(<DateInput name="Date" {...{ initialDate, handleRef }} />);
    const { rerender } = render(field('2025-03-20'));
    choose('Date', '21 March 2025');
    rerender(field('2025-03-20'));
    expect(value()).toBe('2025-03-21');
    // The changed preset replaces the chosen 21st, and its time part is cut off before it is
    // stored.
    rerender(field('2025-03-22T00:00:00.000Z'));
    expect(value()).toBe('2025-03-22');
  });

  it('opens nothing while locked, and asks for a missing value', () => {
    render(inApp(<DateInput name="Date" editable handleRef={handleRef} />));
    open('Date');
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
    // Reading the value is what sets the message, so this line must come before the search for its
    // text.
    expect(value()).toBeUndefined();
    expect(screen.getByText('Please select date')).toBeTruthy();
  });
});

describe('a range of dates', () => {
  // The id differs from both keys, so the range also writes a record of both ends under "leave".
  const range = { id: 'leave', fromKey: 'from', toKey: 'to', require: true };

  it('writes both ends and never lets To come before From', () => {
    const model = observable<Record<string, unknown>>({ leave: {}, from: '', to: '' });
    const onChangeDate = jest.fn();
    render(inApp(<FromToDatePicker {...range} {...{ model, onChangeDate, handleRef }} />));
    open('From');
    press('25 March 2025');
    // A cancelled From must leave no trace: neither a limit for To nor a call of onChangeDate
    // below.
    press('Cancel');
    choose('From', '20 March 2025');
    open('To');
    expect(button('19 March 2025')).toBeDisabled();
    press('22 March 2025');
    press('Submit');
    open('From');
    // To was chosen in this session, so the 22nd is now the upper limit of From.
    expect(button('23 March 2025')).toBeDisabled();
    press('Cancel');
    expect(model).toEqual({
      leave: { selectedFromDate: '2025-03-20', selectedToDate: '2025-03-22' },
      from: '2025-03-20',
      to: '2025-03-22',
    });
    // The halves report under fixed ids of their own; the third argument tells which end was
    // chosen.
    expect(onChangeDate.mock.calls).toEqual([
      ['hiddenId', '2025-03-20', 'for_date'],
      ['hiddenId1', '2025-03-22', 'to_date'],
    ]);
    expect(value()).toEqual({ from: '2025-03-20', to: '2025-03-22' });
  });

  it('opens To on a month in which a day can be chosen', () => {
    // From lies three months after the frozen today, so To has to open in June, not March, for
    // this day to be found.
    render(inApp(<FromToDatePicker {...range} selectedFromDate="2025-06-20" />));
    open('To');
    expect(button('21 June 2025')).toBeEnabled();
  });

  it('lets a stored range move to later days, and empties To when From comes to lie behind it', () => {
    const model = observable<Record<string, unknown>>({
      leave: { selectedFromDate: '2025-03-10', selectedToDate: '2025-03-12' },
    });
    render(inApp(<FromToDatePicker {...range} {...{ model, handleRef }} />));
    // The stored To is no upper limit yet, as it was not chosen here. The 11th still lies before
    // the 12th, so To stays.
    choose('From', '11 March 2025');
    expect(value()).toEqual({ from: '2025-03-11', to: '2025-03-12' });
    // The 20th lies behind the stored 12th, so To is emptied in the field, under its own key and
    // in the record.
    choose('From', '20 March 2025');
    expect(value()).toEqual({ from: '2025-03-20', to: undefined });
    expect(model).toMatchObject({ leave: { selectedFromDate: '2025-03-20', selectedToDate: '' }, to: '' });
  });

  it('draws a stored range from the model, limited by it from the start', () => {
    const model = observable<Record<string, unknown>>({});
    render(inApp(<FromToDatePicker {...range} selectedFromDate="2025-03-02" {...{ model, handleRef }} />));
    expect(value()).toEqual({ from: '2025-03-02', to: undefined });
    // The record arrives after the first drawing, as from a late answer, and wins over the
    // selectedFromDate passed as a prop.
    act(() => {
      model.leave = { selectedFromDate: '2025-01-10', selectedToDate: '2025-01-12' };
    });
    open('To');
    expect(button('9 January 2025')).toBeDisabled();
    press('Cancel');
    expect(value()).toEqual({ from: '2025-01-10', to: '2025-01-12' });
  });
});
