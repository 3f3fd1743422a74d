/*
 * Fills the shared settings screen with the texts and the platform's picture for notifications,
 * and tells it how to check whether they are allowed.
 */
import { Platform } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { SettingsPermissionScreen } from '@/components/permissions/SettingsPermissionScreen';
import { isNotificationTurnOff } from '@/utils/functional/notifications';

export function NotificationRequestPermission() {
  // `isAllowed` turns the answer round: true from `isNotificationTurnOff` becomes false. A
  // rejection isn't caught here and reaches the shared screen.
  return (
    <SettingsPermissionScreen
      title="Mở quyền truy cập thông báo của bạn."
      picture={
        Platform.OS === 'android'
          ? ImagesAsset.notification_permission_android
          : ImagesAsset.notification_permission_ios
      }
      text="Morvani sẽ truy cập thông báo ứng dụng để gửi thông tin mua bán cho bạn một cách nhanh chóng và đầy đủ."
      isAllowed={async () => !(await isNotificationTurnOff())}
    />
  );
}
