/*
 * Declares the typed requests for viewing a user's profile, reading their ratings and reporting
 * them. The type arguments exist only at compile time, so nothing here validates an answer.
 */
import type { NamedOption } from '@/models/AppendInfo';
import type { PublicProfile, RatingMessageItem } from '@/models/PublicProfile';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { RouteId } from '@/models/routes/RouteId';
import { get, post } from '@/services/endpoint';

export const getDetailPublicProfileApi = get<ResponseEnvelope<PublicProfile>, { id: RouteId }>(
  '/public/profile/view-profile',
);
/**
 * The ratings are the envelope's list items; `never` marks its single `data` value as unused.
 */
export const getRatingListApi = get<
  ResponseEnvelope<never, RatingMessageItem>,
  { limit: number; offset: number; userId: RouteId }
>('/public/profile/getRateMessageList');
export const getReportUserTypesApi = get<ResponseEnvelope<never, NamedOption>>('/private/profile/report-types');
/**
 * The reported user goes under `reportUserId`, unlike the `id` and `userId` of the requests above.
 */
export const reportUserApi = post<ResponseEnvelope, { reportUserId: RouteId; reportTypeId: number; message: string }>(
  '/private/profile/report-user',
);
