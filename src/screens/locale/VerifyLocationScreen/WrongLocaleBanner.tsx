/*
 * Draws a black alert bar with an icon and one of two Vietnamese messages: the current position
 * lies outside the named district, or location permission has been blocked. A missing `type` means
 * there is nothing to report, and the bar takes no space.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface WrongLocaleBannerProps {
  type?: 'NO_BELONG' | 'BLOCKED_PERMISSION';
  /**
   * Appears in bold in the `NO_BELONG` message; the permission message ignores it, but callers
   * must pass it either way.
   */
  localeName: string;
}

/** Shows why the district couldn't be verified. */
export function WrongLocaleBanner({ type, localeName }: WrongLocaleBannerProps) {
  if (!type) {
    return null;
  }
  return (
    <View accessible role="alert" style={styles.bar}>
      <Icon color={AppColors.white} icon="wrong_locale" />
      {type === 'NO_BELONG' ? (
        <Text style={styles.text}>
          Vị trí hiện tại của bạn không thuộc địa phương <Text style={styles.name}>{localeName}</Text>
        </Text>
      ) : (
        <Text style={styles.text}>Bạn đã chặn quyền truy cập định vị của ứng dụng. Vui lòng cho quyền truy cập. </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: AppColors.black,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  text: { color: AppColors.white, flex: 1 },
  name: { color: AppColors.white, fontWeight: '700' },
});
