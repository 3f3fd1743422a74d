/*
 * Runs the hook with a service whose promises stay open until the test settles them. That makes
 * the state during a request visible, and lets responses arrive in another order than the calls.
 */
import { act, renderHook } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';

import { useFetchApi } from './useFetchApi';

/** Renders the hook with a service whose calls the test settles. */
function openScreen() {
  // Holds one entry per call, in call order, so `calls[1]` settles the second request whenever the
  // test likes.
  const calls: { resolve(response: string): void; reject(error: unknown): void }[] = [];
  const service = jest.fn<Promise<string>, unknown[]>(
    () => new Promise((resolve, reject) => calls.push({ resolve, reject })),
  );
  const { result } = renderHook(() => useFetchApi(service));
  return { service, result, calls };
}

it("tracks a request's status and clears the previous result or error", async () => {
  const { service, result, calls } = openScreen();
  const failure = new ApiError(500, 'Máy chủ gặp sự cố');
  expect(result.current).toEqual({ excute: expect.any(Function) });

  act(() => result.current.excute(42, 'đổi'));
  expect(service.mock.calls).toEqual([[42, 'đổi']]);
  expect(result.current).toMatchObject({ loading: true, status: 'REQUEST' });

  // The async `act` lets the promise's callbacks run before the state is read.
  await act(async () => calls[0]!.resolve('Ghế mây'));
  expect(result.current).toMatchObject({ loading: false, status: 'SUCCESS', result: 'Ghế mây' });

  act(() => result.current.excute());
  // Each call replaces the whole state, so the old result is gone before the new response arrives.
  expect(result.current.result).toBeUndefined();
  await act(async () => calls[1]!.reject(failure));
  expect(result.current).toMatchObject({ loading: false, status: 'FAILURE', error: failure });

  act(() => result.current.excute());
  expect(result.current.error).toBeUndefined();
});

it('keeps the response that arrives last', async () => {
  const { result, calls } = openScreen();
  act(() => result.current.excute('first'));
  act(() => result.current.excute('second'));

  await act(async () => calls[1]!.resolve('second'));
  await act(async () => calls[0]!.resolve('first'));

  // The first call was answered last and overwrites the newer one, so a screen that needs the
  // newest request's answer can't rely on this hook alone.
  expect(result.current.result).toBe('first');
});
