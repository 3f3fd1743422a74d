import { act, render, screen } from '@testing-library/react-native';

import { getQuickFilterOptionsService } from '@/services/newsfeed/newsfeedService';
import { emitter } from '@/utils/emitter';

import { QuickFilterChips } from './QuickFilterChips';

jest.mock('@/services/newsfeed/newsfeedService');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a reload of the feed asks for the chips again only while they have failed', async () => {
  const load = jest.mocked(getQuickFilterOptionsService);
  load.mockRejectedValueOnce({ status: 601 });
  load.mockResolvedValue({ responseCode: 200, dataArray: [{ id: 1, name: 'Dưới 200K' }] });
  const reloadFeed = () => act(async () => emitter.emit('HOMESCREEN_ON_NEWSFEED_REFRESH'));

  render(<QuickFilterChips onItemPress={() => {}} />);
  await reloadFeed();
  await act(() => jest.advanceTimersByTimeAsync(249));
  expect(load).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(screen.queryByRole('button')).toBeNull();

  await reloadFeed();
  await reloadFeed();
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.getAllByRole('button', { name: 'Dưới 200K' })).toHaveLength(1);
});
