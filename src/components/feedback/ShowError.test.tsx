import { render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { NavigationServices } from '@/utils/NavigationServices';

import { ShowError, type ShowErrorProps } from './ShowError';

const metrics = {
  frame: { x: 0, y: 0, width: 414, height: 736 },
  insets: { top: 0, right: 0, bottom: 34, left: 0 },
};

const show = (props: ShowErrorProps) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ShowError {...props} />
    </SafeAreaProvider>,
  );

const retry = () => undefined;

test.each([
  [404, 'Xảy ra lỗi', 'Thử lại'],
  [500, 'Server xảy ra lỗi!', 'Thử lại'],
  [600, 'Mất kết nối!', 'Tải lại'],
  [601, 'Mất kết nối!', 'Tải lại'],
  [602, 'Server xảy ra lỗi!', 'Thử lại'],
  [1001, 'Xảy ra lỗi!', 'Thử lại'],
  [undefined, 'Xảy ra lỗi!', 'Thử lại'],
])('status %s shows "%s"', (status, title, buttonText) => {
  show({ error: { status }, onPress: retry });
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: buttonText })).toBeOnTheScreen();
});

test('nothing is shown without an error or for an answer that is none', () => {
  show({ error: undefined, onPress: retry });
  expect(screen.queryByRole('button')).toBeNull();
  show({ error: { status: 302 }, onPress: retry });
  expect(screen.queryByRole('button')).toBeNull();
});

test('an error that says nothing and offers nothing is a picture alone', () => {
  show({ error: { status: 500, message: '' } });
  expect(screen.queryByText('Server xảy ra lỗi!')).toBeNull();
});

test.each([
  ['InboxTab', { bottom: 74 }],
  ['ProductDetail', undefined],
])('without a connection, %s leaves this room for the tab bar: %j', (name, room) => {
  NavigationServices.setContainer({ getCurrentRoute: () => ({ name }), getRootState: () => undefined });
  show({ error: { status: 601 } });
  expect(screen.UNSAFE_getByType(ScrollView).props.contentInset).toEqual(room);
});
