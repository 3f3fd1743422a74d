import type { RouteId } from './RouteId';

export type AccountRoutes = {
  /** `reloadProfile` runs when the screen closes after a change. */
  BlockedUsers: { reloadProfile?: () => void } | undefined;
  EnterFriendCode: undefined;
  FAQs: undefined;
  FeedbackHistory: undefined;
  /** `fullname` is the title. */
  Followers: { fullname?: string; screen?: 'FollowerTab' | 'FollowingTab' } | undefined;
  FollowerTab: undefined;
  FollowingTab: undefined;
  PrivatePolicy: undefined;
  ProfileTab: undefined;
  PublicProfile: { userId: RouteId; initTabRouteName?: 'ProductListTab'; comeFrom?: 'ProductDetail' };
  RejectVerifyID: undefined;
  SendFeedback: undefined;
  ShareYourCode: undefined;
  Terms: undefined;
  VerifyIdSuccess: undefined;
};
