import type { GiftInvite } from '../GiftCampaign';

export type EngagementRoutes = {
  /** `id` is the invitation's. */
  EventCard: { id: string };
  NotificationList: undefined;
  NotificationRequestPermission: undefined;
  NotificationSetting: undefined;
  OnboardReviewApp: undefined;
  ShareFacebook: {
    image?: string;
    txtButton?: string;
    shareLinkContent: { contentType: 'link'; contentUrl: string; commonParameters: { hashtag: string }; quote: string };
    /** Not called when the user leaves by the system's back action. */
    onCallBack: (shared: boolean) => void;
  };
  Tet2021: undefined;
  /** `id` is the invitation's. */
  Tet2021ViewGift: { data: GiftInvite; id: string };
};
