import type { RouteId } from './RouteId';

export type AccountRoutes = {
  FAQs: undefined;
  PrivatePolicy: undefined;
  ProfileTab: undefined;
  PublicProfile: { userId: RouteId; initTabRouteName?: 'ProductListTab'; comeFrom?: 'ProductDetail' };
  RejectVerifyID: undefined;
  SendFeedback: undefined;
  ShareYourCode: undefined;
  Terms: undefined;
  VerifyIdSuccess: undefined;
};
