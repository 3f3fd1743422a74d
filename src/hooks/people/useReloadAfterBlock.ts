import { useNavigation } from '@react-navigation/native';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { AppEvents } from '@/utils/AppEvents';

/**
 * Reloads a covered screen once a block has changed on a screen above it. The endpoint flips the state, so a button
 * that still offered to unblock would block the person again.
 */
export function useReloadAfterBlock(reload: () => void): void {
  const navigation = useNavigation();
  useAppEvent(AppEvents.BLOCK_CHANGED, () => {
    if (!navigation.isFocused()) {
      reload();
    }
  });
}
