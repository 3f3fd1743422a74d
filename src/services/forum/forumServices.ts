import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { type Api, get, post, service } from '@/services/endpoint';

export interface BulletinIndicatorQuery {
  lat: number;
  lng: number;
  /** "BY_LOCATION" asks for the neighbourhood, any other for the whole community. */
  type: string;
  /** In km. */
  radius: number;
}

type Count = ResponseEnvelope<{ number: number }>;

const countNearbyApi = get<Count, BulletinIndicatorQuery>('/private/forum/zrk/newsfeed/get-threads/new-count');
const countAllApi = get<Count, BulletinIndicatorQuery>('/private/forum/zrk/newsfeed/get-global-threads/new-count');

/** How many threads are new. */
export const getBulletinIndicatorApi: Api<BulletinIndicatorQuery, Count> = query =>
  (query.type === 'BY_LOCATION' ? countNearbyApi : countAllApi)(query);
export const getBulletinIndicatorService = service(getBulletinIndicatorApi);

export const joinGroup = post<ResponseEnvelope, { groupId: number }>('/private/forum/join-group');
export const joinGroupService = service(joinGroup);
