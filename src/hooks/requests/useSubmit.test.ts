/*
 * Checks that `useSubmit` runs one action at a time, passes its failure on to the caller, and
 * hands out a stable function that still calls the newest action.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useSubmit } from './useSubmit';

test('ignores presses while the action runs, and runs again after it settles', async () => {
  const calls: { succeed: () => void; fail: (error: Error) => void }[] = [];
  const action = jest.fn<Promise<void>, [text: string]>(
    () => new Promise((succeed, fail) => calls.push({ succeed, fail })),
  );
  const { result } = renderHook(() => useSubmit(action));

  let first!: Promise<void>;
  // Both calls happen before a render, so the `submitting` of the last render can't be what stops
  // the second.
  act(() => {
    first = result.current.submit('một');
    result.current.submit('hai');
  });
  expect(action.mock.calls).toEqual([['một']]);
  expect(result.current.submitting).toBe(true);

  // The rejection is awaited in the same step that causes it, so it doesn't go unhandled.
  await act(() => {
    calls[0]!.fail(new Error('Mất kết nối'));
    return expect(first).rejects.toThrow('Mất kết nối');
  });
  expect(result.current.submitting).toBe(false);

  act(() => void result.current.submit('ba'));
  expect(action).toHaveBeenLastCalledWith('ba');
  await act(async () => calls[1]!.succeed());
});

test('submit keeps its identity and runs the latest action', async () => {
  const sent: string[] = [];
  const { result, rerender } = renderHook((text: string) => useSubmit(async () => sent.push(text)), {
    initialProps: 'một',
  });
  const { submit } = result.current;

  // The next call goes through the `submit` taken from the first render, yet must send the new
  // text.
  rerender('hai');
  await act(() => submit());

  expect(result.current.submit).toBe(submit);
  expect(sent).toEqual(['hai']);
});
