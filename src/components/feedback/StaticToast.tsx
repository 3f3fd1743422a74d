/*
 * Draws a toast without animation or gestures, and holds the styles that `ToastMessage` shares, so
 * that the look stays the same when the animated toast takes over.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import type { Toast } from '@/utils/showToastEx';

/** Fallback until the animated toast's code has loaded, e.g. for an offline message. */
export function StaticToast({ text, boldLine, shadow }: Toast) {
  return (
    <View style={[toastStyles.toast, shadow && toastStyles.shadow]}>
      <Text style={toastStyles.text}>{text}</Text>
      {!!boldLine && <Text style={[toastStyles.text, toastStyles.bold]}>{boldLine}</Text>}
    </View>
  );
}

/**
 * A change here affects both toasts. `hidden` isn't used above: `ToastMessage` applies it in the
 * leaving stage and fades towards it.
 */
export const toastStyles = StyleSheet.create({
  toast: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  shadow: { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.3)' },
  bold: { fontWeight: '700' },
  hidden: { opacity: 0 },
  text: { color: AppColors.white, textAlign: 'center' },
});
