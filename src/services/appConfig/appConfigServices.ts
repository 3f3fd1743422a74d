import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, service } from '@/services/endpoint';
import type { AppConfig } from '@/state/AppConfigReducer/AppConfig';

export const getAppConfigApi = get<ResponseEnvelope<AppConfig>>('/public/profile/getAppConfig');

export const getAppConfigService = service(getAppConfigApi);
