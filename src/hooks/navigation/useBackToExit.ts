import { BackHandler } from 'react-native';

import { showToastEx } from '@/utils/showToastEx';

import { useBackButton } from './useBackButton';

const DOUBLE_PRESS_MS = 2000;

let presses = 0;
let resetTimer: ReturnType<typeof setTimeout> | undefined;

/** Exits the app only on a double press of the back button. */
export function useBackToExit(): void {
  useBackButton(() => {
    clearTimeout(resetTimer);
    resetTimer = setTimeout(() => (presses = 0), DOUBLE_PRESS_MS);
    if (++presses === 1) {
      showToastEx('Nhấn thêm lần nữa để thoát ứng dụng');
    } else {
      // Reset here too, since Android may pause the timer in the background.
      presses = 0;
      BackHandler.exitApp();
    }
  });
}
