/*
 * Follows the chips through a failed first load, a retry and a success, with the service mocked
 * and feed refreshes emitted by hand.
 */
import { render, screen } from '@testing-library/react-native';

import { getQuickFilterOptionsService } from '@/services/newsfeed/newsfeedService';
import { deferred, perform, wait } from '@/testing';
import { emitter } from '@/utils/emitter';

import { QuickFilterChips } from './QuickFilterChips';

jest.mock('@/services/newsfeed/newsfeedService');

test('a feed refresh reloads the chips only after a failure, which leaves no gap in their place', async () => {
  const load = jest.mocked(getQuickFilterOptionsService);
  load.mockRejectedValueOnce({ status: 601 });
  const reloadFeed = () => perform(() => emitter.emit('HOMESCREEN_ON_NEWSFEED_REFRESH'));

  render(<QuickFilterChips onItemPress={() => {}} />);
  // This refresh comes before any failure, so it must not start a request.
  await reloadFeed();
  // The request starts 250 ms after mounting: at 249 the empty row still holds the place, and one
  // more millisecond brings the rejection.
  await wait(249);
  expect(load).not.toHaveBeenCalled();
  expect(screen.toJSON()).not.toBeNull();
  await wait(1);
  expect(screen.toJSON()).toBeNull();

  // Held open so that the test can look at the screen during the retry.
  const retry = deferred<Awaited<ReturnType<typeof getQuickFilterOptionsService>>>();
  load.mockReturnValueOnce(retry.promise);
  await reloadFeed();
  expect(screen.toJSON()).toBeNull();
  await retry.resolve({ responseCode: 200, dataArray: [{ id: 1, name: 'Dưới 200K' }] });
  await reloadFeed();
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.getAllByRole('button', { name: 'Dưới 200K' })).toHaveLength(1);
});
