/*
 * Drives the maintenance screen through app resumes with a mocked status read, and counts the root
 * resets that come through the navigation emitter. The counts add up over the whole test, so the
 * order of the steps matters.
 */
import { screen } from '@testing-library/react-native';

import { deferred, goBack, navigate, renderScreen, setAppState } from '@/testing';
import { emitter } from '@/utils/emitter';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { Maintaining } from './Maintaining';

jest.mock('@/utils/functional/versions');

const resetRoot = jest.fn();
emitter.on(NAVIGATION_ACTIONS.RESET_ROOT, resetRoot);

test('stays open until a check on resume finds that maintenance is over', async () => {
  const resumeApp = () => setAppState('background', 'active');
  await renderScreen(<Maintaining />, { name: 'Maintaining', params: { title: '', message: 'Đến 2 giờ' } });
  expect(screen.getByText('Đến 2 giờ')).toBeOnTheScreen();

  const entry = { maintaining: true, title: '', message: '' };
  const read = jest.mocked(getFirebaseMaintaining);
  // Three answers that must keep the screen open: maintenance still on, no entry at all, and a
  // failed read.
  read.mockResolvedValueOnce(entry).mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('No network'));
  for (let time = 0; time < 3; time++) {
    await resumeApp();
  }
  expect(read).toHaveBeenCalledTimes(3);
  expect(resetRoot).not.toHaveBeenCalled();

  read.mockResolvedValue({ ...entry, maintaining: false });
  await resumeApp();
  expect(resetRoot).toHaveBeenCalledTimes(1);

  // A late response doesn't reset navigation once the user has gone back.
  await navigate('Maintaining', { title: '', message: '' });
  // The fifth read stays pending, so the user can leave while it is in flight.
  const late = deferred<typeof entry>();
  read.mockReturnValue(late.promise);
  await resumeApp();
  expect(read).toHaveBeenCalledTimes(5);
  await goBack();
  await late.resolve({ ...entry, maintaining: false });
  // The count is still the one from the earlier resume.
  expect(resetRoot).toHaveBeenCalledTimes(1);
});
