/*
 * Declares the GET endpoint for the home events, which arrive as the envelope's rows.
 */
import type { CategoryEvents } from '@/models/Promotion';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get } from '@/services/endpoint';

export const getBannerHomeApi = get<ResponseEnvelope<unknown, CategoryEvents>>('/public/profile/loadEvents');
