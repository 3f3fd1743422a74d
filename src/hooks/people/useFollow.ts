import { useSyncExternalStore } from 'react';
import { LayoutAnimation } from 'react-native';

import { followInteractService } from '@/services/follow/followServices';
import { isFollowedSince, noteToggle } from '@/services/follow/suggestions';

/** For whom a call is under way; a person may be suggested in several places at once. */
const pending = new Set<number>();
const listeners = new Set<() => void>();

const tell = () => listeners.forEach(listener => listener());

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The follow button of a suggested person. It changes once the backend has answered, and outlives a list's views. */
export function useFollow(record: object, userId = 0) {
  const loading = useSyncExternalStore(subscribe, () => pending.has(userId));
  const followed = useSyncExternalStore(subscribe, () => isFollowedSince(record, userId));

  const toggle = async () => {
    // A second call would undo the first.
    if (pending.has(userId) || !userId) {
      return;
    }
    pending.add(userId);
    tell();
    try {
      await followInteractService(userId);
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      noteToggle(userId);
    } catch {
      // The button shows that nothing has changed.
    }
    pending.delete(userId);
    tell();
  };

  return { followed, loading, toggle };
}
