import type * as Library from 'expo-secure-store';

export const AFTER_FIRST_UNLOCK = 0;
export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 1;

/** As on iOS, an entry that is overwritten keeps the protection class that it was created with. */
export const keychain = new Map<string, { value: string; protection?: number }>();

function checkKey(key: string): void {
  if (!/^[\w.-]+$/.test(key)) {
    throw new Error(`Invalid key ${key}`);
  }
}

export const getItemAsync = jest.fn<Promise<string | null>, [string]>(async key => {
  checkKey(key);
  return keychain.get(key)?.value ?? null;
});

export const setItemAsync = jest.fn<Promise<void>, [string, string, Library.SecureStoreOptions?]>(
  async (key, value, options) => {
    checkKey(key);
    if (Buffer.byteLength(value) > 2048) {
      throw new Error('Too long');
    }
    keychain.set(key, {
      value,
      protection: (keychain.get(key) ?? { protection: options?.keychainAccessible }).protection,
    });
  },
);

export const deleteItemAsync = jest.fn<Promise<void>, [string]>(async key => {
  checkKey(key);
  keychain.delete(key);
});
