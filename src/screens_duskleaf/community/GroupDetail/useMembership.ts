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
  const emitLeft = () => emitter.emit(AppEvents.GROUP_DELETE, { groupId, isMember: false });
  const emitGone = () => {
    emitLeft();
    // The group's threads are gone with it.
    emitter.emit(AppEvents.THREAD_DELETE);
    emitter.emit(AppEvents.THREAD_DETAIL_RELOAD);
  };

  const request = {
    id: groupId,
    onFailure: (error: ApiError) => isGroupGone(error) && emitGone(),
    // A group that is gone closes this screen, which then says why.
    showFailure: (error: ApiError) => isGroupGone(error) || alertFailure(error),
  };
  const joining = useRequest(joinGroupService, {
    ...request,
    name: 'Tham gia hội',
    onSuccess() {
      replaceScreen('GroupDetail', { groupId });
      emitter.emit(AppEvents.GROUP_UPDATE, { groupId, isMember: true });
    },
  });
  const closeAfter = (text: string, emit: () => void) => () => {
    showToastEx(text);
    removeScreen();
    // Until this screen has closed, it would load again too.
    setTimeout(emit);
  };
  const leaving = useRequest(leaveGroupService, {
    ...request,
    name: 'Rời hội',
    onSuccess: closeAfter('Rời hội thành công', emitLeft),
  });
  const deletion = useRequest(deleteGroupService, {
    ...request,
    name: 'Xoá hội',
    onSuccess: closeAfter('Xóa hội thành công', emitGone),
  });

  return {
    join: () => void joining.send({ groupId }),
    isJoining: joining.sending,
    leaveGroup: () => void leaving.send({ groupId }),
    deleteGroup: () => void deletion.send({ groupId }),
    isClosing: leaving.sending || deletion.sending,
  };
}
