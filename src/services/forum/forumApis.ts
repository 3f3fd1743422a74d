import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

export interface BulletinIndicatorQuery {
  lat: number;
  lng: number;
  /** "BY_LOCATION" selects the neighbourhood; any other value selects the whole community. */
  type: string;
  /** In km. */
  radius: number;
}

type Count = ResponseEnvelope<{ number: number }>;

export const countNearbyApi = get<Count, BulletinIndicatorQuery>('/private/forum/zrk/newsfeed/get-threads/new-count');
export const countAllApi = get<Count, BulletinIndicatorQuery>(
  '/private/forum/zrk/newsfeed/get-global-threads/new-count',
);

export const getBulletinIndicatorApi = ({ type }: BulletinIndicatorQuery) =>
  type === 'BY_LOCATION' ? countNearbyApi : countAllApi;

export const joinGroup = post<ResponseEnvelope, { groupId: number }>('/private/forum/join-group');
