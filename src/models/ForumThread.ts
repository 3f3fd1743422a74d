/** The viewer's own vote; a missing one counts as "NONE". */
export type VoteValue = 'UP' | 'DOWN' | 'NONE';

/**
 * A thread of the community. An ordinary one stands in a group, names its author and is liked; an anonymous one
 * (`isZrk`) belongs to a neighbourhood and is voted on.
 */
export interface ForumThread {
  id: number;
  isZrk?: boolean;
  /** The author; in an anonymous thread never somebody else's real id. */
  userId?: number;
  fullname?: string;
  avatar?: string;
  /** May hold mentions. */
  description?: string;
  /** Names of stored images. */
  imageNames?: string[];
  createdAt?: string;
  /** The thread's share link. */
  dynamicLink?: string;
  groupId?: number;
  groupTitle?: string;
  groupCover?: string;
  areaText?: string;
  /** In km. */
  distance?: number;
  localeId?: number;
  /** Whether the viewer may comment. */
  isMember?: boolean;
  /** The number of followers. */
  members?: number;
  memberAvatars?: string[];
  likes?: number;
  isLiked?: boolean;
  comments?: number;
  /** The score, which may be negative. */
  votes?: number;
  vote?: VoteValue | null;
  isSaved?: boolean;
  mute?: boolean;
  /** Whether the viewer wrote this anonymous thread. */
  isOwner?: boolean;
  /** The anonymous authors whom the viewer has blocked in this thread. */
  blockUsers?: (number | string)[];
}

export interface ThreadMember {
  userId: number;
  fullname?: string;
  avatar?: string;
  /** Whether the viewer follows this person. */
  followed?: boolean;
}

export interface ReportReason {
  id: number;
  name: string;
  /** Asks for the user's own words. */
  isOther?: boolean;
}
