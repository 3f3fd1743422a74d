/*
 * Shows two notification switches and saves the whole record as soon as one is flipped. The store
 * supplies the fetched record and the state of the last write, while a local copy holds what the
 * user chose, so a switch moves without waiting for the backend. After a failed write that copy
 * stays until a newly fetched record replaces it. A warning appears when pushes are blocked or the
 * settings count as off, and its button tries to undo both.
 */
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { FadeInView } from '@/components/CommonComponents';
import { Back, Button, Header, Switch, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useArePushesBlocked } from '@/hooks/lifecycle/useArePushesBlocked';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useLeave } from '@/hooks/navigation/useLeave';
import { ALL_NOTIFICATIONS_ON, isNotiTurnOf, type NotificationSettingsData } from '@/models/NotificationSettingsData';
import {
  NotificationSettingsOnfirstAction,
  NotificationSettingsRequestAction,
  UpdateNotificationSettingsRequestAction,
} from '@/state/NotificationSettings/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { NotifySettingPlaceHolder } from './NotifySettingPlaceHolder';

export function NotificationSetting() {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const leave = useLeave();
  const {
    settings: fetched,
    updateStatus,
    onFirstLoading,
  } = useSelector((state: RootState) => state.NotificationSettings);
  const areBlocked = useArePushesBlocked();
  /** What the user has chosen here; until then the switches follow the backend. */
  const [chosen, setChosen] = useState<NotificationSettingsData>();
  // The local choice wins as a whole record, not field by field. Once there is one, a newly
  // fetched record stays invisible until `chosen` is cleared.
  const settings = chosen ?? fetched;

  useEffect(() => {
    dispatch(NotificationSettingsOnfirstAction());
    dispatch(NotificationSettingsRequestAction());
  }, [dispatch]);

  // A failed write may have reached the backend, so the switches keep their place until it tells what it holds.
  const hasFailed = updateStatus === 'FAILURE';
  // Suppose followers was switched on, the write failed and the new fetch says off: clearing
  // `chosen` lets the switch fall back to off. While a write is pending or has succeeded, a new
  // record leaves the choice alone.
  useChanged(fetched, () => hasFailed && setChosen(undefined));
  // Covers the case where the fetch was lost along with the write. Without a failed write, the
  // return of the connection triggers no request here.
  useAppEvent(AppEvents.CONNECTION_RETURNED, () => hasFailed && dispatch(NotificationSettingsRequestAction()));

  // Takes the complete record, because it becomes both what is shown and what is sent. A field
  // left out by the caller would be missing from both.
  function save(changed: NotificationSettingsData) {
    setChosen(changed);
    dispatch(UpdateNotificationSettingsRequestAction(changed));
  }

  // The two causes are handled separately, so one press may do both. With the settings on but
  // pushes blocked, nothing is saved and only the permission screen opens.
  function switchOn() {
    if (isNotiTurnOf(settings)) {
      save(ALL_NOTIFICATIONS_ON);
    }
    if (areBlocked) {
      NavigationServices.navigate('NotificationRequestPermission');
    }
  }

  function close() {
    Keyboard.dismiss();
    leave();
  }

  // Spreading `settings` first keeps the other fields, including those without a switch, and
  // `[field]` then overrides one of them. Comparing with `true` makes a missing field show as off
  // and keeps the switch's value a boolean.
  const renderSwitch = (label: string, field: keyof NotificationSettingsData) => (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Switch
        accessibilityLabel={label}
        value={settings?.[field] === true}
        onValueChange={isOn => save({ ...settings, [field]: isOn })}
      />
    </View>
  );

  // The placeholder and the switches exclude each other. If loading has ended without any record,
  // only the header shows, so `save` can't build a record out of nothing.
  return (
    <Page reachesBottom>
      <Header
        leftComponent={<Back onPress={close} />}
        centerComponent={
          <Text accessibilityRole="header" style={styles.title}>
            Cài đặt thông báo
          </Text>
        }
      />
      {onFirstLoading && <NotifySettingPlaceHolder />}
      {!onFirstLoading && settings && (
        <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
          {(areBlocked || isNotiTurnOf(settings)) && <Warning onPress={switchOn} />}
          {renderSwitch('Tin nhắn', 'settingAskMessageNotification')}
          {renderSwitch('Người quan tâm', 'settingFollowNotification')}
        </ScrollView>
      )}
    </Page>
  );
}

/**
 * Being a `const`, this and `styles` below can't be read until the module has run past them. The
 * screen above may use them because it does so when it renders.
 */
const Warning = ({ onPress }: { onPress: () => void }) => (
  <FadeInView style={styles.warning}>
    <Text style={styles.warningTitle}>Chức năng thông báo đã tắt</Text>
    <Text style={styles.warningText}>
      Để bạn không bỏ lỡ những thông báo quan trọng từ người mua và bán, mở thông báo ngay!
    </Text>
    <Button title="Mở thông báo" height="32" buttonStyle={styles.warningButton} onPress={onPress} />
  </FadeInView>
);

const styles = StyleSheet.create({
  title: { fontSize: FSize.S16, fontWeight: '700' },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: AppSpaces.S56,
    justifyContent: 'space-between',
    paddingHorizontal: AppSpaces.S16,
  },
  label: { fontSize: FSize.S16, fontWeight: '500' },
  warning: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_pink,
    borderRadius: AppSpaces.S16,
    margin: AppSpaces.S16,
    padding: AppSpaces.S16,
  },
  warningTitle: { fontWeight: '700', textAlign: 'center' },
  warningText: { fontSize: FSize.S12, lineHeight: 18, marginTop: AppSpaces.S4, textAlign: 'center' },
  warningButton: { marginTop: AppSpaces.S12 },
});
