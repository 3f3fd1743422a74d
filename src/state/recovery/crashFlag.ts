import { deviceStorage } from '@/platform/storage/storage';

const KEY = 'RENDER_FAILED';

const ignore = () => undefined;

/** Set when a screen throws. A cached response may be the cause, so the next launch discards the cache. */
export const crashFlag = {
  set: () => deviceStorage.setItem(KEY, 'true').catch(ignore),
  clear: () => deviceStorage.removeItem(KEY).catch(ignore),
  isSet: () => deviceStorage.getItem(KEY).then(Boolean, () => false),
};
