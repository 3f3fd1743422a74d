import { fakeExpoModules } from '../harness/nativeModules';

/** What the phone shows of the app while it is closed. */
export const notificationCentre = { notifications: 0, badge: 0 };

fakeExpoModules({
  ExpoNotificationPresenter: {
    dismissAllNotificationsAsync: async () => void (notificationCentre.notifications = 0),
  },
  ExpoBadgeModule: {
    setBadgeCountAsync: async (count: number) => {
      notificationCentre.badge = count;
      return true;
    },
  },
});
