import AsyncStorage from '@react-native-async-storage/async-storage';

import { encryptedStorage } from './encryptedStorage';

const mockKeychain = new Map<string, string>();

jest.mock('expo-secure-store', () => {
  const check = (key: string) => {
    if (!/^[\w.-]+$/.test(key)) {
      throw new Error(`Invalid key ${key}`);
    }
  };
  return {
    getItemAsync: jest.fn(async (key: string) => (check(key), mockKeychain.get(key) ?? null)),
    setItemAsync: jest.fn(async (key: string, value: string) => {
      check(key);
      if (Buffer.byteLength(value) > 2048) {
        throw new Error('Too long');
      }
      mockKeychain.set(key, value);
    }),
    deleteItemAsync: jest.fn(async (key: string) => (check(key), mockKeychain.delete(key))),
  };
});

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
  expect(mockKeychain.size).toBe(0);
});

test('concurrent writes apply in order and leave no chunks of older values', async () => {
  void encryptedStorage.setItem(KEY, LONG);
  void encryptedStorage.setItem(KEY, 'second');
  expect(await encryptedStorage.getItem(KEY)).toBe('second');
  expect([...mockKeychain.values()].join()).not.toContain('cũ');
});

test('a write that fails half-way leaves the old value', async () => {
  await encryptedStorage.setItem(KEY, 'old');
  const { setItemAsync } = jest.requireMock('expo-secure-store');
  setItemAsync.mockRejectedValueOnce(new Error('No space'));
  await expect(encryptedStorage.setItem(KEY, LONG)).rejects.toThrow('No space');
  expect(await encryptedStorage.getItem(KEY)).toBe('old');
});

test('a reinstalled app ignores values left in the keychain', async () => {
  await encryptedStorage.setItem(KEY, 'session of Lan');
  await AsyncStorage.clear();
  expect(mockKeychain.size).toBeGreaterThan(0);
  expect(await encryptedStorage.getItem(KEY)).toBeNull();
});
