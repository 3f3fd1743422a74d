import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import type { RouteId } from '@/models/routes/RouteId';
import { AppEvents, type GroupChange } from '@/utils/AppEvents';

/** Runs when the user has joined, left or edited this group on any screen. If the group is gone, this screen closes. */
export function useGroupChange(groupId: RouteId | undefined, onChange: (change: GroupChange) => void): void {
  const removeScreen = useRemoveScreen();
  const ifSame = (change: GroupChange) => {
    // A link delivers the id as text.
    if (String(change.groupId) === String(groupId)) {
      if (change.isGone) {
        removeScreen();
      } else {
        onChange(change);
      }
    }
  };
  useAppEvent(AppEvents.GROUP_UPDATE, ifSame);
  useAppEvent(AppEvents.GROUP_DELETE, ifSame);
}
