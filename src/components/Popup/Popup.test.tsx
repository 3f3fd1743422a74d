import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

import { Popup, type PopupProps } from './Popup';

let pressBack: () => boolean | null | undefined;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    pressBack = handler;
    return { remove: () => {} };
  });
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pressClose = () => fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));

function show(props?: PopupProps) {
  const onCancel = jest.fn();
  const { unmount } = render(<Popup typeMessenger="ERROR" title="Đã xảy ra lỗi" onCancel={onCancel} {...props} />);
  return { onCancel, unmount };
}

test.each([
  ['a press beside the card', {}, pressClose],
  ['the close button', { isButtonCancel: true }, pressClose],
  ['the back button', {}, () => act(() => void expect(pressBack()).toBe(true))],
])('%s dismisses it, and its owner hears so once, when the card has gone', (_, props, dismiss) => {
  const { onCancel } = show(props);
  dismiss();
  pass(20);
  pass(320);
  dismiss();
  expect(onCancel).not.toHaveBeenCalled();

  pass(30);
  expect(onCancel).toHaveBeenCalledTimes(1);
  pass(1000);
  expect(onCancel).toHaveBeenCalledTimes(1);
});

test('an owner that has removed it hears nothing more', () => {
  const { onCancel, unmount } = show();
  pressClose();
  unmount();
  pass(1000);
  expect(onCancel).not.toHaveBeenCalled();
});
