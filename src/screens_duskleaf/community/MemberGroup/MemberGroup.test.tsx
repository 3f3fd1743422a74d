import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { followInteractApi } from '@/services/follow/followApis';
import { getInfoGroup, getMemberGroup } from '@/services/forum/groupApis';
import { backend, openedScreens, press, renderScreen, toasts } from '@/testing';

import { MemberGroup } from './MemberGroup';

test('following the founder changes both of their rows, after the response', async () => {
  backend.on(getInfoGroup, { data: { id: 5, userId: 8, fullname: 'Hà', followed: false, memberNumber: 3 } });
  backend.on(getMemberGroup, {
    dataArray: [
      { userId: 8, fullname: 'Hà', followed: false },
      { userId: 9, fullname: 'Khoa' },
    ],
  });
  await renderScreen(<MemberGroup />, { name: 'MemberGroup', params: { groupId: 5 } });
  expect(screen.getByText('Thành viên hội (2)')).toBeOnTheScreen();

  const follow = () => press(screen.getAllByRole('button', { name: 'Quan tâm' })[0]!);
  await follow();
  await backend.lastCall(followInteractApi).reply(new ApiError(500));
  expect(toasts()).toEqual(['có lỗi xảy ra vui lòng thử lại']);
  expect(screen.getAllByText('Quan tâm')).toHaveLength(2);
  await follow();
  await backend.lastCall(followInteractApi).reply();
  expect(screen.getAllByText('Bỏ quan tâm')).toHaveLength(2);

  await press('Khoa');
  expect(openedScreens()).toEqual([['PublicProfile', { userId: 9 }]]);
});
