/** A group of the community. */
export interface ForumGroup {
  id: number;
  title?: string;
  description?: string;
  /** A whole link. */
  cover?: string;
  /** `CATE_GROUP_DUSK_LEAF` marks the sister brand's own group. */
  categoryId?: number;
  /** The founder, who owns the group. */
  userId?: number;
  fullname?: string;
  avatar?: string;
  /** Whether the viewer follows the founder. */
  followed?: boolean;
  isMember?: boolean;
  /** Includes the founder. */
  memberNumber?: number;
  memberAvatars?: string[];
  dynamicLink?: string;
  createdAt?: string;
}

export const CATE_GROUP_DUSK_LEAF = 1;

/** A neighbour who can be invited to a group. */
export interface InvitableNeighbour {
  userId: number;
  fullname?: string;
  avatar?: string;
  /** Whether an invitation has been sent already. */
  isSent?: boolean;
}
