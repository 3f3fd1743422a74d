import { render } from '@testing-library/react-native';

import { press, pressBackButton, wait } from '@/testing';

import { Popup, type PopupProps } from './Popup';

const pressClose = () => press('Đóng', { waitMs: 0 });

function show(props?: PopupProps) {
  const onCancel = jest.fn();
  const { unmount } = render(<Popup typeMessenger="ERROR" title="Đã xảy ra lỗi" onCancel={onCancel} {...props} />);
  return { onCancel, unmount };
}

test.each([
  ['a press beside the card', {}, pressClose],
  ['the close button', { isButtonCancel: true }, pressClose],
  ['the back button', {}, async () => expect(await pressBackButton()).toBe(true)],
])('%s dismisses it and calls onCancel once, after the slide-out', async (_, props, dismiss) => {
  const { onCancel } = show(props);
  await dismiss();
  await wait(20);
  await wait(320);
  await dismiss();
  expect(onCancel).not.toHaveBeenCalled();

  await wait(30);
  expect(onCancel).toHaveBeenCalledTimes(1);
  await wait(1000);
  expect(onCancel).toHaveBeenCalledTimes(1);
});

test('does not call onCancel after unmount', async () => {
  const { onCancel, unmount } = show();
  await pressClose();
  unmount();
  await wait(1000);
  expect(onCancel).not.toHaveBeenCalled();
});
