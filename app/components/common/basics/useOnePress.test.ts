/*
 * Holds one piece of work open, presses again meanwhile, then lets the work fail.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useOnePress } from './useOnePress';

test('presses during the work of another do nothing, also when that work fails', async () => {
  let fail = () => {};
  const work = jest.fn(
    () =>
      new Promise<void>((_, reject) => {
        fail = () => reject(new Error('refused'));
      }),
  );
  const { result } = renderHook(() => useOnePress(work));
  // Taken from the first render, where `isBusy` is false for good, so only the ref can stop the
  // second press.
  const [press] = result.current;
  await act(async () => {
    const first = press();
    await press();
    expect(work).toHaveBeenCalledTimes(1);
    fail();
    await expect(first).rejects.toThrow('refused');
  });
  expect(result.current[1]).toBe(false);
});
