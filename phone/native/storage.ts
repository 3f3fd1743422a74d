/*
 * Keeps what the app stores in two maps in memory, one behind AsyncStorage and one behind the
 * secure store, which tests can fill and read directly.
 */
import { fakeExpoModules, fakeNativeModules } from '../harness/nativeModules';

export const disk = new Map<string, string>();
export const keychain = new Map<string, string>();

type Done = (error?: null, result?: unknown) => void;

fakeNativeModules({
  RNCAsyncStorage: {
    multiGet(keys: string[], done: Done) {
      // A missing key yields null, so there is one pair for each key, in the order asked.
      const pairs = keys.map(key => [key, disk.get(key) ?? null]);
      done(null, pairs);
    },
    multiSet(pairs: [string, string][], done: Done) {
      pairs.forEach(([key, value]) => disk.set(key, value));
      done();
    },
    multiRemove(keys: string[], done: Done) {
      keys.forEach(key => disk.delete(key));
      done();
    },
  },
});

fakeExpoModules({
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => keychain.get(key) ?? null,
    // The native method takes the value before the key.
    setValueWithKeyAsync: async (value: string, key: string) => void keychain.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void keychain.delete(key),
  },
});
