/*
 * Shows an intro page that asks for location access and, on iOS, for notifications, and then signs
 * the user in as a guest. Each row takes its state from its own usePermissionPrompt, and the
 * button below stays disabled until the rows on show have been answered. Pressing it runs
 * useGuestSignIn, which fetches a guest token and hands it to beginSession. The outcome of a
 * prompt only unlocks the button; the sign-in request doesn't carry it.
 */
import { useState } from 'react';
import { Image, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, Text } from '@/components/DesignKit';
import { beginSession } from '@/flows/session/beginSession';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { ApiError } from '@/models/ApiError';
import { requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION } from '@/platform/permissions/types';
import { requestPushPermission } from '@/platform/push/push';
import { getGuestAccountService } from '@/services/signIn/accountServices';
import { getInstallationId } from '@/services/signIn/installationId';
import { LoginSuccessAction } from '@/state/Login/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { InfoAlert } from '@/utils/functional/alerts';

import { PermissionRow } from './PermissionRow';

/**
 * Wraps requestPermission so that it needs no argument, which is the shape that
 * usePermissionPrompt expects.
 */
const askForLocation = () => requestPermission(LOCATION_PERMISSION);

/** Requests permissions, then signs in as a guest whether or not they were granted. */
export function OnboardPermissions() {
  const { top, bottom } = useSafeAreaInsets();
  const location = usePermissionPrompt(askForLocation);
  const notifications = usePermissionPrompt(requestPushPermission);
  const { signIn, isSigningIn } = useGuestSignIn();
  const asksForNotifications = Platform.OS === 'ios';
  // Where the notification row is hidden, notifications.isAnswered stays false, so
  // !asksForNotifications must let the check pass or the button would never unlock. On iOS with
  // only the location answered, true && (false || false) gives false and the button stays
  // disabled.
  const isReady = location.isAnswered && (notifications.isAnswered || !asksForNotifications);

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Image source={require('@/assets/intro/meeting.webp')} resizeMode="contain" style={styles.image} />
        <Text accessibilityRole="header" style={styles.tagline}>
          <Text style={[styles.tagline, styles.green]}>Trao đổi mua bán</Text>
          {'\n xung quanh bạn.'}
        </Text>
        <Text style={styles.reason}>Morvani cần bạn cho các quyền truy cập sau để tối ưu hóa trải nghiệm.</Text>
        <View style={styles.rows}>
          <PermissionRow
            {...location}
            icon="place"
            title="Vị trí hiện tại của bạn"
            description="Xác định cộng đồng mua bán của bạn."
          />
          {asksForNotifications && (
            <PermissionRow
              {...notifications}
              icon="notifications"
              title="Mở thông báo"
              description="Nhận thông báo khi có người hỏi mua, nhắn tin với bạn."
            />
          )}
        </View>
      </ScrollView>
      <Button title="Tiếp tục" disabled={!isReady} loading={isSigningIn} onPress={signIn} />
    </View>
  );
}

/** Granted and denied both count as answered; a prompt that throws can be retried. */
function usePermissionPrompt(ask: () => Promise<unknown>) {
  // Goes from false to true and is never reset here, so a row stays answered even if a later press
  // fails.
  const [isAnswered, setAnswered] = useState(false);
  // The first handler ignores the result, so a denial sets the flag just like a grant. The second
  // turns a rejection into a normal end: the flag stays false and the row can be pressed again.
  const { submit, submitting } = useSubmit(() =>
    ask().then(
      () => setAnswered(true),
      () => undefined,
    ),
  );
  // The keys match the props of PermissionRow, so the screen can spread the object into a row.
  return { isAnswered, isAsking: submitting, onPress: () => void submit() };
}

/** Signs in as a guest. Storing the session switches to the main stack. */
function useGuestSignIn() {
  const { submit, submitting } = useSubmit(async () => {
    try {
      // The guest request takes the installation id as its argument, so the id is awaited first. A
      // failure of either call ends in the catch below.
      const { data } = await getGuestAccountService(await getInstallationId());
      const token = data?.token ?? '';
      beginSession(LoginSuccessAction({ token }, 'guest'));
      if (!token) {
        showFailure();
      }
    } catch (error) {
      // Only an ApiError brings a text meant for the user; any other error falls back to the
      // general text in showFailure.
      showFailure(error instanceof ApiError ? error.message : '');
    }
  });
  // The event is logged before the request, so it counts presses and not successful sign-ins.
  const signIn = () => {
    logEvent({ name: 'intro_start' });
    void submit();
  };
  return { signIn, isSigningIn: submitting };
}

const showFailure = (message?: string) => InfoAlert('Lỗi', message || 'Xảy ra lỗi, vui lòng thử lại.');

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white, paddingHorizontal: AppSpaces.S16 },
  content: { flexGrow: 1, justifyContent: 'center', paddingVertical: AppSpaces.S16 },
  // Shrinks on short screens to leave room for the text.
  image: {
    alignSelf: 'center',
    flexBasis: AppSpaces.S100,
    flexGrow: 1,
    marginBottom: AppSpaces.S16,
    maxHeight: AppSpaces.S240,
    width: '100%',
  },
  tagline: { fontSize: FSize.S24, fontWeight: '700', textAlign: 'center' },
  green: { color: AppColors.primary_green },
  reason: { color: AppColors.tertiary_grey, marginTop: AppSpaces.S8, textAlign: 'center' },
  rows: { gap: AppSpaces.S12, marginTop: AppSpaces.S24 },
});
