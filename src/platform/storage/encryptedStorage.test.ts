import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import type * as MockedStore from './__mocks__/expo-secure-store';
import { encryptedStorage } from './encryptedStorage';

const { keychain } = SecureStore as unknown as typeof MockedStore;

const KEY = 'persist:AuthPersistent';
const LONG = 'Đồ cũ 🛵 '.repeat(900);

afterEach(() => encryptedStorage.removeItem(KEY));

test('stores values of any length under any key, and removes them completely', async () => {
  expect(await encryptedStorage.getItem(KEY)).toBeNull();
  for (const value of [LONG, 'short', LONG + LONG, '']) {
    await encryptedStorage.setItem(KEY, value);
    expect(await encryptedStorage.getItem(KEY)).toBe(value);
  }
  await encryptedStorage.setItem(KEY, LONG);
  await encryptedStorage.removeItem(KEY);
  expect(keychain.size).toBe(0);
});

test('concurrent writes apply in order and leave no chunks of older values', async () => {
  void encryptedStorage.setItem(KEY, LONG);
  void encryptedStorage.setItem(KEY, 'second');
  expect(await encryptedStorage.getItem(KEY)).toBe('second');
  expect(JSON.stringify([...keychain])).not.toContain('cũ');
});

test('a write that fails half-way leaves the old value', async () => {
  await encryptedStorage.setItem(KEY, 'old');
  jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('No space'));
  await expect(encryptedStorage.setItem(KEY, LONG)).rejects.toThrow('No space');
  expect(await encryptedStorage.getItem(KEY)).toBe('old');
});

test('a reinstalled app ignores values left in the keychain, and none that it writes moves to another phone', async () => {
  for (const copy of ['a', 'b']) {
    const protection = SecureStore.AFTER_FIRST_UNLOCK;
    keychain.set(`persist_AuthPersistent.${copy}.0`, { value: 'session of Lan', protection });
  }
  expect(await encryptedStorage.getItem(KEY)).toBeNull();
  await encryptedStorage.setItem(KEY, 'session of Minh');
  expect([...keychain.values()]).toContainEqual({
    value: 'session of Minh',
    protection: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
});

describe.each([KEY, 'SYNC_VERIFY_FACEBOOK'])('the plain text that an earlier version stored as %s', key => {
  const storedTexts = async () => (await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())).join();

  beforeEach(() => AsyncStorage.setItem(key, 'old token'));
  afterEach(() => encryptedStorage.removeItem(key));

  test('is encrypted', async () => {
    expect(await encryptedStorage.getItem(key)).toBe('old token');
    expect(await storedTexts()).not.toContain('old token');
    expect(await encryptedStorage.getItem(key)).toBe('old token');
  });

  test('stays until it could be encrypted', async () => {
    jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('Locked'));
    expect(await encryptedStorage.getItem(key)).toBe('old token');
    expect(await storedTexts()).toContain('old token');
  });

  test('gives way to a new value', async () => {
    await encryptedStorage.setItem(key, 'new token');
    expect(await storedTexts()).not.toContain('old token');
    expect(await encryptedStorage.getItem(key)).toBe('new token');
  });
});

test('plain text beside an encrypted value is deleted unread', async () => {
  await encryptedStorage.setItem(KEY, 'new token');
  await AsyncStorage.setItem(KEY, 'old token');
  expect(await encryptedStorage.getItem(KEY)).toBe('new token');
  expect(await AsyncStorage.getItem(KEY)).toBeNull();
});
