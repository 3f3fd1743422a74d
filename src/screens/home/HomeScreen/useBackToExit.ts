import { BackHandler } from 'react-native';

import { useBackButton } from '@/hooks/navigation/useBackButton';
import { showToastEx } from '@/utils/showToastEx';

const PATIENCE = 2000;

let presses = 0;
let forgetting: ReturnType<typeof setTimeout> | undefined;

/** The back button leaves the app only when it is pressed twice. */
export function useBackToExit(): void {
  useBackButton(() => {
    clearTimeout(forgetting);
    forgetting = setTimeout(() => (presses = 0), PATIENCE);
    if (++presses === 1) {
      showToastEx('Nhấn thêm lần nữa để thoát ứng dụng');
    } else {
      // Android may stop the timer while the app is away.
      presses = 0;
      BackHandler.exitApp();
    }
  });
}
