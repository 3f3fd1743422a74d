import type { AxiosRequestConfig } from 'axios';

import { getUserStatusService } from '@/services/profile/profileServices';
import { restClient } from '@/services/restClient';

import { LoginSuccessAction } from './Login/actions';
import {
  ProfileStatusSuccessAction,
  SetCurrentLocaleTempAction,
  SetUsingLocaleModeAction,
  SignOutRequestAction,
} from './MyProfile/actions';
import { signOutWatcher } from './MyProfile/watchers';
import { syncRequestHeaders } from './requestHeaders';
import { sagaMiddleware, store } from './store';

const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };
const work = { ...home, id: 1, shortName: 'Quận 1' };

let sent: AxiosRequestConfig['headers'];

/** What the very next call says of the user after an action. */
async function after(action: Parameters<typeof store.dispatch>[0]) {
  store.dispatch(action);
  await getUserStatusService();
  return [sent?.Authorization, sent?.localeId];
}

test('each call names the session and the saved district in use', async () => {
  restClient.defaults.adapter = async config => {
    sent = { ...config.headers };
    return { config, data: {}, headers: {}, status: 200, statusText: 'OK' };
  };
  sagaMiddleware.run(signOutWatcher);
  store.dispatch(LoginSuccessAction({ token: 'guest' }, 'guest'));
  syncRequestHeaders();

  expect(await after(ProfileStatusSuccessAction({ locales: [home] }))).toEqual(['guest', undefined]);
  expect(await after(SetUsingLocaleModeAction('SAVED_LOCALE'))).toEqual(['guest', '12']);
  expect(await after(ProfileStatusSuccessAction({ locales: [work] }))).toEqual(['guest', '1']);
  expect(await after(SetCurrentLocaleTempAction(home))).toEqual(['guest', '1']);
  expect(await after(SetUsingLocaleModeAction('CURRENT_LOCALE'))).toEqual(['guest', undefined]);
  expect(await after(SetUsingLocaleModeAction('SAVED_LOCALE'))).toEqual(['guest', '1']);
  expect(await after(LoginSuccessAction({ token: 'member' }))).toEqual(['member', '1']);
  expect(await after(LoginSuccessAction({ token: ' ' }))).toEqual(['member', '1']);

  store.dispatch(LoginSuccessAction({ token: 'member' }));
  await after(SignOutRequestAction());
  expect(await after({ type: 'anything' })).toEqual(['', undefined]);
  expect(await after(LoginSuccessAction({ token: 'member' }))).toEqual(['member', undefined]);
});
