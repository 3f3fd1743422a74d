import { screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';
import { coverScreen, goBack, renderScreen, wait } from '@/testing';

import { ScreenModal } from './ScreenModal';

test('a modal hides under another screen, and iOS shows it again once that has closed', async () => {
  await renderScreen(
    <ScreenModal visible>
      <Text>Hướng dẫn</Text>
    </ScreenModal>,
  );
  const isShown = () => !!screen.queryByText('Hướng dẫn');
  expect(isShown()).toBe(true);
  await coverScreen();
  expect(isShown()).toBe(false);
  await goBack();
  expect(isShown()).toBe(false);
  await wait(500);
  expect(isShown()).toBe(true);
});
