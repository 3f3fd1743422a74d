import type { VerifySide } from '../IdVerification';

import type { RouteId } from './RouteId';

export type AccountRoutes = {
  AccountSettings: undefined;
  /** `reloadProfile` runs when the screen closes after a change. */
  BlockedUsers: { reloadProfile?: () => void } | undefined;
  ChangePassword: undefined;
  ChooseTypeOfDocument: undefined;
  ConfirmEmail: { email?: string } | undefined;
  DeleteAccount: undefined;
  EditProfile: undefined;
  /** `code` comes from an invitation link. */
  EnterFriendCode: { code?: string } | undefined;
  FAQs: undefined;
  FeedbackHistory: undefined;
  /** `fullname` is the title. */
  Followers: { fullname?: string; screen?: 'FollowerTab' | 'FollowingTab' } | undefined;
  FollowerTab: undefined;
  FollowingTab: undefined;
  Help: undefined;
  PrivatePolicy: undefined;
  ProductListTab: undefined;
  ProfileTab: undefined;
  PublicProfile: { userId: RouteId; initTabRouteName?: 'ProductListTab'; comeFrom?: 'ProductDetail' };
  RatingListTab: undefined;
  RejectVerifyID: undefined;
  ReportUser: { reportUserId?: RouteId };
  SendEmailAgain: { emailVerify: string };
  SendFeedback: undefined;
  ShareYourCode: undefined;
  TakeImageToVerify: { verifyType: VerifySide };
  Terms: undefined;
  /** `ALMOST_DONE` introduces the photo of the user's face. */
  VerifyID: { verifyAction: 'VERIFY_REQUEST' | 'ALMOST_DONE' };
  VerifyIdSuccess: undefined;
  WaitingVerifyID: { comeFrom?: 'MyProfile' } | undefined;
};
