import type { PromotionPayload } from '@/models/Promotion';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

type Time = string | number | Date;

/** The backend's data for the six thread card types. */
export interface ThreadRecord {
  id: number;
  userId?: number;
  fullname?: string;
  avatar?: string;
  description?: string;
  createdAt?: Time;
  imageNames?: string[];
  /** The thread's follower count and some of their avatars. */
  members?: number;
  memberAvatars?: string[];
  groupId?: number;
  groupTitle?: string;
}

export interface GroupRecord {
  id: number;
  title?: string;
  cover?: string;
  createdAt?: Time;
  memberNumber?: number;
  memberAvatars?: string[];
  /** One of the viewer's neighbours in the group, and how many others there are. */
  friendName?: string;
  friendNumber?: number;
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

export function toThreadPost(thread: ThreadRecord) {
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

export type ThreadPost = ReturnType<typeof toThreadPost>;
export type GroupPost = ReturnType<typeof toGroupPost>;
