/*
 * Shows a banner whose button turns notifications back on in the two places that can block them,
 * the user's notification settings and the permission on the device. One press can deal with both:
 * it checks the permission, switches the settings on if the host reports them off, and then opens
 * the permission screen if the permission is missing.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Button } from '@/components/buttons/Button';
import { FadeInView } from '@/components/layout/FadeInView';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { ALL_NOTIFICATIONS_ON } from '@/models/NotificationSettingsData';
import { UpdateNotificationSettingsRequestAction } from '@/state/NotificationSettings/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { isNotificationTurnOff } from '@/utils/functional/notifications';
import { NavigationServices } from '@/utils/NavigationServices';

interface WarningNotificationSettingProps {
  /** Whether the user has switched all notifications off, as far as the host deals with that. */
  isNotiTurnOf: () => boolean;
}

/** Tells the user that notifications can't reach them. The host decides when it shows. */
export function WarningNotificationSetting({ isNotiTurnOf }: WarningNotificationSettingProps) {
  const dispatch = useDispatch();

  async function switchOn(): Promise<void> {
    // A failed check becomes `undefined`, which must stay distinct from `false`, the answer when
    // the permission is there.
    const isPermissionMissing = await isNotificationTurnOff().catch(() => undefined);
    // With the permission unknown, the press changes nothing, not even the settings, and can
    // simply be repeated.
    if (isPermissionMissing === undefined) {
      return;
    }
    // Independent of the permission. If both are off, the settings are switched on and the
    // permission screen opens as well; if only the settings are off, the user stays on this
    // screen.
    if (isNotiTurnOf()) {
      dispatch(UpdateNotificationSettingsRequestAction(ALL_NOTIFICATIONS_ON));
    }
    if (isPermissionMissing) {
      NavigationServices.navigate('NotificationRequestPermission');
    }
  }

  return (
    <FadeInView style={styles.banner}>
      <View style={styles.iconBox}>
        <Icon icon="notification_important" color={AppColors.primary_pink} />
      </View>
      <View style={styles.body}>
        <Text style={styles.title}>Chức năng thông báo đã tắt</Text>
        <Text style={styles.text}>
          {'Hãy mở chức năng nhận thông báo!\nĐể tiện nhận thông báo các hoạt động Mua/Bán hàng trên Morvani'}
        </Text>
        <Button
          title="Mở thông báo"
          height="32"
          buttonColor={AppColors.primary_pink}
          buttonStyle={styles.button}
          titleStyle={styles.buttonTitle}
          onPress={switchOn}
        />
      </View>
    </FadeInView>
  );
}

const styles = StyleSheet.create({
  banner: {
    backgroundColor: AppColors.secondary_pink,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    padding: AppSpaces.S16,
  },
  iconBox: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  body: { alignItems: 'flex-start', flex: 1 },
  title: { color: AppColors.primary_pink, fontWeight: '700' },
  text: { fontSize: FSize.S12 },
  button: { marginTop: AppSpaces.S12 },
  buttonTitle: { color: AppColors.white },
});
