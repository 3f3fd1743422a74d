import AsyncStorage from '@react-native-async-storage/async-storage';

import { createAppStore } from '@/state/core/createAppStore';
import { appTokenSelector } from '@/state/selectors';

jest.mock('@/services/signIn/deviceReport', () => ({ putAppInfoService: async () => undefined }));

const KEY = 'persist:AuthPersistent';

test('the session of an earlier version, which stored it in plain text, stays signed in', async () => {
  const record = {
    session: JSON.stringify({ token: 'old token' }),
    loginType: '"username/password"',
    _persist: '{"version":-1,"rehydrated":true}',
  };
  await AsyncStorage.setItem(KEY, JSON.stringify(record));
  const { store, restored } = createAppStore();
  await restored;
  expect(appTokenSelector.selector(store.getState())).toBe('old token');
  expect(await AsyncStorage.getItem(KEY)).toBeNull();
});
