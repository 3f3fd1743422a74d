import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post, service } from '@/services/endpoint';

export const KEY_DATA_INTRO_SCREEN = 'KEY_DATA_INTRO_SCREEN';
export const KEY_DATA_PERSISTENT_BANNER = 'KEY_DATA_PERSISTENT_BANNER';
export const KEY_DATA_PAYMENT_METHOD = 'KEY_DATA_PAYMENT_METHOD';
export const KEY_DATA_PAYMENT_TYPE_TRANSFER = 'KEY_DATA_PAYMENT_TYPE_TRANSFER';
export const KEY_DATA_INFO_PAYMENT_MORVANI = 'KEY_DATA_INFO_PAYMENT_MORVANI';
export const KEY_DATA_MAKE_KNOW_BIDDING = 'KEY_DATA_MAKE_KNOW_BIDDING';
export const KEY_DATA_TET_SEND_GIFT = 'KEY_DATA_TET_SEND_GIFT';
export const KEY_DATA_EVENT_CARD = 'KEY_DATA_EVENT_CARD';

/** A block of content that the operator edits on the server: its JSON document, mostly as text. */
export type ContentBlockAnswer = ResponseEnvelope<string | Record<string, unknown>>;

const inKey = (key: string) => ({ key });

export const getAppRemoteConfigApi = get<ContentBlockAnswer, string>('/private/remoteConfig/loadConfig', inKey);
export const getAppRemoteConfigPublishApi = get<ContentBlockAnswer, string>('/public/remoteConfig/loadConfig', inKey);
export const confirmUseAppRemoteConfigApi = post<ResponseEnvelope, string>('/private/remoteConfig/confirmUsing', inKey);

export const getAppRemoteConfigService = service(getAppRemoteConfigApi);
/** For screens shown before sign-in. */
export const getAppRemoteConfigPublishService = service(getAppRemoteConfigPublishApi);
export const confirmUseAppRemoteConfigService = service(confirmUseAppRemoteConfigApi);
