import type { RouteId } from './RouteId';

export type CommunityRoutes = {
  Community: undefined;
  GroupDetail: { groupId: RouteId };
  /** Opens at the comment `commentId`. A push message may lack the thread's id. */
  ThreadDetail: { id: RouteId | undefined; commentId?: RouteId };
};
