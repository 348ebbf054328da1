/*
 * Takes the hook through three loads in a row: one that throws, one that brings nothing and one
 * that succeeds.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLoaded } from './useLoaded';

test('nothing and an error are both a failed load, which can be tried again', async () => {
  // The hook logs a thrown error, which would otherwise clutter the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const load = jest.fn<Promise<object | undefined>, []>();
  load.mockRejectedValueOnce(new TypeError('rows.map is not a function')).mockResolvedValueOnce(undefined);
  load.mockResolvedValueOnce({ name: 'ASHA' });
  const { result } = renderHook(() => useLoaded(load));
  expect(result.current.isLoading).toBe(true);
  // Each round lets the load settle, sees it failed and retries, so the second retry receives
  // ASHA.
  for (let failures = 0; failures < 2; failures += 1) {
    await act(async () => {});
    expect(result.current).toMatchObject({ isLoading: false, loaded: undefined });
    await act(async () => result.current.retry?.());
  }
  expect(result.current).toMatchObject({ isLoading: false, loaded: { name: 'ASHA' }, retry: undefined });
});
