import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { RouteId } from '@/models/routes/RouteId';
import { AppEvents, type GroupChange } from '@/utils/AppEvents';

/** Runs when the user has joined, left, edited or deleted this group on any screen. */
export function useGroupChange(groupId: RouteId | undefined, onChange: (change: GroupChange) => void): void {
  const ifSame = (change: GroupChange) => {
    // A link delivers the id as text.
    if (String(change.groupId) === String(groupId)) {
      onChange(change);
    }
  };
  useAppEvent(AppEvents.GROUP_UPDATE, ifSame);
  useAppEvent(AppEvents.GROUP_DELETE, ifSame);
}
