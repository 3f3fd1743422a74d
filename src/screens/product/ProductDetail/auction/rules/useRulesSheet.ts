/*
 * Gives both auction sheets their height, bottom padding and closing functions, and puts open and
 * close on the caller's ref. The caller must spread sheetProps on its BottomSheet, or the inner
 * ref stays empty and neither does anything to a sheet.
 */
import { type Ref, useImperativeHandle } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import { useSheetThen } from '@/components/sheets/useSheetThen';

export interface RulesSheetProps {
  ref: Ref<BottomSheetRef>;
  onPressConfirm: () => void;
  onRulePress: () => void;
  onSafetyPress: () => void;
}

const REPORT_DELAY_MS = 800;

/** What the rules sheet and the quiz share: their handle, their height and how they close. */
export function useRulesSheet(ref: Ref<BottomSheetRef>, onOpen?: () => void) {
  const { sheet, closeThen } = useSheetThen(REPORT_DELAY_MS);
  const { bottom } = useSafeAreaInsets();
  // With a bottom inset of 34, a window 800 high gives min(654, 720) = 654, and one 640 high gives
  // 560.
  const height = Math.min(620 + bottom, useWindowDimensions().height - 80);
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({
    open() {
      onOpen?.();
      sheet.current?.open();
    },
    close,
  }));
  return {
    sheetProps: { ref: sheet, height, customStyles: { container: { paddingBottom: bottom } } },
    close,
    closeThen,
  };
}
