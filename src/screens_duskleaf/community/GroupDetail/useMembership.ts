import { useRemoveScreen, useReplaceScreen } from '@/hooks/navigation/useLeave';
import { useRequest } from '@/hooks/requests/useRequest';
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

  const joining = useRequest(joinGroupService, {
    name: 'Tham gia hội',
    id: groupId,
    onSuccess() {
      replaceScreen('GroupDetail', { groupId });
      emitter.emit(AppEvents.GROUP_UPDATE);
    },
    showFailure: alertFailure,
  });
  const closeAfter = (text: string) => () => {
    showToastEx(text);
    removeScreen();
    emitter.emit(AppEvents.GROUP_DELETE);
  };
  const leaving = useRequest(leaveGroupService, {
    name: 'Rời hội',
    id: groupId,
    onSuccess: closeAfter('Rời hội thành công'),
    showFailure: alertFailure,
  });
  const deletion = useRequest(deleteGroupService, {
    name: 'Xoá hội',
    id: groupId,
    onSuccess: closeAfter('Xóa hội thành công'),
    showFailure: alertFailure,
  });

  return {
    join: () => void joining.send({ groupId }),
    isJoining: joining.sending,
    leaveGroup: () => void leaving.send({ groupId }),
    deleteGroup: () => void deletion.send({ groupId }),
    isClosing: leaving.sending || deletion.sending,
  };
}
