import type { ForumGroup } from '../ForumGroup';
import type { ForumThread } from '../ForumThread';
import type { ShareableProduct } from '../products';

import type { RouteId } from './RouteId';

export type CommunityRoutes = {
  BulletinActivityBoard: undefined;
  BulletinBoard: undefined;
  CommentActivityBoard: undefined;
  Community: undefined;
  CommunityActivesPage: undefined;
  CreateAThread: { group?: ForumGroup } | undefined;
  CreateAThreadStack: undefined;
  /** Without `groupId` it founds a group. */
  CreateGroup: { groupId?: RouteId; cover?: string; title?: string; description?: string } | undefined;
  DuskleafSharing: undefined;
  /** `photos` are the names of the thread's stored images. */
  EditAThread: { id: number; photos: string[]; description: string };
  GroupDetail: { groupId: RouteId };
  GroupManagement: undefined;
  InviteGroup: { groupId: RouteId; comeFrom?: 'CREATE_GROUP' };
  MemberGroup: { groupId: RouteId };
  MembersOfThread: { threadId: RouteId };
  ReportAComment: { id: RouteId };
  ReportAThread: { id: RouteId };
  ReportGroup: { groupId: RouteId };
  RuleForBoost: undefined;
  SaveThread: undefined;
  /** `selectedId` is the item that is attached already. */
  ShareableProduct: { selectedId?: number; callback?: (product: ShareableProduct) => void };
  /** Opens at the comment `commentId`. A push message may lack the thread's id. */
  ThreadDetail: {
    id: RouteId | undefined;
    commentId?: RouteId;
    /** Shown until the thread has loaded. */
    previewInfo?: ForumThread;
    /** The order and scope in which the next thread is looked for. */
    sort?: string;
    type?: string;
  };
  ThreadSelection: { group?: ForumGroup } | undefined;
  TolvoKarma: undefined;
};
