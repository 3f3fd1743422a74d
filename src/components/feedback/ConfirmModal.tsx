/*
 * Shows a dimmed modal with a centred card that holds optional texts, optional custom content and
 * two buttons. Visibility and answers belong to the caller: the component keeps no state, follows
 * `visibleModal` and reports presses through callbacks. The same two buttons serve both layouts,
 * with `horizontal` changing only their styles.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { ScreenModal } from '@/components/layout/ScreenModal';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface ConfirmModalProps {
  visibleModal?: boolean;
  /**
   * Left out or empty, it takes no line in the dialog; the same goes for `subTitle`.
   */
  title?: string;
  subTitle?: string;
  /** Shown between the texts and the buttons. */
  viewCenter?: ReactNode;
  /** Puts the buttons side by side instead of stacking them. */
  horizontal?: boolean;
  /**
   * The default label applies only when this is undefined; an empty string gives a button without
   * text.
   */
  primaryText?: string;
  secondaryText?: string;
  /**
   * Belongs to the upper button, or to the right one when `horizontal` is set.
   */
  onPrimaryButtonPressed?: () => void;
  onSencondaryButtonPressed?: () => void;
  /** Android's back button. */
  onRequestClose?: () => void;
}

/** A yes-or-no dialog. It never hides itself: clear `visibleModal` in the callbacks. */
export function ConfirmModal({
  visibleModal = false,
  title,
  subTitle,
  viewCenter,
  horizontal,
  primaryText = 'Đồng ý',
  secondaryText = 'Hủy bỏ',
  onPrimaryButtonPressed,
  onSencondaryButtonPressed,
  onRequestClose,
}: ConfirmModalProps) {
  // The inline `onRequestClose` handler drops the event and lets callers omit the prop; without
  // it, the back button leaves the dialog open.
  return (
    <ScreenModal
      transparent
      navigationBarTranslucent
      statusBarTranslucent
      animationType="fade"
      visible={visibleModal}
      onRequestClose={() => onRequestClose?.()}
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <View style={styles.texts}>
            {!!title && (
              <Text accessibilityRole="header" style={styles.title}>
                {title}
              </Text>
            )}
            {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
          </View>
          {viewCenter}
          <View style={[styles.buttons, horizontal && styles.sideBySide]}>
            <TouchableDebounce style={[styles.button, horizontal && styles.rightHalf]} onPress={onPrimaryButtonPressed}>
              <Text style={[styles.buttonText, styles.primaryText]}>{primaryText}</Text>
            </TouchableDebounce>
            <TouchableDebounce style={[styles.button, horizontal && styles.half]} onPress={onSencondaryButtonPressed}>
              <Text style={styles.buttonText}>{secondaryText}</Text>
            </TouchableDebounce>
          </View>
        </View>
      </View>
    </ScreenModal>
  );
}

const { secondary, tertiary_light } = AppTheme.colors;

/**
 * `sideBySide` reverses the row, so the primary button can come first in the tree, on top when
 * stacked, and still sit on the right when horizontal. That is why `rightHalf` goes to the primary
 * button, where its left border forms the divider. `overflow` on the card clips its content to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  backdrop: { alignItems: 'center', backgroundColor: 'rgba(51,51,51, 0.8)', flex: 1, justifyContent: 'center' },
  card: { backgroundColor: AppColors.white, borderRadius: AppSpaces.S16, overflow: 'hidden', width: '80%' },
  texts: { padding: AppSpaces.S16, paddingBottom: 0 },
  title: { fontSize: 17, fontWeight: '600', lineHeight: 25, textAlign: 'center' },
  subTitle: { fontSize: 13, lineHeight: 20, marginVertical: AppSpaces.S6, textAlign: 'center' },
  buttons: { marginTop: AppSpaces.S10 },
  sideBySide: { flexDirection: 'row-reverse' },
  button: {
    alignItems: 'center',
    borderColor: tertiary_light,
    borderTopWidth: 1,
    justifyContent: 'center',
    minHeight: 42,
    padding: AppSpaces.S8,
  },
  half: { flex: 1 },
  rightHalf: { borderLeftWidth: 1, flex: 1 },
  buttonText: { color: secondary, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  primaryText: { fontWeight: '600' },
});
