import { act, render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';
import { startInteraction } from '@/platform/interactions/interactions';

import { NavigationMountedView } from './NavigationMountedView';

test('the box is there at once, its content after the transition', () => {
  jest.useFakeTimers();
  const endTransition = startInteraction(5000);
  render(
    <NavigationMountedView testID="box">
      <Text>Nội dung</Text>
    </NavigationMountedView>,
  );

  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByTestId('box')).toBeEmptyElement();

  endTransition();
  act(() => jest.advanceTimersByTime(250));
  expect(screen.getByText('Nội dung')).toBeOnTheScreen();
  jest.useRealTimers();
});
