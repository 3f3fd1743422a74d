import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { emitter } from '@/utils/emitter';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { Maintaining } from './Maintaining';

jest.mock('@/utils/functional/versions');

const Stack = createNativeStackNavigator();
const resetRoot = jest.fn();
emitter.on(NAVIGATION_ACTIONS.RESET_ROOT, resetRoot);

test('stays until a return to the app finds the maintenance over', async () => {
  let change!: (state: AppStateStatus) => void;
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove: jest.fn() } as never;
  });
  const comeBack = () =>
    act(async () => {
      change('background');
      change('active');
    });
  const { unmount } = render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Maintaining" component={Maintaining} initialParams={{ title: '', message: 'Đến 2 giờ' }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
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
  let answer!: (entry: Awaited<ReturnType<typeof getFirebaseMaintaining>>) => void;
  read.mockReturnValue(new Promise(resolve => (answer = resolve)));
  await comeBack();
  unmount();
  await act(async () => answer({ ...entry, maintaining: false }));
  expect(resetRoot).toHaveBeenCalledTimes(1);
});
