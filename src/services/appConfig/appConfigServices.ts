import type { AppConfig } from '@/models/AppConfig';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, service } from '@/services/endpoint';

export const getAppConfigApi = get<ResponseEnvelope<AppConfig>>('/public/profile/getAppConfig');

export const getAppConfigService = service(getAppConfigApi);
