import { renderHook } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { deferred, dispatch, perform, Providers } from '@/testing';

import { useToggle } from './useToggle';

const send = jest.fn();
const onFailure = jest.fn();

const mount = (id: number, optimistic?: boolean) =>
  renderHook(() => useToggle({ kind: 'follow', id, initial: false, optimistic, send, onFailure }), {
    wrapper: Providers,
  }).result;

async function start(toggle: ReturnType<typeof mount>) {
  const call = deferred<void>();
  send.mockReturnValueOnce(call.promise);
  await perform(() => toggle.current.change(true));
  return call;
}

test('updates every subscriber optimistically, sends one request, and rolls back on failure', async () => {
  const [card, page, other] = [mount(1), mount(1), mount(2)];
  const values = () => [card, page, other].map(({ current }) => current.value);
  const call = await start(card);
  await perform(() => page.current.change(false));
  expect(values()).toEqual([true, true, false]);
  expect(send.mock.calls).toEqual([[true]]);

  const error = new ApiError(500);
  await call.reject(error);
  expect(values()).toEqual([false, false, false]);
  expect(onFailure.mock.calls).toEqual([[error]]);
});

test('waits for the response when it is not optimistic', async () => {
  const card = mount(1, false);
  const call = await start(card);
  expect(card.current).toMatchObject({ value: false, loading: true });
  await call.resolve();
  expect(card.current).toMatchObject({ value: true, loading: false });
});

test.each([
  ['signs out', SignOutSuccessAction()],
  ['signs in to another account', LoginSuccessAction({ token: 'another' })],
])('values and late responses are dropped when the user %s', async (_, change) => {
  const [confirmed, late] = [mount(1), mount(2)];
  await (await start(confirmed)).resolve();
  const call = await start(late);
  expect(confirmed.current.value).toBe(true);

  dispatch(change);
  await call.resolve();
  expect([confirmed.current.value, late.current.value]).toEqual([false, false]);
});
