/*
 * Asks for confirmation before a saved district is removed, or replaced if it is the only one. The
 * sheet removes nothing itself: agreeing closes it and hands the parent's callback to that close,
 * while the other ways out close it with no callback.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, Row, Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface DropLocaleSheetProps {
  /**
   * Narrower than a general ref, because the component itself reads `ref.current` to close the
   * sheet. A callback ref couldn't be used for that.
   */
  ref: RefObject<BottomSheetRef | null>;
  /** True for the only saved district, which can be replaced but not removed. */
  isLateLocale: boolean;
  /**
   * Serves both wordings without an argument, so the parent has to know which case it is in.
   */
  onConfirmPress: () => void;
}

const replacing = {
  title: 'Bạn cần ít nhất 1 quận/huyện',
  text: 'Để xoá quận/huyện này, bạn cần thay thế bằng 1 quận/huyện khác. Bạn có muốn thay thế?',
};
const dropping = {
  title: 'Xoá quận/huyện của bạn',
  text: 'Bạn sẽ không thể trao đổi/mua bán trong quận/huyện này nữa. Bạn có chắc là mình muốn xoá?',
};

export function DropLocaleSheet({ ref, isLateLocale, onConfirmPress }: DropLocaleSheetProps) {
  const { bottom } = useSafeAreaInsets();
  // Changes only the texts; both cases keep the same buttons and the same callback.
  const { title, text } = isLateLocale ? replacing : dropping;
  // Optional chaining makes this do nothing while no sheet is attached. It serves the title bar
  // and the "no" button.
  const close = () => ref.current?.close();

  return (
    <BottomSheet height={useSheetHeight(130)} ref={ref}>
      <SheetTitleBar onPress={close} title={title} />
      <View style={[styles.content, { paddingBottom: bottom + AppSpaces.S16 }]}>
        <Text style={styles.text}>{text}</Text>
        <Row style={styles.buttons}>
          <Button buttonStyle={styles.button} onPress={() => ref.current?.close(onConfirmPress)} title="Đồng ý" />
          <Button buttonColor={AppColors.tertiary_grey_3} buttonStyle={styles.button} onPress={close} title="Không" />
        </Row>
      </View>
    </BottomSheet>
  );
}

/**
 * `space-between` pushes the buttons to the bottom edge, above the safe area inset, and `flex: 1`
 * gives them equal widths.
 */
const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-between', paddingHorizontal: AppSpaces.S16 },
  text: { marginTop: -AppSpaces.S8, textAlign: 'center' },
  buttons: { gap: AppSpaces.S12 },
  button: { flex: 1 },
});
