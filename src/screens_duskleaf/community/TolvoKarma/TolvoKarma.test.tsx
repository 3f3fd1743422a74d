/*
 * Takes the karma screen through a failed load and a retry: the failure must not pass for a score
 * of 0, and the button must bring up the 21 of the second answer.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getTolvoKrama } from '@/services/reward/rewardApis';
import { backend, press, renderScreen } from '@/testing';

import { TolvoKarma } from './TolvoKarma';

test('a failure shows no point, and the next try does', async () => {
  backend.on(getTolvoKrama, new ApiError(601));
  await renderScreen(<TolvoKarma />);
  expect(screen.queryByText('0')).toBeNull();
  backend.on(getTolvoKrama, { data: { point: 21 } });
  await press('Tải lại');
  expect(screen.getByText('21')).toBeOnTheScreen();
});
