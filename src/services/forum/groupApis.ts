/*
 * Declares the endpoints for groups: listing, creating, changing, joining, reading their threads,
 * inviting and reporting. Requests about one existing group are built on GroupId, with paging,
 * form fields or user ids added, while the lists of groups and of report reasons take no request.
 * groupServices wraps each endpoint into a function.
 */
import type { ForumGroup, InvitableNeighbour } from '@/models/ForumGroup';
import type { ForumThread, ReportReason, ThreadMember } from '@/models/ForumThread';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post, put } from '@/services/endpoint';

/**
 * Code that compares ids must allow for both forms, as '12' from a link is not strictly equal to
 * 12.
 */
interface GroupId {
  /** Text when a link named the group. */
  groupId: number | string;
}

interface GroupPage extends GroupId {
  limit: number;
  offset: number;
}

type GroupList = ResponseEnvelope<never, ForumGroup>;

export const getDuskLeafGroup = get<GroupList>('/private/forum/newsfeed/get-pellino-groups');
/** The groups in which the user may post. */
export const getGroupsSelectionApi = get<GroupList>('/private/forum/get-my-post-groups');
/**
 * Its two lists come in `data` rather than `dataArray`; createGroupService searches createdGroups
 * to recognise a group.
 */
export const getGroupManagementApi =
  get<ResponseEnvelope<{ createdGroups: ForumGroup[]; joinedGroups: ForumGroup[] }>>('/private/forum/get-my-groups');

/** `responseCode` 559, in a success or a failure, means that the group no longer exists. */
export const getInfoGroup = get<ResponseEnvelope<ForumGroup>, GroupId>('/private/forum/get-a-group');

/**
 * All three fields are required, so an update sends the whole form, not only what changed.
 */
export interface GroupForm {
  /** A whole link, or empty. */
  cover: string;
  description: string;
  title: string;
}

/**
 * Answers with the new group's id alone, so showing the group takes a further request.
 */
export const createGroup = post<ResponseEnvelope<{ createdGroupId: number }>, GroupForm>('/private/forum/create-group');
export const updateGroup = put<ResponseEnvelope, GroupForm & GroupId>('/private/forum/update-group');
export const deleteGroupApi = del<ResponseEnvelope, GroupId>('/private/forum/delete-group');
export const joinGroup = post<ResponseEnvelope, GroupId>('/private/forum/join-group');
export const leaveGroup = post<ResponseEnvelope, GroupId>('/private/forum/leave-group');

type ThreadList = ResponseEnvelope<never, ForumThread>;

/** Pages after the first repeat the `atDate` of the page before. */
export const getListThreadsGroupApi = get<ThreadList, GroupPage & { orderBy: 'NEWEST' | 'BEST'; atDate?: string }>(
  '/private/forum/get-group-threads',
);
/**
 * Takes neither an order nor an `atDate`, unlike the list of all the group's threads.
 */
export const getMyThreadInAGroupApi = get<ThreadList, GroupPage>('/private/forum/get-my-group-threads');

export const getInviteGroup = get<ResponseEnvelope<never, InvitableNeighbour>, GroupPage>(
  '/private/forum/get-group-invite-friends',
);
export const submitInviteGroup = post<ResponseEnvelope, GroupId & { userIds: number[] }>(
  '/private/forum/send-group-invitation',
);
export const getMemberGroup = get<ResponseEnvelope<never, ThreadMember>, GroupPage>('/private/forum/get-group-members');

export const getListReasonReportGroupApi = get<ResponseEnvelope<never, ReportReason>>(
  '/private/forum/get-group-report-types',
);
export const reportGroupApi = post<ResponseEnvelope, GroupId & { description: string }>('/private/forum/report-group');
