import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

/** Content edited on the server: a JSON document, usually sent as a string. */
export type ContentBlockResponse = ResponseEnvelope<string | Record<string, unknown>>;

export const getAppRemoteConfigApi = get<ContentBlockResponse, { key: string }>('/private/remoteConfig/loadConfig');
export const getAppRemoteConfigPublishApi = get<ContentBlockResponse, { key: string }>(
  '/public/remoteConfig/loadConfig',
);
export const confirmUseAppRemoteConfigApi = post<ResponseEnvelope, { key: string }>(
  '/private/remoteConfig/confirmUsing',
);
