/*
 * Wraps the follow endpoints as functions and builds the full set of followed ids by walking the
 * paged list with getFollowingService.
 */
import { ApiError } from '@/models/ApiError';
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { followInteractApi, getFollowerApi, getFollowingApi, removeFollowerUserApi } from './followApis';

export const followInteractService = checked(service(followInteractApi, (followUserId: number) => ({ followUserId })));
export const getFollowerService = checked(service(getFollowerApi));
export const getFollowingService = checked(service(getFollowingApi));
export const removeFollowerUserService = checked(
  service(removeFollowerUserApi, (followUserId: number) => ({ followUserId })),
);

const FOLLOWING_PAGE_SIZE = 100;

/** The ids of everyone the user follows. Rejects rather than resolve with an incomplete list. */
export async function getFollowedIds(): Promise<Set<number>> {
  const ids = new Set<number>();
  for (let offset = 0; ;) {
    const { dataArray, pageable } = await getFollowingService({ limit: FOLLOWING_PAGE_SIZE, offset });
    const countBefore = ids.size;
    dataArray?.forEach(({ followUserId }) => ids.add(followUserId));
    if (pageable?.last) {
      return ids;
    }
    // Checked after `last`, so an empty final page is still a valid end. Before that, a page that
    // is missing, empty or holds only known ids could keep the loop running forever.
    if (!dataArray || ids.size === countBefore) {
      throw new ApiError(1000, 'Có lỗi xảy ra', 'UNKNOWN');
    }
    // Advances by the rows received, not the page size: 100 rows and then 40 make the next offset
    // 140.
    offset += dataArray.length;
  }
}
