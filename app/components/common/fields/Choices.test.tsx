/*
 * Tests the check box and the radio buttons through taps, redraws and the field handle. The check
 * box tests cover its preset, its model, the required mark and the lock; the radio test follows
 * one set of options from locked to open. Throughout, `editable` set to true means that the user
 * cannot change the field.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import type { FieldOf } from '../forms/fields';
import { ask, handleRef, value } from '../forms/fieldTesting';
import { Checkbox } from './Checkbox';
import { MultiRadioButton } from './MultiRadioButton';

// `isChecked` stays true all along. The tap unticks the box, and a redraw with the same preset
// must not undo that; a changed `initialValue` does take over, and "0" wins over `isChecked`.
test('a check box follows its preset when that changes and keeps what the user did at a redraw', () => {
  const draw = (initialValue?: string) => (
    <Checkbox id="agree" name="I agree" isChecked initialValue={initialValue} handleRef={handleRef} />
  );
  const { rerender } = render(draw());
  expect(value()).toBe(true);
  fireEvent.press(screen.getByRole('checkbox', { name: 'I agree' }));
  rerender(draw());
  expect(value()).toBe(false);
  rerender(draw('1'));
  expect(screen.getByRole('checkbox')).toBeChecked();
  rerender(draw('0'));
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});

test('a check box ticks its model', () => {
  const model = observable({ agree: '1' });
  render(<Checkbox id="agree" name="I agree" model={model} handleRef={handleRef} />);
  expect(value()).toBe(true);
  fireEvent.press(screen.getByRole('checkbox'));
  // The handle speaks in booleans while the model holds strings, hence false beside "0".
  expect([value(), model.agree]).toEqual([false, '0']);
});

test('a box that must be ticked is marked until it is', () => {
  render(<Checkbox id="agree" name="I agree" require handleRef={handleRef} />);
  const hasError = () => ask((field) => field.hasError?.());
  // An untouched required box is not yet an error; `value()` on the next line is the request that
  // marks it.
  expect(hasError()).toBe(false);
  value();
  expect(hasError()).toBe(true);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(hasError()).toBe(false);
});

// The box has neither model nor preset, so its value is plain false rather than undefined.
test('a locked check box ignores taps', () => {
  const onPress = jest.fn();
  render(<Checkbox label="ASHA" editable onPress={onPress} handleRef={handleRef} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'ASHA' }));
  expect(onPress).not.toHaveBeenCalled();
  expect(value()).toBe(false);
});

test('radio buttons mark one option in the model; locked ones only report', () => {
  // A function, so that the descriptor and the model get separate option objects and a mark in one
  // cannot show up in the other.
  const options = () => [
    { name: 'Yes', value: '1', selected: false },
    { name: 'No', value: '2', selected: true },
  ];
  const descriptor = observable<FieldOf<'MultiRadio'>>({ type: 'MultiRadio', id: 'kept', data: options() });
  const model = observable({ kept: options() });
  const onChangeWithId = jest.fn();
  const draw = (editable: boolean) => (
    <MultiRadioButton
      {...descriptor}
      editable={editable}
      model={model}
      onChangeWithId={onChangeWithId}
      handleRef={handleRef}
    />
  );
  const { rerender } = render(draw(true));
  fireEvent.press(screen.getByRole('radio', { name: 'Yes' }));
  // While locked, the tap on "Yes" is reported with the field's id and the tapped option, but the
  // value stays at option 2.
  expect(onChangeWithId).toHaveBeenCalledWith('kept', expect.objectContaining({ value: '1' }));
  expect(value()).toMatchObject({ value: '2' });

  rerender(draw(false));
  fireEvent.press(screen.getByRole('radio', { name: 'Yes' }));
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Yes');
  // Choosing "Yes" must also clear "No": the model keeps both options and moves the one mark
  // between them.
  expect(model.kept).toMatchObject([{ selected: true }, { selected: false }]);
  expect(value()).toMatchObject({ value: '1' });
});
