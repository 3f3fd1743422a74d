import type { KeyValueStorage } from '@/platform/storage/types';

/** What a test's phone holds: tests put this file in the place of `storage`. */
export const disk = new Map<string, string>();
export const safe = new Map<string, string>();

const over = (entries: Map<string, string>): KeyValueStorage => ({
  getItem: async key => entries.get(key) ?? null,
  setItem: async (key, value) => void entries.set(key, value),
  removeItem: async key => void entries.delete(key),
});

export const deviceStorage = over(disk);
export const secureStorage = over(safe);
