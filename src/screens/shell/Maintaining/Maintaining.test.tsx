import { screen } from '@testing-library/react-native';

import { deferred, goBack, navigate, renderScreen, setAppState } from '@/testing';
import { emitter } from '@/utils/emitter';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { Maintaining } from './Maintaining';

jest.mock('@/utils/functional/versions');

const resetRoot = jest.fn();
emitter.on(NAVIGATION_ACTIONS.RESET_ROOT, resetRoot);

test('stays until a return to the app finds the maintenance over', async () => {
  const comeBack = () => setAppState('background', 'active');
  await renderScreen(<Maintaining />, { name: 'Maintaining', params: { title: '', message: 'Đến 2 giờ' } });
  expect(screen.getByText('Đến 2 giờ')).toBeOnTheScreen();

  const entry = { maintaining: true, title: '', message: '' };
  const read = jest.mocked(getFirebaseMaintaining);
  read.mockResolvedValueOnce(entry).mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('No network'));
  for (let time = 0; time < 3; time++) {
    await comeBack();
  }
  expect(read).toHaveBeenCalledTimes(3);
  expect(resetRoot).not.toHaveBeenCalled();

  read.mockResolvedValue({ ...entry, maintaining: false });
  await comeBack();
  expect(resetRoot).toHaveBeenCalledTimes(1);

  // Who has gone on by the back button isn't thrown back to the start.
  await navigate('Maintaining', { title: '', message: '' });
  const late = deferred<typeof entry>();
  read.mockReturnValue(late.promise);
  await comeBack();
  expect(read).toHaveBeenCalledTimes(5);
  await goBack();
  await late.resolve({ ...entry, maintaining: false });
  expect(resetRoot).toHaveBeenCalledTimes(1);
});
