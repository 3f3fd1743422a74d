/*
 * Wraps three requests on one group and tells the rest of the app about their results through
 * events. They share their failure handling: a group found to be gone is announced as deleted,
 * while other errors end in an alert.
 */
import { useRemoveScreen, useReplaceScreen } from '@/hooks/navigation/useLeave';
import { useRequest } from '@/hooks/requests/useRequest';
import { type ApiError, isGroupGone } from '@/models/ApiError';
import type { RouteId } from '@/models/routes/RouteId';
import { deleteGroupService, joinGroupService, leaveGroupService } from '@/services/forum/groupServices';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { alertFailure } from '@/utils/functional/alerts';
import { showToastEx } from '@/utils/showToastEx';

/** Joins, leaves or deletes the group of this screen, which closes once there is no group to show. */
export function useMembership(groupId: RouteId) {
  const removeScreen = useRemoveScreen();
  const replaceScreen = useReplaceScreen();
  // Until this screen has closed, it would load again too.
  const emitSoon = (event: 'GROUP_UPDATE' | 'GROUP_DELETE', isMember: boolean) =>
    setTimeout(() => emitter.emit(event, { groupId, isMember }));
  // Closes this screen, which first shows why.
  const emitGone = () =>
    setTimeout(() => {
      // Sent after a successful deletion, and also when joining, leaving or deleting fails because
      // the group no longer exists.
      emitter.emit(AppEvents.GROUP_DELETE, { groupId, isMember: false, isGone: true });
      // The group's threads are gone with it.
      emitter.emit(AppEvents.THREAD_DELETE);
    });

  // Spread into each of the three requests, which add their own name and success step.
  const request = {
    id: groupId,
    onFailure: (error: ApiError) => isGroupGone(error) && emitGone(),
    // A vanished group gets a passing toast, since the screen is about to close.
    showFailure: (error: ApiError) => (isGroupGone(error) ? showToastEx(error.message) : alertFailure(error)),
  };
  const joining = useRequest(joinGroupService, {
    ...request,
    name: 'Tham gia hội',
    onSuccess() {
      // The screen is replaced before the event is scheduled; the timeout then runs after the
      // current call has finished.
      replaceScreen('GroupDetail', { groupId });
      emitSoon(AppEvents.GROUP_UPDATE, true);
    },
  });
  const leaving = useRequest(leaveGroupService, {
    ...request,
    name: 'Rời hội',
    onSuccess() {
      showToastEx('Rời hội thành công');
      removeScreen();
      emitSoon(AppEvents.GROUP_DELETE, false);
    },
  });
  const deletion = useRequest(deleteGroupService, {
    ...request,
    name: 'Xoá hội',
    onSuccess() {
      showToastEx('Xóa hội thành công');
      // Unlike leaving, this doesn't remove the screen itself but leaves that to the event.
      emitGone();
    },
  });

  return {
    // The promise is dropped on purpose: results arrive through the callbacks above.
    join: () => void joining.send({ groupId }),
    isJoining: joining.sending,
    leaveGroup: () => void leaving.send({ groupId }),
    deleteGroup: () => void deletion.send({ groupId }),
    isClosing: leaving.sending || deletion.sending,
  };
}
