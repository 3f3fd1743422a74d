/*
 * Turns the content-block endpoints into services that take a bare key and resolve with the
 * response body. The two loads differ in their path: the private one can wait for a renewed
 * session, the public one is sent just once.
 */
import { service } from '@/services/service';

import { confirmUseAppRemoteConfigApi, getAppRemoteConfigApi, getAppRemoteConfigPublishApi } from './remoteConfigApis';

/**
 * These strings go to the server as they are, so changing a value asks for another block.
 */
export const KEY_DATA_INTRO_SCREEN = 'KEY_DATA_INTRO_SCREEN';
export const KEY_DATA_PERSISTENT_BANNER = 'KEY_DATA_PERSISTENT_BANNER';
export const KEY_DATA_PAYMENT_METHOD = 'KEY_DATA_PAYMENT_METHOD';
export const KEY_DATA_PAYMENT_TYPE_TRANSFER = 'KEY_DATA_PAYMENT_TYPE_TRANSFER';
export const KEY_DATA_INFO_PAYMENT_MORVANI = 'KEY_DATA_INFO_PAYMENT_MORVANI';
export const KEY_DATA_MAKE_KNOW_BIDDING = 'KEY_DATA_MAKE_KNOW_BIDDING';
export const KEY_DATA_TET_SEND_GIFT = 'KEY_DATA_TET_SEND_GIFT';
export const KEY_DATA_EVENT_CARD = 'KEY_DATA_EVENT_CARD';

/**
 * The key 'KEY_DATA_EVENT_CARD' becomes `{ key: 'KEY_DATA_EVENT_CARD' }`.
 */
const toKeyRequest = (key: string) => ({ key });

export const getAppRemoteConfigService = service(getAppRemoteConfigApi, toKeyRequest);
/** For screens shown before sign-in. */
export const getAppRemoteConfigPublishService = service(getAppRemoteConfigPublishApi, toKeyRequest);
export const confirmUseAppRemoteConfigService = service(confirmUseAppRemoteConfigApi, toKeyRequest);
