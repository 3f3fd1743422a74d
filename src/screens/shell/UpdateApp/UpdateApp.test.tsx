/*
 * Renders the update prompt in its forced and optional forms, with the store opener and analytics
 * mocked. The forced case follows two presses with different results, and the optional one checks
 * the greeting and the close button.
 */
import { screen } from '@testing-library/react-native';

import type { UpdateAppParams } from '@/models/routes/shell';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { dispatch, getState, press, renderScreen, wait } from '@/testing';
import { logEvent } from '@/utils/analytics';
import { openStore } from '@/utils/functional/externalApps';

import { UpdateApp } from './UpdateApp';

jest.mock('@/utils/analytics');
jest.mock('@/utils/functional/externalApps');

async function show(params?: UpdateAppParams) {
  await renderScreen(<UpdateApp />, { name: 'ForceUpdateApp', params });
  // The content appears only after pending interactions have finished, so the queries need this
  // wait.
  await wait(1000);
}

test('a forced update cannot be dismissed, and logs a store that fails to open', async () => {
  // The first press opens the store and the second fails to, so the event may appear only after
  // the second.
  jest.mocked<() => Promise<unknown>>(openStore).mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  await show({ force: true });
  expect(screen.getByText(/để có trải nghiệm tốt hơn bạn nhé!$/)).toBeOnTheScreen();
  // The one button is the update button; a close button in the header would make two.
  expect(screen.getAllByRole('button')).toHaveLength(1);

  await press('Cập nhật');
  expect(logEvent).not.toHaveBeenCalled();
  await press('Cập nhật');
  expect(logEvent).toHaveBeenCalledWith({
    name: 'update_app_open_store_error',
    params: { platform: 'ios', type: 'force' },
  });
});

test('an optional update can be dismissed, and addresses the user by name', async () => {
  dispatch(ProfileSuccessAction({ ...getState().MyProfile.userProfile, username: 'lan.q3' }));
  await show();
  expect(screen.getByText(/để có trải nghiệm tốt hơn lan\.q3 ơi!$/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Đóng' })).toBeOnTheScreen();
});
