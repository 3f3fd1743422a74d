/** Exchanged whole with the backend, which may add further fields. */
export interface NotificationSettingsData {
  /** Chat messages. */
  settingAskMessageNotification?: boolean;
  /** Followers. */
  settingFollowNotification?: boolean;
}

/** Whether the user has switched all notifications off. Settings that have never loaded count as off. */
export const isNotiTurnOf = (settings?: NotificationSettingsData) =>
  !settings?.settingAskMessageNotification && !settings?.settingFollowNotification;

export const ALL_NOTIFICATIONS_ON: NotificationSettingsData = {
  settingAskMessageNotification: true,
  settingFollowNotification: true,
};
