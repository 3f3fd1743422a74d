import { deviceStorage } from '@/platform/storage/storage';

const KEY = 'RENDER_FAILED';

const ignore = () => undefined;

/** Set when a screen throws. A stored answer may be the cause, so the next start restores none. */
export const crashFlag = {
  set: () => deviceStorage.setItem(KEY, 'true').catch(ignore),
  clear: () => deviceStorage.removeItem(KEY).catch(ignore),
  isSet: () => deviceStorage.getItem(KEY).then(Boolean, () => false),
};
