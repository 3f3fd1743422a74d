/*
 * Describes the backend records behind the community cards and converts threads and groups into
 * the flat posts that the cards render. The converters rename, default and combine fields without
 * hiding anything themselves: a missing optional value can stay undefined, and the card then
 * decides what to leave out.
 */
import type { ForumGroup } from '@/models/ForumGroup';
import type { ForumThread } from '@/models/ForumThread';
import type { PromotionPayload } from '@/models/Promotion';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

/** The backend's data for a suggested group. */
interface GroupRecord extends ForumGroup {
  /** One of the viewer's neighbours in the group, and how many others there are. */
  friendName?: string;
  friendNumber?: number;
  /**
   * Decides whether the card shows its row about neighbours; `relativeText` is displayed only
   * together with it.
   */
  friendAvatars?: string[];
}

export interface NeighborRecord {
  id: number;
  fullname?: string;
  avatar?: string;
  rating?: number;
  ratingNumber?: number;
  sellNumber?: number;
  buyNumber?: number;
}

export interface EventRecord {
  cover?: string;
  payload?: PromotionPayload;
}

export function toThreadPost(thread: ForumThread) {
  // A missing list, an empty list or an empty name all leave the thumbnail undefined, and the box
  // then omits the image.
  const image = thread.imageNames?.[0];
  return {
    avatar: thread.avatar ?? '',
    name: thread.fullname ?? '',
    createdAt: thread.createdAt,
    description: thread.description,
    thumbnail: image ? convertImageNameToLinkImage(image, AWS_IMAGE_FOLDERS.md) : undefined,
    avatars: thread.memberAvatars,
    lieInWait: thread.members,
    groupName: thread.groupTitle,
  };
}

export function toGroupPost(group: GroupRecord) {
  const { friendName, friendNumber = 0 } = group;
  // Falsy parts are filtered out before joining. "Lan" with 3 others gives "Lan và 3 hàng xóm là
  // thành viên"; with 0 it gives "Lan là thành viên".
  const words = [friendName?.trim(), friendNumber > 0 && `và ${friendNumber} hàng xóm`, 'là thành viên'];
  return {
    createdAt: group.createdAt,
    groupName: group.title,
    avatars: group.memberAvatars,
    friendAvatars: group.friendAvatars,
    thumbnail: group.cover,
    relativeText: words.filter(Boolean).join(' '),
    totalMembers: group.memberNumber,
  };
}

/**
 * Derived from the converters, so changing what they return changes the cards' props too.
 */
export type ThreadPost = ReturnType<typeof toThreadPost>;
export type GroupPost = ReturnType<typeof toGroupPost>;
