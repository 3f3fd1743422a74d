import { act, renderHook } from '@testing-library/react-native';

import { useSubmit } from './useSubmit';

test('an action runs once however often one presses, and again after it has ended or failed', async () => {
  const ends: { succeed: () => void; fail: (error: Error) => void }[] = [];
  const action = jest.fn<Promise<void>, [text: string]>(
    () => new Promise((succeed, fail) => ends.push({ succeed, fail })),
  );
  const { result } = renderHook(() => useSubmit(action));

  let first!: Promise<void>;
  act(() => {
    first = result.current.submit('một');
    result.current.submit('hai');
  });
  expect(action.mock.calls).toEqual([['một']]);
  expect(result.current.submitting).toBe(true);

  await act(() => {
    ends[0]!.fail(new Error('Mất kết nối'));
    return expect(first).rejects.toThrow('Mất kết nối');
  });
  expect(result.current.submitting).toBe(false);

  act(() => void result.current.submit('ba'));
  expect(action).toHaveBeenLastCalledWith('ba');
  await act(async () => ends[1]!.succeed());
});
