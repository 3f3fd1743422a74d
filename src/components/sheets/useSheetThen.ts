import { useRef } from 'react';

import { useLater } from '@/hooks/timing/useLater';

import type { BottomSheetRef } from './BottomSheet';

const CLOSE_ANIMATION_MS = 250;

/** For a sheet that reports a choice `delayMs` after it began to close. Only the first choice of a closing counts. */
export function useSheetThen(delayMs: number) {
  const sheet = useRef<BottomSheetRef>(null);
  const later = useLater();
  const closeThen = (action: () => void) => sheet.current?.close(() => later(action, delayMs - CLOSE_ANIMATION_MS));
  return { sheet, closeThen };
}
