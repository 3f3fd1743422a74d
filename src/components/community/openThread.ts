/*
 * Opens the screens reached from a thread; without an id the thread and member screens stay
 * closed, while a missing group id is sent as 0.
 */
import type { ForumThread } from '@/models/ForumThread';
import { NavigationServices } from '@/utils/NavigationServices';

export const openThread = ({ id }: ForumThread): void => void (id && NavigationServices.push('ThreadDetail', { id }));

export const openThreadGroup = ({ groupId = 0 }: ForumThread): void =>
  NavigationServices.navigate('GroupDetail', { groupId });

export const openThreadMembers = ({ id }: ForumThread): void =>
  void (id && NavigationServices.navigate('MembersOfThread', { threadId: id }));
