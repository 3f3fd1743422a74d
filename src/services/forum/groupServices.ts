/*
 * Makes the group endpoints callable. Creating a group comes with a lookup that recognises an
 * existing group by its cover, using the management list and, where the text differs, an update. A
 * single group is read through getGroupService, which adds a check to the plain call so that its
 * callers get a response with `data` set.
 */
import type { RouteId } from '@/models/routes/RouteId';
import { checked } from '@/services/checked';
import { createOnce } from '@/services/createOnce';
import { deleteOnce } from '@/services/deleteOnce';
import { service } from '@/services/service';
import { unusableAnswer } from '@/services/unusableAnswer';

import {
  createGroup,
  deleteGroupApi,
  getDuskLeafGroup,
  getGroupManagementApi,
  getGroupsSelectionApi,
  getInfoGroup,
  getInviteGroup,
  getListReasonReportGroupApi,
  getListThreadsGroupApi,
  getMemberGroup,
  getMyThreadInAGroupApi,
  joinGroup,
  leaveGroup,
  reportGroupApi,
  submitInviteGroup,
  updateGroup,
} from './groupApis';

export const getDuskLeafGroupService = checked(service(getDuskLeafGroup));
export const getGroupsSelectionService = checked(service(getGroupsSelectionApi));
export const getGroupManagementService = checked(service(getGroupManagementApi));
export const updateGroupService = checked(service(updateGroup));
export const createGroupService = createOnce(checked(service(createGroup)), async form => {
  // Takes what follows the last slash: 'covers/a.jpg' gives 'a.jpg'. An empty cover gives '', and
  // the search must stop there, because endsWith('') is true for any cover.
  const photoName = form.cover.split('/').at(-1);
  if (!photoName) {
    return;
  }
  const { data } = await getGroupManagementService(undefined);
  // Only the ending is compared, so a cover stored under another host or folder still matches.
  const group = data?.createdGroups?.find(({ cover }) => cover?.endsWith(photoName));
  if (!group) {
    return;
  }
  // The cover alone made the match, so the title and description are brought in line with the form
  // before success is reported.
  if (group.title !== form.title || group.description !== form.description) {
    await updateGroupService({ ...form, groupId: group.id });
  }
  // Has the shape of a createGroup response, so callers read createdGroupId the same way in both
  // cases.
  return { responseCode: 200, data: { createdGroupId: group.id } };
});
export const deleteGroupService = deleteOnce(checked(service(deleteGroupApi)));
export const joinGroupService = checked(service(joinGroup));
export const leaveGroupService = checked(service(leaveGroup));
export const getListThreadsGroupService = checked(service(getListThreadsGroupApi));
export const getMyThreadInAGroupService = checked(service(getMyThreadInAGroupApi));
export const getInviteGroupService = checked(service(getInviteGroup));
export const submitInviteGroupService = checked(service(submitInviteGroup));
export const getMemberGroupService = checked(service(getMemberGroup));
export const getListReasonReportService = checked(service(getListReasonReportGroupApi));
export const reportGroupService = checked(service(reportGroupApi));

const getGroup = checked(service(getInfoGroup));

/** Rejects when the response has no group. */
export async function getGroupService(request: { groupId: RouteId }) {
  const response = await getGroup(request);
  if (!response.data) {
    throw unusableAnswer();
  }
  return response;
}
