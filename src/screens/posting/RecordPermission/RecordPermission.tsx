/*
 * Asks the seller to allow the microphone in the settings, with a picture that matches the
 * platform, and tells the shared permission screen how to check whether access has been granted.
 */
import { Platform } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { SettingsPermissionScreen } from '@/components/permissions/SettingsPermissionScreen';
import { checkPermission } from '@/platform/permissions/permissions';

export function RecordPermission() {
  return (
    <SettingsPermissionScreen
      title="Mở quyền truy cập microphone của bạn."
      picture={Platform.OS === 'android' ? ImagesAsset.microphone_android : ImagesAsset.microphone_ios}
      text="Morvani sẽ sử dụng microphone của bạn để thu âm giọng rao cho mặt hàng."
      isAllowed={async () => (await checkPermission('microphone')) === 'granted'}
    />
  );
}
