import AsyncStorage from '@react-native-async-storage/async-storage';
import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { KeyValueStorage } from './types';

// The store takes 2048 bytes a value, and a character has up to 4.
const PARTS = /.{1,512}/gsu;

// A push message may start the app while the phone is locked.
const READABLE = { keychainAccessible: AFTER_FIRST_UNLOCK };

const toStoreKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/**
 * A key's head says which of its two copies counts and in how many parts it lies, as "a.3". It lies in the ordinary
 * storage, which goes when the app is removed: the keychain of an iPhone stays, and would sign the next owner in.
 */
function partKeys(key: string, head: string | null): string[] {
  const [copy, count] = (head ?? '').split('.');
  return Array.from({ length: Number(count) || 0 }, (_, part) => `${key}.${copy}.${part}`);
}

const remove = (keys: string[]) => Promise.all(keys.map(key => deleteItemAsync(key)));

async function read(key: string): Promise<string | null> {
  const head = await AsyncStorage.getItem(key);
  const parts = await Promise.all(partKeys(key, head).map(part => getItemAsync(part)));
  return head && parts.join('');
}

/** Writes beside the old copy, so that a write cut short leaves the old value whole. */
async function write(key: string, value: string): Promise<void> {
  const oldHead = await AsyncStorage.getItem(key);
  const parts = value.match(PARTS) ?? [];
  const head = `${oldHead?.startsWith('a') ? 'b' : 'a'}.${parts.length}`;
  await Promise.all(partKeys(key, head).map((partKey, index) => setItemAsync(partKey, parts[index] ?? '', READABLE)));
  await AsyncStorage.setItem(key, head);
  await remove(partKeys(key, oldHead));
}

async function erase(key: string): Promise<void> {
  const head = await AsyncStorage.getItem(key);
  await AsyncStorage.removeItem(key);
  await remove(partKeys(key, head));
}

let lastTask: Promise<unknown> = Promise.resolve();

function inTurn<Result>(task: () => Promise<Result>): Promise<Result> {
  const result = lastTask.then(task, task);
  lastTask = result;
  return result;
}

export const encryptedStorage: KeyValueStorage = {
  getItem: key => inTurn(() => read(toStoreKey(key))),
  setItem: (key, value) => inTurn(() => write(toStoreKey(key), value)),
  removeItem: key => inTurn(() => erase(toStoreKey(key))),
};
