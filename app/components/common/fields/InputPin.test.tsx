/*
 * Drives the six boxes by their labels and reads the joined code through the handle, as a screen
 * would. The cases cover typing, deleting, pasting and overtyping.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { InputPin, type PinHandle } from './InputPin';

const pin = createRef<PinHandle>();
const onChange = jest.fn();
const box = (number: number) => screen.getByLabelText(`Digit ${number}`);
const backspace = (number: number) =>
  fireEvent(box(number), 'keyPress', { nativeEvent: { key: 'Backspace' } });

beforeEach(() => {
  // The mock is shared by the tests, so calls of an earlier one would show up in toEqual.
  onChange.mockClear();
  render(<InputPin onChange={onChange} handleRef={pin} />);
});

test('typed digits, and Backspace, which empties a filled box and the one before it', () => {
  for (const number of [1, 2, 3]) fireEvent.changeText(box(number), String(number));
  expect(pin.current?.getValue()).toBe('123');
  expect(onChange.mock.calls).toEqual([['1'], ['2'], ['3']]);

  // Backspace empties boxes 3 and 2. The empty text that follows for box 3 changes nothing more,
  // so '1' is left.
  backspace(3);
  fireEvent.changeText(box(3), '');
  expect(pin.current?.getValue()).toBe('1');
  backspace(2);
  expect(pin.current?.getValue()).toBe('');
  backspace(1);
  fireEvent.changeText(box(1), 'x');
  expect(pin.current?.getValue()).toBe('');
});

// Six digits fill from the first box wherever they land; fewer start at the box itself. So '78' in
// box 6 leaves 7 there and drops the 8.
test.each([
  ['a pasted code', 1, '123456', '123456'],
  ['a pasted text with the code', 1, 'OTP: 123 456.', '123456'],
  ['a code pasted into a later box', 4, '123456', '123456'],
  ['fast typing', 5, '78', '78'],
  ['more digits than boxes are left', 6, '78', '7'],
])('%s', (_, number, text, value) => {
  fireEvent.changeText(box(number), text);
  expect(pin.current?.getValue()).toBe(value);
  act(() => pin.current?.setOtpNull());
  expect(pin.current?.getValue()).toBe('');
});

// Two characters lose the old digit once: '16' over 1 gives 6, '51' over 1 gives 5, and '11' over
// 1 stays 1.
test('a digit typed beside the one in the box takes its place', () => {
  fireEvent.changeText(box(1), '111111');
  fireEvent.changeText(box(1), '16');
  fireEvent.changeText(box(2), '51');
  fireEvent.changeText(box(3), '11');
  expect(pin.current?.getValue()).toBe('651111');
});
