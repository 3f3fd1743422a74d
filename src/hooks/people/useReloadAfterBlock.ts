import { useNavigation } from '@react-navigation/native';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { AppEvents } from '@/utils/AppEvents';

/**
 * Reloads a screen that can't know about a changed block: one below the screen that changed it, or any whose request
 * had no response. The endpoint flips the state, so a button that still offered to unblock would block the person again.
 */
export function useReloadAfterBlock(reload: () => void): void {
  const navigation = useNavigation();
  useAppEvent(AppEvents.BLOCK_CHANGED, ({ isCertain }) => {
    if (!isCertain || !navigation.isFocused()) {
      reload();
    }
  });
}
