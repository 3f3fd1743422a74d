import { render, screen } from '@testing-library/react-native';

import { getQuickFilterOptionsService } from '@/services/newsfeed/newsfeedService';
import { perform, wait } from '@/testing';
import { emitter } from '@/utils/emitter';

import { QuickFilterChips } from './QuickFilterChips';

jest.mock('@/services/newsfeed/newsfeedService');

test('a feed refresh reloads the chips only after a failure', async () => {
  const load = jest.mocked(getQuickFilterOptionsService);
  load.mockRejectedValueOnce({ status: 601 });
  load.mockResolvedValue({ responseCode: 200, dataArray: [{ id: 1, name: 'Dưới 200K' }] });
  const reloadFeed = () => perform(() => emitter.emit('HOMESCREEN_ON_NEWSFEED_REFRESH'));

  render(<QuickFilterChips onItemPress={() => {}} />);
  await reloadFeed();
  await wait(249);
  expect(load).not.toHaveBeenCalled();
  await wait(1);
  expect(screen.queryByRole('button')).toBeNull();

  await reloadFeed();
  await reloadFeed();
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.getAllByRole('button', { name: 'Dưới 200K' })).toHaveLength(1);
});
