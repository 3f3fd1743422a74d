/*
 * Checks which texts `ShowError` picks for a status, when it hides them or renders nothing, and
 * how much room it leaves for the tab bar when offline.
 */
import { screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import type { RouteName } from '@/models/routes';
import { renderScreen } from '@/testing';

import { ShowError, type ShowErrorProps } from './ShowError';

const show = (props: ShowErrorProps, name?: RouteName) => renderScreen(<ShowError {...props} />, { name });

/**
 * The button is rendered only with a handler, so the cases that look for it need this one.
 */
const retry = () => undefined;

// 404 and 1001 differ only by the exclamation mark in the title, which the exact text match tells
// apart.
test.each([
  [404, 'Xảy ra lỗi', 'Thử lại'],
  [500, 'Server xảy ra lỗi!', 'Thử lại'],
  [600, 'Mất kết nối!', 'Tải lại'],
  [601, 'Mất kết nối!', 'Tải lại'],
  [602, 'Server xảy ra lỗi!', 'Thử lại'],
  [1001, 'Xảy ra lỗi!', 'Thử lại'],
  [undefined, 'Xảy ra lỗi!', 'Thử lại'],
])('status %s shows "%s"', async (status, title, buttonText) => {
  await show({ error: { status }, onPress: retry });
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: buttonText })).toBeOnTheScreen();
});

test('renders nothing without an error or for a non-error status', async () => {
  await show({ error: undefined, onPress: retry });
  expect(screen.queryByRole('button')).toBeNull();
  // Statuses below 400 have no variant.
  await show({ error: { status: 302 }, onPress: retry });
  expect(screen.queryByRole('button')).toBeNull();
});

test('shows only the image when there is no message and no onPress', async () => {
  await show({ error: { status: 500, message: '' } });
  expect(screen.queryByText('Server xảy ra lỗi!')).toBeNull();
});

// The 74 is the 40 px kept for the tab bar plus a bottom safe area of 34 px.
test.each([
  ['InboxTab', { bottom: 74 }],
  ['ProductDetail', undefined],
] as const)('when offline, %s has this tab bar inset: %j', async (name, inset) => {
  await show({ error: { status: 601 } }, name);
  expect(screen.UNSAFE_getByType(ScrollView).props.contentInset).toEqual(inset);
});
