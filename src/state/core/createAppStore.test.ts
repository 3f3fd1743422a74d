import { restClient } from '@/services/restClient';
import { CategoryListSuccessAction } from '@/state/CategoryList/actions';
import { InboxGetListSuccessAction } from '@/state/InboxReducer/inboxList';
import { LoginSuccessAction } from '@/state/Login/actions';
import {
  ProfileStatusSuccessAction,
  ProfileSuccessAction,
  SetUsingLocaleModeAction,
  SignOutSuccessAction,
} from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { appTokenSelector, categoriesSelector, currentLocaleSelector, userProfileIdSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { deviceStorage, disk, safe } from '@/testing/storage';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { createAppStore } from './createAppStore';

jest.mock('@/services/signIn/deviceReport', () => ({ putAppInfoService: async () => undefined }));
jest.mock('@/platform/storage/storage', () => require('@/testing/storage'));

const profile = { ...initState.userProfile, id: 7, fullname: 'Lan' };

let flush: () => Promise<void>;

test('handles actions before rehydration', async () => {
  disk.set('persist:CategoryListPersistent', '{"categoryList":"[{\\"id\\":2}]"}');
  disk.set('persist:MyProfile', 'Vy');
  const { getItem } = deviceStorage;
  const read = jest.spyOn(deviceStorage, 'getItem');
  read.mockImplementation(async key =>
    key.endsWith('MyProfile') ? Promise.reject(new Error('Locked')) : getItem(key),
  );
  const app = createAppStore();
  flush = app.flush;
  store.dispatch(LoginSuccessAction({ token: 'early' }, 'guest'));
  expect(restClient.defaults.headers.common.Authorization).toBe('early');
  expect(categoriesSelector.selector(store.getState())).toEqual([]);
  await app.restored;
  expect(categoriesSelector.selector(store.getState())).toEqual([{ id: 2 }]);
});

test('a record that could not be read does not come back for another person', async () => {
  store.dispatch(ProfileSuccessAction(profile));
  await new Promise(resolve => setTimeout(resolve));
  expect(disk.get('persist:MyProfile')).toBe('Vy');
  store.dispatch(LoginSuccessAction({ token: 'of another person' }));
  await new Promise(resolve => setTimeout(resolve));
  expect(disk.get('persist:MyProfile')).not.toContain('Vy');
});

test('persists only the first page of a long inbox, ready to be continued', async () => {
  const rows = Array.from({ length: 400 }, (_, id) => ({ id, conversationId: id }));
  store.dispatch(InboxGetListSuccessAction(rows, { limit: 150, offset: 0, last: true }));
  await flush();
  const { list, pageable } = JSON.parse(JSON.parse(disk.get('persist:root')!).InboxReducer);
  expect(list).toEqual(rows.slice(0, 150));
  expect(pageable).toEqual({ limit: 150, offset: 150, last: false });
  expect(store.getState().InboxReducer.list).toHaveLength(400);
});

test('persists the session only in secure storage, and sign-out clears all user data', async () => {
  store.dispatch(LoginSuccessAction({ token: 'secret' }, 'username/password'));
  store.dispatch(ProfileSuccessAction(profile));
  const home = { id: 3, shortName: 'Q.3', lat: 1, lng: 2, isCurrent: true };
  store.dispatch(ProfileStatusSuccessAction({ locales: [home] }));
  store.dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  store.dispatch(CategoryListSuccessAction([{ id: 1, name: 'Điện thoại' }]));
  await flush();
  expect([...safe.values()].join()).toContain('secret');
  expect([...disk.values()].join()).not.toContain('secret');
  expect([...disk.values()].join()).toContain('Lan');

  const resetRoot = jest.fn();
  emitter.on(NAVIGATION_ACTIONS.RESET_ROOT, resetRoot);
  store.dispatch(SignOutSuccessAction());
  await Promise.resolve();
  expect([...disk.values(), ...safe.values()].join()).not.toMatch(/secret|Lan|Q\.3|SAVED_LOCALE/);
  expect(resetRoot).toHaveBeenCalledTimes(1);
  const state = store.getState();
  expect(appTokenSelector.selector(state)).toBeUndefined();
  expect(userProfileIdSelector.selector(state)).toBe(0);
  expect(currentLocaleSelector.selector(state)).toBeUndefined();
  expect(state.MyProfile.signoutStatus).toBe('SUCCESS');
  expect(categoriesSelector.selector(state)).toHaveLength(1);
});
