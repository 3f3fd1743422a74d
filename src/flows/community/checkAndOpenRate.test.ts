import { ApiError } from '@/models/ApiError';
import { getTolvoKrama } from '@/services/reward/rewardApis';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { backend, dispatch, getState, setState, wait } from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { checkAndOpenRate } from './checkAndOpenRate';

const karma = { tolvoKarmaPointCatch: 10, tolvoKarmaNeedShow: 10, postedCounter: 2 };

test.each([
  ['more than 10 points since the last time', { tolvoKarmaPoint: 21 }, true],
  ['exactly 10 points', { tolvoKarmaPoint: 20 }, false],
  ['no points known yet', {}, false],
  ['a rating already asked for', { tolvoKarmaPoint: 99, threadRatingStatus: true as const }, false],
])('%s', async (_, state, opens) => {
  const navigate = jest.spyOn(NavigationServices, 'navigate').mockImplementation();
  setState({ RateApp: { ...karma, ...state } });
  backend.on(getTolvoKrama, { responseCode: 200, data: { point: 99 } });

  checkAndOpenRate();
  await wait(350);

  expect(navigate.mock.calls).toEqual(opens ? [['OnboardReviewApp']] : []);
  expect(getState().RateApp).toMatchObject({ tolvoKarmaPoint: 99, tolvoKarmaPointCatch: opens ? 21 : 10 });
});

test('a failed call and a karma of 0 leave the known points as they are', async () => {
  setState({ RateApp: { ...karma, tolvoKarmaPoint: 15 } });
  backend.on(getTolvoKrama, new ApiError(601));
  checkAndOpenRate();
  await wait(350);
  backend.on(getTolvoKrama, { responseCode: 200, data: { point: 0 } });
  checkAndOpenRate();
  await wait(350);
  expect(getState().RateApp.tolvoKarmaPoint).toBe(15);
});

test("a response that arrives after a sign-out doesn't count for the next user", async () => {
  setState({ AuthPersistent: { session: { token: 'first' } } });
  checkAndOpenRate();
  dispatch(SignOutSuccessAction());
  await backend.lastCall(getTolvoKrama).reply({ responseCode: 200, data: { point: 99 } });
  expect(getState().RateApp.tolvoKarmaPoint).toBeUndefined();
});
