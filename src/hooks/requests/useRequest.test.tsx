/*
 * Checks who hears about the outcome of a write, depending on where the user is when it arrives.
 * Every test starts with a press that leaves one write running, then stays, leaves, returns or
 * signs out before settling it. The callbacks and the toasts together show what the screen was
 * told and what was reported elsewhere.
 */
import { Button } from 'react-native';

import { ApiError } from '@/models/ApiError';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { coverScreen, deferred, dispatch, goBack, navigate, press, renderScreen, toasts } from '@/testing';

import { useRequest } from './useRequest';

const service = jest.fn<Promise<string>, [text: string]>();
const callbacks = { onSuccess: jest.fn(), onFailure: jest.fn(), showSuccess: jest.fn(), showFailure: jest.fn() };
/**
 * Groups the calls by callback, in the order of the keys above, and not by time.
 */
const called = () =>
  Object.entries(callbacks).flatMap(([name, callback]) => callback.mock.calls.map(args => [name, ...args]));

function Form() {
  const { send, sending } = useRequest(service, { name: 'Lưu ghi chú', ...callbacks });
  // The button stays enabled while sending, so a second press reaches `send`, which has to ignore
  // it. The title tells the tests which state is shown.
  return <Button title={sending ? 'Đang lưu' : 'Lưu'} onPress={() => send('mai')} />;
}

let call: ReturnType<typeof deferred<string>>;

beforeEach(async () => {
  call = deferred<string>();
  service.mockReturnValue(call.promise);
  await renderScreen(<Form />, { name: 'PostRules' });
  await press('Lưu');
});

test('a write that its screen sees through reports to the screen', async () => {
  await press('Đang lưu');
  expect(service.mock.calls).toEqual([['mai']]);
  await call.resolve('xong');
  expect([called(), toasts()]).toEqual([
    [
      ['onSuccess', 'xong', 'mai'],
      ['showSuccess', 'xong', 'mai'],
    ],
    [],
  ]);

  // The calls of the first write are still counted, so the list below holds both outcomes. No
  // toast is expected on screen, as `showFailure` replaces the default one.
  const error = new ApiError(500);
  service.mockRejectedValue(error);
  await press('Lưu');
  expect(called()).toEqual([
    ['onSuccess', 'xong', 'mai'],
    ['onFailure', error, 'mai'],
    ['showSuccess', 'xong', 'mai'],
    ['showFailure', error, 'mai'],
  ]);
});

test.each([
  ['has closed', goBack],
  ['is covered', coverScreen],
])('if the screen %s, only what must happen does, and a toast names the write', async (_, leave) => {
  await leave();
  await call.resolve('xong');
  // `onSuccess` runs anyway, while the toast takes the place of `showSuccess`.
  expect([called(), toasts()]).toEqual([[['onSuccess', 'xong', 'mai']], ['Lưu ghi chú thành công']]);
});

test.each([
  [new ApiError(500, 'Máy chủ gặp sự cố'), 'Lưu ghi chú thất bại. Máy chủ gặp sự cố'],
  // The backend may have carried it out.
  [new ApiError(601, 'Mất mạng'), 'Lưu ghi chú: Mất mạng'],
])('a failure elsewhere says what has failed, as far as it is known: %s', async (error, toast) => {
  await goBack();
  await call.reject(error);
  expect([called(), toasts()]).toEqual([[['onFailure', error, 'mai']], [toast]]);
});

test('a screen that is opened again still shows the running write, and does not repeat it', async () => {
  await goBack();
  // The new form has the same name and no id, hence the same key, and finds the running write in
  // the store.
  await navigate('PostRules');
  await press('Đang lưu');
  expect(service).toHaveBeenCalledTimes(1);
  await call.resolve('xong');
  await press('Lưu');
  expect(service).toHaveBeenCalledTimes(2);
});

test('an outcome that arrives after a sign-out reaches nobody', async () => {
  // Signing out resets the running writes, so the late outcome no longer finds its own and is
  // dropped.
  dispatch(SignOutSuccessAction());
  await call.resolve('xong');
  expect([called(), toasts()]).toEqual([[], []]);
});
