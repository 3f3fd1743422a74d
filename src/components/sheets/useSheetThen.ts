import { useRef } from 'react';

import type { BottomSheetRef } from './BottomSheet';

const CLOSE_ANIMATION_MS = 250;

/** For a sheet that reports a choice `delayMs` after it began to close. */
export function useSheetThen(delayMs: number) {
  const sheet = useRef<BottomSheetRef>(null);
  const closeThen = (action: () => void) => sheet.current?.close(action, delayMs - CLOSE_ANIMATION_MS);
  return { sheet, closeThen };
}
