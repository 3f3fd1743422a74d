/*
 * Drives `useToggle` through a fake `send`, `load` and `onFailure`, with hooks mounted under the
 * app's providers. Most cases open a request with `start`, settle it by hand, and compare the
 * shown value with the number of requests sent. A 400 stands for a refusal, which rolls the value
 * back, while a 601 means that no response arrived, so `load` has to tell what is held. The exact
 * counts need the mocks' calls cleared between tests.
 */
import { renderHook } from '@testing-library/react-native';
import { createElement } from 'react';
import { Button } from 'react-native';

import { ApiError } from '@/models/ApiError';
import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { coverScreen, deferred, dispatch, perform, press, Providers, renderScreen, toasts } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { useToggle } from './useToggle';

const send = jest.fn().mockResolvedValue(undefined);
const load = jest.fn();
const onFailure = jest.fn();

/**
 * Each call renders a separate tree, so two mounts with the same id agree only through the shared
 * store.
 */
const mount = (id: number, optimistic?: boolean) =>
  renderHook(() => useToggle({ kind: 'follow', id, initial: false, optimistic, send, load, onFailure }), {
    wrapper: Providers,
  }).result;

/**
 * Leaves the press to `true` in flight until the caller settles the returned promise. Only this
 * one send is held; later ones fall back to the default, which resolves at once.
 */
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
  // The request of `card` is still pending for the same id, so this press is ignored and sends
  // nothing.
  await perform(() => page.current.change(false));
  expect(values()).toEqual([true, true, false]);
  expect(send.mock.calls).toEqual([[true, false]]);

  const error = new ApiError(400);
  await call.reject(error);
  expect(values()).toEqual([false, false, false]);
  expect(onFailure.mock.calls).toEqual([[error]]);
});

test('after a lost response it finds out what the backend holds, and never flips it blindly', async () => {
  const card = mount(1);
  const lost = new ApiError(601);
  load.mockRejectedValue(lost);
  // The inner await starts the request, the outer one fails it.
  await (await start(card)).reject(lost);
  await perform(() => card.current.change(true));
  expect([send.mock.calls.length, card.current]).toMatchObject([1, { value: false, loading: false }]);

  load.mockClear().mockResolvedValue(true);
  await perform(() => emitter.emit(AppEvents.CONNECTION_RETURNED));
  // The first signal has already settled the value, so the second must not load again: `load`
  // stays at 1 call.
  await perform(() => emitter.emit(AppEvents.CONNECTION_RETURNED));
  expect([card.current.value, load.mock.calls.length, send.mock.calls.length]).toEqual([true, 1, 1]);
});

test.each([
  ['already holds it', true, 1],
  ['does not hold it yet', false, 2],
])('the next press reaches its value when the backend %s', async (_, held, sent) => {
  const card = mount(1);
  // The first load never answers, so the press has to get by with the second one. If that says
  // `true`, the single send was enough; if `false`, the press sends again, which makes 2.
  load.mockReturnValueOnce(new Promise(() => undefined)).mockResolvedValueOnce(held);
  await (await start(card)).reject(new ApiError(601));
  await perform(() => card.current.change(true));
  expect([card.current.value, send.mock.calls.length]).toEqual([true, sent]);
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
  // With its stored value gone, each hook falls back to `initial`, which is false.
  expect([confirmed.current.value, late.current.value]).toEqual([false, false]);
});

test.each([
  ['Quan tâm', true],
  ['Bỏ quan tâm', false],
])('on another screen, a toast tells that "%s" has failed', async (name, wanted) => {
  const call = deferred<void>();
  send.mockReturnValueOnce(call.promise);
  const Heart = () => {
    // `initial` is the opposite of `wanted`, so that the press is a real change. The toast appears
    // only because `showFailure` is passed.
    const { change } = useToggle({ kind: 'follow', id: 9, initial: !wanted, send, load, showFailure: jest.fn() });
    return createElement(Button, { title: name, onPress: () => void change(wanted) });
  };
  await renderScreen(createElement(Heart), { name: 'ProductDetail' });
  await press(name);
  await coverScreen();
  await call.reject(new ApiError(400, 'Máy chủ bận'));
  expect(toasts()).toEqual([`${name} thất bại. Máy chủ bận`]);
});
