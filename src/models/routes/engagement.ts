export type EngagementRoutes = {
  /** `id` is the invitation's. */
  EventCard: { id: string };
  NotificationList: undefined;
  NotificationRequestPermission: undefined;
  OnboardReviewApp: undefined;
  Tet2021: undefined;
};
