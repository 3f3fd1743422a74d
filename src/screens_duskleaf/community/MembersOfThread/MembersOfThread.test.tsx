/*
 * Runs the list of a thread's followers through a follow and a second page, and checks that
 * neither the follow nor the number in the title is lost when that page arrives.
 */
import { screen } from '@testing-library/react-native';

import { followInteractApi } from '@/services/follow/followApis';
import { getMembersOfThreadApi } from '@/services/forum/forumApis';
import { backend, getState, press, renderScreen, scrollToEnd } from '@/testing';

import { MembersOfThread } from './MembersOfThread';

/**
 * The viewer gets id 1, the same as the first member in the response, so one of the rows is their
 * own. The thread's id is a string here, as a route may carry it.
 */
const open = () =>
  renderScreen(<MembersOfThread />, {
    name: 'MembersOfThread',
    params: { threadId: '7' },
    state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: 1 } } },
  });

test('the viewer follows a member, who stays followed when the next page comes', async () => {
  await open();
  const page = { limit: 30, last: false };
  await backend.lastCall(getMembersOfThreadApi).reply({
    dataArray: [
      { userId: 1, fullname: 'Mình' },
      { userId: 2, fullname: 'Lan', followed: false },
    ],
    data: { memberNumber: 45 },
    pageable: { ...page, offset: 0 },
  });
  expect(screen.getByText('45 người hóng')).toBeOnTheScreen();

  // Lan's is the one row with this button, so its name is enough to find it.
  await press('Quan tâm');
  expect(screen.getByLabelText('Quan tâm')).toBeBusy();
  await backend.lastCall(followInteractApi).reply();
  expect(screen.getByText('Bỏ quan tâm')).toBeOnTheScreen();

  await scrollToEnd();
  // The id goes out as the number 7. The offset is 2, the rows received so far, and not the limit
  // of 30.
  expect(backend.lastCall(getMembersOfThreadApi).query).toMatchObject({ threadId: 7, limit: 30, offset: 2 });
  await backend.lastCall(getMembersOfThreadApi).reply({ dataArray: [], pageable: { ...page, offset: 2, last: true } });
  // The second page carries no memberNumber, so the title must keep the one from the first.
  expect(screen.getByText('45 người hóng')).toBeOnTheScreen();
  expect(screen.getByText('Bỏ quan tâm')).toBeOnTheScreen();
});
