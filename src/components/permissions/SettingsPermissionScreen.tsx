import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { closeHeaderButton } from '@/components/headers/closeHeaderButton';
import { CommonHeader } from '@/components/headers/CommonHeader';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useLeave } from '@/hooks/navigation/useLeave';
import { openSettings } from '@/platform/permissions/permissions';
import { AppColors } from '@/theme/colors';

import { PermissionGuide, type PermissionGuideProps } from './PermissionGuide';

interface SettingsPermissionScreenProps extends Omit<PermissionGuideProps, 'onAllow'> {
  isAllowed: () => Promise<boolean>;
}

/** Sends the user to the system settings, and closes when they return with the permission given. */
export function SettingsPermissionScreen({ isAllowed, ...guide }: SettingsPermissionScreenProps) {
  const leave = useLeave();

  useAppStateChanged(async ({ current }) => {
    if (current === 'active' && (await isAllowed().catch(() => false))) {
      leave();
    }
  });

  return (
    <SafeAreaView style={styles.screen}>
      <CommonHeader isNoLeft right={[closeHeaderButton(leave)]} styleContainer={styles.header} />
      <PermissionGuide {...guide} onAllow={() => openSettings().catch(() => undefined)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  header: { height: 42 },
});
