/*
 * Walks the list of the user's groups through a first load, a failed refresh and a return from
 * another screen, against a faked backend.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getGroupManagementApi } from '@/services/forum/groupApis';
import { backend, goBack, openedScreens, press, pullToRefresh, renderScreen } from '@/testing';

import { GroupManagement } from './GroupManagement';

test('only sections with groups have a title, and a failed refresh keeps the groups', async () => {
  // A null section must be treated like an empty one, and 1500 members must appear as 1.5K.
  backend.on(getGroupManagementApi, {
    data: { createdGroups: null as never, joinedGroups: [{ id: 3, title: 'Hội đan len', memberNumber: 1500 }] },
  });
  await renderScreen(<GroupManagement />, { name: 'GroupManagement' });
  expect(screen.queryByText('Hội đã tạo')).toBeNull();
  expect(screen.getByText('Hội đã tham gia')).toBeOnTheScreen();

  // This answer stays in force during the press below, so the row must still be there and open
  // group 3.
  backend.on(getGroupManagementApi, new ApiError(500));
  await pullToRefresh();
  expect(screen.getByText('1.5K thành viên')).toBeOnTheScreen();
  await press(/Hội đan len/);
  expect(openedScreens()).toEqual([['GroupDetail', { groupId: 3 }]]);

  // Coming back focuses the screen, which must fetch again and show the new group.
  backend.on(getGroupManagementApi, { data: { createdGroups: [{ id: 4, title: 'Hội mới lập' }], joinedGroups: [] } });
  await goBack();
  expect(screen.getByText('Hội mới lập')).toBeOnTheScreen();
});
