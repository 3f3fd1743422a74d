import { render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';
import { startInteraction } from '@/platform/interactions/interactions';
import { wait } from '@/testing';

import { NavigationMountedView } from './NavigationMountedView';

test('renders the container immediately and the children after the transition', async () => {
  const endTransition = startInteraction(5000);
  render(
    <NavigationMountedView testID="box">
      <Text>Nội dung</Text>
    </NavigationMountedView>,
  );

  await wait(1000);
  expect(screen.getByTestId('box')).toBeEmptyElement();

  endTransition();
  await wait(250);
  expect(screen.getByText('Nội dung')).toBeOnTheScreen();
});
