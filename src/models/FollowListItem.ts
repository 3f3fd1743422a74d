/** A row of the user's followers or of the people they follow. */
export interface FollowListItem {
  /** A follower's id. */
  userId?: number;
  /** The id of somebody whom the user follows. */
  followUserId?: number;
  fullname?: string;
  avatar?: string;
  areaText?: string;
  /** "1" if the user follows this follower back. */
  isFollow?: string;
  /** Whether the row's button offers to follow. Set by the app only. */
  rightButtonStatus?: boolean;
}

export const offersFollow = ({ rightButtonStatus, isFollow }: FollowListItem) => rightButtonStatus || isFollow === '0';
