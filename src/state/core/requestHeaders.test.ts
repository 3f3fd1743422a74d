import type { AxiosRequestConfig } from 'axios';

import { getUserStatusService } from '@/services/profile/profileServices';
import { restClient } from '@/services/restClient';
import { LoginSuccessAction } from '@/state/Login/actions';
import {
  ProfileStatusSuccessAction,
  SetCurrentLocaleTempAction,
  SetUsingLocaleModeAction,
  SignOutRequestAction,
} from '@/state/MyProfile/actions';
import { signOutWatcher } from '@/state/MyProfile/watchers';
import { sagaMiddleware, store } from '@/state/store';

import { syncRequestHeaders } from './requestHeaders';
import { runWatchers } from './watch';

const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };
const work = { ...home, id: 1, shortName: 'Quận 1' };

let sent: AxiosRequestConfig['headers'];

/** Dispatches an action and returns the session headers of the next request. */
async function headersAfter(action: Parameters<typeof store.dispatch>[0]) {
  store.dispatch(action);
  await getUserStatusService();
  return [sent?.Authorization, sent?.localeId];
}

test('every request carries the current token and saved district', async () => {
  restClient.defaults.adapter = async config => {
    sent = { ...config.headers };
    return { config, data: {}, headers: {}, status: 200, statusText: 'OK' };
  };
  sagaMiddleware.run(runWatchers, signOutWatcher);
  store.dispatch(LoginSuccessAction({ token: 'guest' }, 'guest'));
  syncRequestHeaders();

  expect(await headersAfter(ProfileStatusSuccessAction({ locales: [home] }))).toEqual(['guest', undefined]);
  expect(await headersAfter(SetUsingLocaleModeAction('SAVED_LOCALE'))).toEqual(['guest', '12']);
  expect(await headersAfter(ProfileStatusSuccessAction({ locales: [work] }))).toEqual(['guest', '1']);
  expect(await headersAfter(SetCurrentLocaleTempAction(home))).toEqual(['guest', '1']);
  expect(await headersAfter(SetUsingLocaleModeAction('CURRENT_LOCALE'))).toEqual(['guest', undefined]);
  expect(await headersAfter(SetUsingLocaleModeAction('SAVED_LOCALE'))).toEqual(['guest', '1']);
  expect(await headersAfter(LoginSuccessAction({ token: 'member' }))).toEqual(['member', '1']);
  expect(await headersAfter(LoginSuccessAction({ token: ' ' }))).toEqual(['member', '1']);

  store.dispatch(LoginSuccessAction({ token: 'member' }));
  await headersAfter(SignOutRequestAction());
  expect(await headersAfter({ type: 'anything' })).toEqual(['', undefined]);
  expect(await headersAfter(LoginSuccessAction({ token: 'member' }))).toEqual(['member', undefined]);
});
