import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, service } from '@/services/endpoint';

/** Signs the user on to the app's own web pages. */
export const getTokenOutAppApi = get<ResponseEnvelope<{ token?: string }>>('/private/profile/getOutAppToken');
export const getTokenOutAppService = service(getTokenOutAppApi);
