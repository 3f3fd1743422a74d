import type { KeyValueStorage } from './types';

// Each simulated phone, e.g. "?phone=2", gets its own storage namespace.
const phone = new URLSearchParams(window.location.search).get('phone');
export const toPhoneKey = (key: string) => (phone ? `phone${phone}/${key}` : key);

export const deviceStorage: KeyValueStorage = {
  getItem: async key => window.localStorage.getItem(toPhoneKey(key)),
  setItem: async (key, value) => window.localStorage.setItem(toPhoneKey(key), value),
  removeItem: async key => window.localStorage.removeItem(toPhoneKey(key)),
};

export const secureStorage = deviceStorage;
