/*
 * Checks that turning the iOS wheel changes just the draft: Cancel brings back the old time, and
 * Submit stores and reports the new one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { handleRef, inApp, open, press, value } from '../forms/fieldTesting';
import { TimePicker } from './TimePicker';

it('takes the time of the iOS wheel on Submit, and only then', () => {
  const onChangeWithId = jest.fn();
  const initialDate = new Date(1970, 0, 1, 9, 30);
  render(inApp(<TimePicker id="in" placeHolder="In" {...{ initialDate, onChangeWithId, handleRef }} />));
  // Imitates the native event, which carries the time in milliseconds.
  const turnTo = (time: Date) =>
    fireEvent(screen.UNSAFE_getByProps({ displayIOS: 'spinner' }), 'onChange', {
      nativeEvent: { timestamp: time.getTime() },
    });
  open('In');
  turnTo(new Date(1970, 0, 1, 10, 15));
  press('Cancel');
  expect(value()).toBe('09:30');
  open('In');
  turnTo(new Date(1970, 0, 1, 11, 45));
  // The wheel stands at 11:45 by now, but the host must not hear of it before Submit.
  expect(onChangeWithId).not.toHaveBeenCalled();
  press('Submit');
  expect(onChangeWithId).toHaveBeenCalledWith('in', new Date(1970, 0, 1, 11, 45));
  expect(value()).toBe('11:45');
});
