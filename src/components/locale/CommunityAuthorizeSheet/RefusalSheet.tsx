/*
 * Shows why an action was refused and offers the matching remedy: verify the district, join the
 * group, or just acknowledge. The parent drives it with `openRequest` objects, and an effect turns
 * each new object into an imperative open or close of the bottom sheet. Follow-ups such as toasts,
 * navigation and the parent's success callbacks are passed to the sheet's `close`, so that they
 * run once it is gone. The `isOpen` ref records whether the user is still waiting, which decides
 * if a late verification result may navigate.
 */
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
import { joinGroupService } from '@/services/forum/groupServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { showToastEx } from '@/utils/showToastEx';

import type { LocaleChecker } from './getVerdict';

export interface SheetActionProps {
  groupToJoin?: number;
  /** Called after the sheet has closed, unless the user dismissed it during verification. */
  onVerifySuccess?: () => void;
  /** Called after the sheet has closed. */
  onJoinAGroupSuccess?: () => void;
}

/** A new object per `open` call. It keeps the content stable during the slide-out, even if the verdict changes. */
export interface OpenRequest {
  /**
   * The reason at the time of opening. Title, text and button derive from it, not from the current
   * verdict.
   */
  failed: LocaleChecker;
  shouldShow: boolean;
}

interface RefusalSheetProps extends SheetActionProps {
  locale?: Locale;
  openRequest: OpenRequest;
}

const COMPACT_HEIGHT_PX = 210;
/** Half of a small screen is too short for the verification text. */
const VERIFY_HEIGHT_PX = { min: 360, max: 444 };

export function RefusalSheet({ locale, openRequest, groupToJoin, ...listeners }: RefusalSheetProps) {
  const sheet = useRef<BottomSheetRef>(null);
  // A ref and not state, because async callbacks must read the value at the moment they run, and a
  // change needs no render.
  const isOpen = useRef(false);
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();

  // These retry the action, so they must see the new verdict; callbacks captured at press time would be stale.
  const onVerifySuccess = useLatestCallback(() => listeners.onVerifySuccess?.());
  const onJoinAGroupSuccess = useLatestCallback(() => listeners.onJoinAGroupSuccess?.());

  // Depends on the object's identity, not on `shouldShow`. When the user dismisses the sheet, the
  // parent is not told and its flag stays true, so only the new object from the next `open` call
  // runs this effect again.
  useEffect(() => {
    if (openRequest.shouldShow) {
      isOpen.current = true;
      sheet.current?.open();
    } else {
      sheet.current?.close();
    }
  }, [openRequest]);

  const close = () => sheet.current?.close();

  const { verify, verifying } = useVerifyLocale(locale, {
    onVerified() {
      // Must be read before closing, since `onClose` sets the flag to false. The toast appears in
      // either case, but the action resumes only if the sheet was still open.
      const wasOpen = isOpen.current;
      sheet.current?.close(() => {
        showToastEx('Xác thực thành công!');
        if (wasOpen) {
          onVerifySuccess();
        }
      });
    },
    // Opens the explanation screen after the sheet has closed. If the user has already dismissed
    // the sheet, the navigation is dropped.
    wrapNavigation: explain => isOpen.current && sheet.current?.close(explain),
  });

  const { send, sending: joining } = useRequest(joinGroupService, {
    name: 'Tham gia hội',
    id: groupToJoin,
    onSuccess(_, { groupId }) {
      // Unlike verification, this does not look at `isOpen`, so dismissing the sheet while joining
      // does not hold back the success callback.
      sheet.current?.close(onJoinAGroupSuccess);
      // Announces the membership at once, without waiting for the sheet to close.
      emitter.emit(AppEvents.GROUP_UPDATE, { groupId, isMember: true });
    },
  });
  // The request is sent only from within the guest check, and not at all when `groupToJoin` is
  // missing or 0.
  const join = () => isNotGuestAccount(() => groupToJoin && send({ groupId: groupToJoin }), true);

  const name = locale?.shortName ?? '';
  // Each checker needs an entry here, because destructuring a missing one would throw.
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
  }[openRequest.failed];

  const hasImage = openRequest.failed === 'UNVERIFY_LOCALE';
  // The minimum is applied last, so it wins over half the window. With a bottom inset of 34, a
  // window of 800 gives 400, one of 1000 is capped at 444, and one of 600 is raised from 300 to
  // 360 + 34 = 394.
  const height = hasImage
    ? Math.max(Math.min(window.height / 2, VERIFY_HEIGHT_PX.max), VERIFY_HEIGHT_PX.min + bottom)
    : COMPACT_HEIGHT_PX + bottom;

  return (
    <BottomSheet height={height} onClose={() => (isOpen.current = false)} ref={sheet}>
      <SheetTitleBar containerStyle={styles.titleBar} onPress={close} title={title} titleStyle={styles.title} />
      <View style={styles.body}>
        {hasImage && <Image resizeMode="contain" source={ImagesPNG.hand_locale} style={styles.image} />}
        <Text style={styles.text}>{text}</Text>
      </View>
      <View style={[styles.buttons, { marginBottom: AppSpaces.S16 + bottom }]}>
        {openRequest.failed !== 'NO_BELONG_LOCALE' && (
          <Button buttonColor={AppColors.tertiary_grey_3} buttonStyle={styles.button} onPress={close} title="Để sau" />
        )}
        <Button {...action} buttonStyle={styles.button} />
      </View>
    </BottomSheet>
  );
}

/**
 * `flex: 1` lets two buttons share the row equally and a single one fill it. The bottom margin of
 * `buttons` is replaced inline to add the safe area inset.
 */
const styles = StyleSheet.create({
  titleBar: { paddingHorizontal: AppSpaces.S48 },
  title: { maxWidth: AppSpaces.S240 },
  body: { alignItems: 'center', flex: 1, gap: AppSpaces.S8, justifyContent: 'center', marginHorizontal: AppSpaces.S24 },
  image: { flexShrink: 1, height: AppSpaces.S140, width: AppSpaces.S170 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: AppSpaces.S12, margin: AppSpaces.S16 },
  button: { flex: 1, paddingHorizontal: AppSpaces.S8 },
});
