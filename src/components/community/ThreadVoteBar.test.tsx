/*
 * Renders the vote bar with mocked callbacks and counts the calls that reach getTolvoKrama, the
 * request that shows whether the rating check ran.
 */
import { screen } from '@testing-library/react-native';

import { getTolvoKrama } from '@/services/reward/rewardApis';
import { backend, press, renderScreen } from '@/testing';

import { ThreadVoteBar } from './ThreadVoteBar';

test('each up vote checks whether to ask for a review, a down vote never does', async () => {
  const [onUpVote, onDownVote] = [jest.fn(), jest.fn()];
  await renderScreen(<ThreadVoteBar comments={1500} votes={-1500} onDownVote={onDownVote} onUpVote={onUpVote} />);
  expect(screen.getByText('-1500')).toBeOnTheScreen();
  await press('Bình chọn xuống');
  expect(onDownVote).toHaveBeenCalledTimes(1);
  expect(backend.calls(getTolvoKrama)).toHaveLength(0);

  // Both presses go to the same button in one call, and only one vote and one check may result.
  const up = screen.getByLabelText('Bình chọn lên');
  await press([up, up]);
  expect(onUpVote).toHaveBeenCalledTimes(1);
  expect(backend.calls(getTolvoKrama)).toHaveLength(1);
});
