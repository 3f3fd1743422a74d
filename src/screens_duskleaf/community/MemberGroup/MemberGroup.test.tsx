/*
 * Runs the member screen of a group against faked responses, from a founder request that fails,
 * through a refresh and two attempts to follow, to the opening of a profile.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { followInteractApi } from '@/services/follow/followApis';
import { getInfoGroup, getMemberGroup } from '@/services/forum/groupApis';
import { backend, openedScreens, press, pullToRefresh, renderScreen, toasts } from '@/testing';

import { MemberGroup } from './MemberGroup';

test('a refresh brings a founder who failed to load, and following them changes both of their rows', async () => {
  // Khoa has no followed field, so his row offers no follow button. Both buttons found below
  // belong to user 8, once as founder and once as member.
  backend.on(getMemberGroup, {
    dataArray: [
      { userId: 8, fullname: 'Hà', followed: false },
      { userId: 9, fullname: 'Khoa' },
    ],
  });
  backend.on(getInfoGroup, new ApiError(601));
  await renderScreen(<MemberGroup />, { name: 'MemberGroup', params: { groupId: 5 } });
  backend.on(getInfoGroup, { data: { id: 5, userId: 8, fullname: 'Hà', followed: false, memberNumber: 3 } });
  await pullToRefresh();
  // The group's number, 3, includes the founder, so the caption shows 2.
  expect(screen.getByText('Thành viên hội (2)')).toBeOnTheScreen();

  const follow = () => press(screen.getAllByRole('button', { name: 'Quan tâm' })[0]!);
  await follow();
  await backend.lastCall(followInteractApi).reply(new ApiError(400));
  expect(toasts()).toEqual(['có lỗi xảy ra vui lòng thử lại']);
  // A refused follow must leave both rows of user 8 as they were.
  expect(screen.getAllByText('Quan tâm')).toHaveLength(2);
  await follow();
  await backend.lastCall(followInteractApi).reply();
  expect(screen.getAllByText('Bỏ quan tâm')).toHaveLength(2);

  await press('Khoa');
  expect(openedScreens()).toEqual([['PublicProfile', { userId: 9 }]]);
});
