/*
 * Fetches the user's invitation code on opening and offers to copy it or to share an invitation
 * text. The request's status steers the screen: a spinner and a disabled button until an answer
 * arrives, then the code with a share button, or after a failure a button that loads again. The
 * error's text appears as a toast.
 */
import { setStringAsync } from 'expo-clipboard';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HitSlop } from '@/components/buttons/HitSlop';
import { Header as CommonHeader, TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Spinner, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { getInviteCodeInfoService } from '@/services/profile/profileServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { shareOrCopyLink } from '@/utils/functional/shareOrCopyLink';
import { showToastEx } from '@/utils/showToastEx';

/**
 * Kept outside the component, so the fetch hook receives the same function on each render.
 */
const loadCode = () => getInviteCodeInfoService();

/** The user's invitation code, to copy or to share. */
export function ShareYourCode() {
  const { bottom } = useSafeAreaInsets();
  const { status, result, error, excute: load } = useFetchApi(loadCode);
  // Both fall back to an empty string, while loading as well as after a failure, so the code below
  // needs no check for a missing result.
  const { code = '', shareContent = '' } = result?.data ?? {};

  useEffect(load, [load]);

  // Runs on mount as well, and again when a retry clears the error. In both cases the toast
  // function is called with undefined instead of a text.
  useEffect(() => {
    showToastEx(error?.message, { duration: 'long', position: 'bottom', shadow: false });
  }, [error]);

  // The copy button can be pressed at any time, so an empty code is ruled out first; otherwise it
  // would overwrite the clipboard with nothing. The toast waits for the clipboard to report
  // success.
  async function copy() {
    if (code && (await setStringAsync(code))) {
      showToastEx('Sao chép thành công.', { position: 'bottom', shadow: false });
    }
  }

  // Shares the server's text rather than the bare code. The second argument is the message for a
  // share that fails.
  const share = () =>
    shareOrCopyLink(shareContent, 'Chia sẻ qua thất bại, vui lòng thử lại.', {
      title: 'Tham gia ứng dụng Morvani để chia sẻ các món đồ tốt của chính mình.',
      dialogTitle: 'Chia sẻ mã mời bạn',
    });

  // One button has two jobs. After FAILURE it reads 'Lấy lại mã' and loads again, after SUCCESS it
  // reads 'Mời bạn bè' and shares. With any other status, including none before the first request,
  // it is disabled.
  return (
    <Page reachesBottom>
      <CommonHeader />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + AppSpaces.S24 }]}>
        <Text accessibilityRole="header" style={styles.title}>
          Mời bạn bè tham gia ứng dụng Morvani.
        </Text>
        <Text style={styles.text}>
          Mời bạn bè của bạn dùng Morvani là một cách để chia sẻ những món đồ tốt của chính bạn và tăng độ tin tưởng của
          tài khoản <Text style={styles.emphasis}>(tăng lượng người quan tâm của bạn).</Text>
        </Text>
        <View style={styles.codeBox}>
          {status === 'SUCCESS' || status === 'FAILURE' ? (
            <Text selectable style={styles.code}>
              {code}
            </Text>
          ) : (
            <Spinner />
          )}
          <TouchableDebounce accessibilityLabel="Sao chép mã" hitSlop={HitSlop} style={styles.copy} onPress={copy}>
            <Icon icon="copy" />
          </TouchableDebounce>
        </View>
        <Button
          title={status === 'FAILURE' ? 'Lấy lại mã' : 'Mời bạn bè'}
          disabled={status !== 'SUCCESS' && status !== 'FAILURE'}
          onPress={status === 'FAILURE' ? load : share}
        />
      </ScrollView>
    </Page>
  );
}

/**
 * The copy icon is positioned absolutely, so it takes no room and the code stays centred in its
 * box.
 */
const styles = StyleSheet.create({
  content: { gap: AppSpaces.S24, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  title: { fontSize: FSize.S24, fontWeight: '700', lineHeight: 32 },
  text: { color: AppColors.tertiary_grey, fontSize: FSize.S14, lineHeight: 22 },
  emphasis: { color: AppColors.black, lineHeight: 22 },
  codeBox: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S24,
    borderStyle: 'dashed',
    borderWidth: 1,
    height: AppSpaces.S48,
    justifyContent: 'center',
  },
  code: { fontSize: FSize.S16, fontWeight: '600', letterSpacing: 3 },
  copy: { position: 'absolute', right: AppSpaces.S16 },
});
