/*
 * Checks the month field alone and then as the two halves of a range. The tests work through the
 * sheet, as a user does, and read the result through the shared handle, the callbacks or the
 * model. Rerenders with other props show when a held month is given up.
 */
import { render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { box, button, choose, handleRef, inApp, open, press, value } from '../forms/fieldTesting';
import { FromToMonthPicker } from './FromToMonthPicker';
import { MonthInput } from './MonthInput';

// The clock stands at 15 March 2025, since default limits depend on the current date. Months count
// from 0 in the Date constructor, so 2 is March.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 15) }));
afterEach(() => jest.useRealTimers());

describe('a month', () => {
  it('opens on the start given to it and stays empty until one is chosen', () => {
    const onChange = jest.fn();
    const field = <MonthInput name="Month *" initialDate="2024-05-01" {...{ onChange, handleRef }} />;
    render(inApp(field));
    expect(value()).toBeUndefined();
    expect(screen.getByText('Please select a date')).toBeTruthy();
    open('Month *');
    // The start opens the chooser but marks nothing, so this Submit closes the sheet without a
    // call of onChange. The one call expected below comes from March.
    press('Submit');
    choose('Month *', 'March 2024');
    expect(onChange.mock.calls).toEqual([[new Date(2024, 2, 1)]]);
    expect(screen.queryByText('Please select a date')).toBeNull();
    expect(value()).toBe('2024-03-01');
  });

  it('gives up its month when the start moves or the month falls before the first one allowed', () => {
    const field = (start?: string, minimum?: Date) =>
      inApp(
        <MonthInput name="Month" filter initialDate={start} minimumDate={minimum} handleRef={handleRef} />,
      );
    const { rerender } = render(field());
    choose('Month', 'March 2025');
    // A minimum equal to the held month keeps it; April, one month later, empties the field.
    rerender(field(undefined, new Date(2025, 2, 1)));
    expect(value()).toBe('2025-03-01');
    rerender(field(undefined, new Date(2025, 3, 1)));
    expect(value()).toBeUndefined();
    choose('Month', 'May 2025');
    // May lies after the minimum of April, so it is the new start alone that empties the field
    // here.
    rerender(field('2025-06-01', new Date(2025, 3, 1)));
    expect(value()).toBeUndefined();
  });
});

describe('a range of months', () => {
  const range = { id: 'period', fromKey: 'for_period', toKey: 'to_period' };

  it('opens To once From is chosen, and limits it to the rest of that year', () => {
    const events = { onChangeTo: jest.fn(), onChangeFrom: jest.fn(), handleRef };
    render(inApp(<FromToMonthPicker {...range} forPeriod="2024-02-01" toPeriod="2024-04-01" {...events} />));
    expect(value()).toEqual({ for_period: '2024-02-01', to_period: '2024-04-01' });
    // forPeriod fills From but does not count as a choice, so To stays locked.
    expect(box('To')).toBeDisabled();

    choose('From', 'May 2024');
    expect(events.onChangeTo).toHaveBeenCalledWith(new Date(2024, 4, 1));
    // To started without an opening month and now gets May 2024, and that move empties it.
    expect(value()).toEqual({ for_period: '2024-05-01', to_period: undefined });

    // To now runs from May to December 2024. April lies before it and January 2025 after it, and
    // turning to the next year does not lose the mark on December.
    open('To');
    expect(button('April 2024')).toBeDisabled();
    press('December 2024');
    press('Next year');
    expect(button('January 2025')).toBeDisabled();
    press('Submit');
    expect(events.onChangeFrom).toHaveBeenCalledWith(new Date(2024, 11, 1));
    expect(value()).toEqual({ for_period: '2024-05-01', to_period: '2024-12-01' });
  });

  // Here From comes from the model, which opens To on the first draw. The choice goes back into
  // the model as the text of the month's first day.
  it('has To open beside a From that the model holds', () => {
    const model = observable({ for_period: '2024-02-01', to_period: '2024-04-01' });
    render(inApp(<FromToMonthPicker {...range} model={model} />));
    choose('To', 'March 2024');
    expect(model).toEqual({ for_period: '2024-02-01', to_period: '2024-03-01' });
  });

  it('keeps To under a fixed start, unless it would come before From', () => {
    // With toInitialDate the start of To no longer follows From, which leaves the minimum as the
    // one reason to empty it: April survives From March but not From May.
    const period = { forPeriod: '2024-02-01', toPeriod: '2024-04-01', toInitialDate: '2024-02-01' };
    render(inApp(<FromToMonthPicker {...range} {...period} handleRef={handleRef} />));
    choose('From', 'March 2024');
    expect(value()).toMatchObject({ to_period: '2024-04-01' });
    choose('From', 'May 2024');
    expect(value()).toMatchObject({ to_period: undefined });
  });
});
