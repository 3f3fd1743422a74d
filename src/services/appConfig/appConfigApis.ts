/*
 * Declares the GET endpoint for the app's configuration, which arrives as the envelope's data.
 */
import type { AppConfig } from '@/models/AppConfig';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get } from '@/services/endpoint';

export const getAppConfigApi = get<ResponseEnvelope<AppConfig>>('/public/profile/getAppConfig');
