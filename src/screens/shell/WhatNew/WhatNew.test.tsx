/*
 * Opens the release notes above an empty chat screen and presses both of their exits in quick
 * succession.
 */
import { screen } from '@testing-library/react-native';

import { setReadyShowWhatNew } from '@/flows/whatNew/whatNew';
import { currentRoute, perform, press, renderScreen } from '@/testing';

import { WhatNew } from './WhatNew';

test('shows the release notes, and two quick presses go back only one screen', async () => {
  await renderScreen(<></>, { name: 'Chat', screens: { WhatNew: <WhatNew /> } });
  // Fills the store that the screen reads its notes from.
  await perform(setReadyShowWhatNew);
  expect(screen.getByText('Cập nhật tính năng cộng đồng')).toBeOnTheScreen();

  // Both buttons lead back, but only the first press may count.
  await press(['Đóng', 'Tiếp tục sử dụng'], { waitMs: 1000 });
  expect(currentRoute()).toHaveProperty('name', 'Chat');
});
