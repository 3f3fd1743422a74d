import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { type BulletinIndicatorQuery, getBulletinIndicatorApi, joinGroup } from './forumApis';

/** How many threads are new. */
export const getBulletinIndicatorService = (query: BulletinIndicatorQuery) =>
  service(getBulletinIndicatorApi(query))(query);
export const joinGroupService = checked(service(joinGroup));
