import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as Clipboard from 'expo-clipboard';
import { Linking } from 'react-native';

import { openInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { ParsedContentText } from './ParsedContentText';

jest.mock('expo-clipboard');
jest.mock('@/utils/showToastEx');
jest.mock('@/platform/inAppBrowser/inAppBrowser', () => ({
  isInAppBrowserAvailable: async () => true,
  openInAppBrowser: jest.fn(async () => undefined),
}));

const press = (name: string) => fireEvent.press(screen.getByRole('link', { name }));

let navigate: jest.SpyInstance;
let openURL: jest.SpyInstance;

beforeEach(() => {
  jest.clearAllMocks();
  navigate = jest.spyOn(NavigationServices, 'navigate').mockReturnValue(undefined);
  openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
});

test('two people side by side each open their own profile, once for a double tap', () => {
  const content = 'Chào @[Nguyễn Ngọc Ẩn](42),@[Trần Minh](7). Còn @[Ai đó]() nữa';
  const { rerender } = render(<ParsedContentText content={content} />);
  expect(screen.getByText('Chào Nguyễn Ngọc Ẩn,Trần Minh. Còn Ai đó nữa')).toBeTruthy();
  expect(screen.getAllByRole('link')).toHaveLength(2);

  press('Trần Minh');
  rerender(<ParsedContentText content={content} numberOfLines={2} />);
  press('Trần Minh');
  press('Nguyễn Ngọc Ẩn');
  expect(navigate.mock.calls).toEqual([
    ['PublicProfile', { userId: 7 }],
    ['PublicProfile', { userId: 42 }],
  ]);
});

test('a screen can take presses on hashtags and people itself', () => {
  const onHashtagPress = jest.fn();
  const onClickMention = jest.fn();
  render(
    <ParsedContentText
      content="#gỗ_sồi của @[Lan](42)"
      onHashtagPress={onHashtagPress}
      onClickMention={onClickMention}
    />,
  );

  press('#gỗ_sồi');
  press('Lan');
  expect(onHashtagPress).toHaveBeenCalledWith('#gỗ_sồi');
  expect(onClickMention).toHaveBeenCalledWith('@[Lan](42)');
  expect(navigate).not.toHaveBeenCalled();
});

test('an address opens within the app, or in the browser where the screen asks for it', async () => {
  const { rerender } = render(<ParsedContentText content="Xem www.a.vn, https://b.vn" />);
  press('www.a.vn');
  await waitFor(() => expect(openInAppBrowser).toHaveBeenCalledWith('http://www.a.vn'));
  expect(openURL).not.toHaveBeenCalled();

  rerender(<ParsedContentText content="Xem www.a.vn, https://b.vn" openInapp={false} />);
  press('https://b.vn');
  expect(openURL).toHaveBeenCalledWith('https://b.vn');
});

test('a phone number is dialled, or the user learns that this phone cannot', async () => {
  const canOpenURL = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  render(<ParsedContentText content="0912 345 678 hoặc 0987.654.321" />);

  press('0912 345 678');
  await waitFor(() => expect(openURL).toHaveBeenCalledWith('tel:0912345678'));
  expect(showToastEx).not.toHaveBeenCalled();

  canOpenURL.mockResolvedValue(false);
  press('0987.654.321');
  await waitFor(() => expect(showToastEx).toHaveBeenCalledWith('Morvani không hỗ trợ số điện thoại này.'));
  expect(openURL).toHaveBeenCalledTimes(1);
});

test('a long press anywhere copies the text as it was written', async () => {
  jest.mocked(Clipboard.setStringAsync).mockResolvedValue(true);
  const content = 'Chào @[Lan](42)';
  render(<ParsedContentText content={content} numberOfLines={1} />);

  fireEvent(screen.getByText('Chào Lan'), 'longPress');
  fireEvent(screen.getByText('Lan'), 'longPress');
  await waitFor(() => expect(showToastEx).toHaveBeenCalledTimes(2));
  expect(showToastEx).toHaveBeenCalledWith('Đã sao chép nội dung!', { duration: 'long' });
  expect(jest.mocked(Clipboard.setStringAsync).mock.calls).toEqual([[content], [content]]);
});
