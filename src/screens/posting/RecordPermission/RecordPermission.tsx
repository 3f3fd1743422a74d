import { useNavigation } from '@react-navigation/native';
import { Platform, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { CommonHeader } from '@/components/CommonComponents';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { checkPermission, openSettings } from '@/platform/permissions/permissions';
import { AppColors, AppTheme } from '@/theme/colors';

import { PermissionGuide } from '../parts/PermissionGuide';

export function RecordPermission() {
  const navigation = useNavigation();
  const close = () => navigation.isFocused() && navigation.goBack();

  useAppStateChanged(async ({ current }) => {
    if (current === 'active' && (await checkPermission('microphone').catch(() => undefined)) === 'granted') {
      close();
    }
  });

  const closeButton = {
    id: 'close',
    isIcon: true,
    nameIcon: 'x',
    colorIcon: AppTheme.colors.secondary,
    accessibilityLabel: 'Đóng',
    onHandle: close,
  } as const;

  return (
    <SafeAreaView style={styles.screen}>
      <CommonHeader isNoLeft right={[closeButton]} styleContainer={styles.header} />
      <PermissionGuide
        title="Mở quyền truy cập microphone của bạn."
        picture={Platform.OS === 'android' ? ImagesAsset.microphone_android : ImagesAsset.microphone_ios}
        text="Morvani sẽ sử dụng microphone của bạn để thu âm giọng rao cho mặt hàng."
        onAllow={() => openSettings().catch(() => undefined)}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  header: { height: 42 },
});
