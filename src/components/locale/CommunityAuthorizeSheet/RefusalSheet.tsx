import { useEffect, useRef } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button } from '@/components/buttons/Button';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { Text } from '@/components/text/Text';
import { isNotGuestAccount } from '@/flows/gates/isNotGuestAccount';
import { useVerifyLocale } from '@/hooks/locale/useVerifyLocale';
import { useRequest } from '@/hooks/requests/useRequest';
import type { Locale } from '@/models/Locale';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { joinGroupService } from '@/services/forum/forumServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import type { LocaleChecker } from './verdictOf';

export interface WaysOut {
  groupToJoin?: number;
  /** Once the sheet has left the screen. Not for a user who closed it while he waited: he has put the action off. */
  onVerifySuccess?: () => void;
  /** Once the sheet has left the screen. */
  onJoinAGroupSuccess?: () => void;
}

/** A new record for each call of `open`. The sheet keeps its form while it slides out, whatever the verdict is. */
export interface Opening {
  failed: LocaleChecker;
  isWanted: boolean;
}

interface RefusalSheetProps extends WaysOut {
  locale?: Locale;
  opening: Opening;
}

const SHORT = 210;
/** Half of a small screen wouldn't hold the text about verifying. */
const TALL = { least: 360, most: 444 };

export function RefusalSheet({ locale, opening, groupToJoin, ...listeners }: RefusalSheetProps) {
  const sheet = useRef<BottomSheetRef>(null);
  const isUp = useRef(false);
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();

  // They start the action again, so they must know the new verdict: those of the time of the press don't.
  const onVerifySuccess = useLatestCallback(() => listeners.onVerifySuccess?.());
  const onJoinAGroupSuccess = useLatestCallback(() => listeners.onJoinAGroupSuccess?.());

  useEffect(() => {
    if (opening.isWanted) {
      isUp.current = true;
      sheet.current?.open();
    } else {
      sheet.current?.close();
    }
  }, [opening]);

  const close = () => sheet.current?.close();

  const { verify, verifying } = useVerifyLocale(locale, {
    onVerified() {
      const isAwaited = isUp.current;
      sheet.current?.close(() => {
        showToastEx('Xác thực thành công!');
        if (isAwaited) {
          onVerifySuccess();
        }
      });
    },
    wrapNavigation: explain => isUp.current && sheet.current?.close(explain),
  });

  const { send, sending: joining } = useRequest(
    joinGroupService,
    () => sheet.current?.close(onJoinAGroupSuccess),
    ({ message }) => showToastEx(message),
  );
  const join = () => isNotGuestAccount(() => groupToJoin && send({ groupId: groupToJoin }), true);

  const name = locale?.shortName ?? '';
  const { title, text, action } = {
    UNVERIFY_LOCALE: {
      title: `Bạn đang ở ${name}?`,
      text: `Bạn cần xác thực mình đang ở ${name} để sử dụng tính năng này. Xác thực quận/huyện đang ở nhằm tăng độ tin cậy với mọi người. Vị trí của bạn sẽ được bảo mật.`,
      action: { title: 'Xác thực ngay', loading: verifying, onPress: verify },
    },
    NOT_IS_MEMBER: {
      title: 'Bạn chưa tham gia hội',
      text: 'Hãy tham gia hội để sử dụng chức năng này!',
      action: { title: 'Tham gia', loading: joining, onPress: join },
    },
    NO_BELONG_LOCALE: {
      title: 'Bạn không thuộc quận/huyện của bài viết',
      text: 'Chỉ có người cùng quận/huyện mới tương tác được bài viết ! ',
      action: { title: 'Đã hiểu', onPress: close },
    },
  }[opening.failed];

  const hasPicture = opening.failed === 'UNVERIFY_LOCALE';
  const height = hasPicture ? Math.max(Math.min(window.height / 2, TALL.most), TALL.least + bottom) : SHORT + bottom;

  return (
    <BottomSheet height={height} onClose={() => (isUp.current = false)} ref={sheet}>
      <SheetTitleBar containerStyle={styles.titleBar} onPress={close} title={title} titleStyle={styles.title} />
      <View style={styles.body}>
        {hasPicture && <Image resizeMode="contain" source={ImagesPNG.hand_locale} style={styles.picture} />}
        <Text style={styles.text}>{text}</Text>
      </View>
      <View style={[styles.buttons, { marginBottom: AppSpaces.S16 + bottom }]}>
        {opening.failed !== 'NO_BELONG_LOCALE' && (
          <Button buttonColor={AppColors.tertiary_grey_3} buttonStyle={styles.button} onPress={close} title="Để sau" />
        )}
        <Button {...action} buttonStyle={styles.button} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  titleBar: { paddingHorizontal: AppSpaces.S48 },
  title: { maxWidth: AppSpaces.S240 },
  body: { alignItems: 'center', flex: 1, gap: AppSpaces.S8, justifyContent: 'center', marginHorizontal: AppSpaces.S24 },
  picture: { flexShrink: 1, height: AppSpaces.S140, width: AppSpaces.S170 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: AppSpaces.S12, margin: AppSpaces.S16 },
  button: { flex: 1, paddingHorizontal: AppSpaces.S8 },
});
