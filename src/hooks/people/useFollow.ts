import { LayoutAnimation } from 'react-native';

import { useToggle } from '@/hooks/requests/useToggle';
import { followInteractService } from '@/services/follow/followServices';
import { showToastEx } from '@/utils/showToastEx';

/** The state of a follow button. It changes after the response; only a 4xx error shows a toast. */
export function useFollow(userId = 0) {
  const { value, loading, change } = useToggle({
    kind: 'follow',
    id: userId,
    initial: false,
    optimistic: false,
    send: () => followInteractService(userId),
    onSuccess: () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut),
    onFailure: ({ status, message }) => {
      if (status >= 400 && status < 500) {
        showToastEx(message);
      }
    },
  });

  const toggle = async () => {
    if (userId) {
      await change(!value);
    }
  };

  return { followed: value, loading, toggle };
}
