/*
 * Presses the parts of a rendered ParsedContentText and checks the navigation, browser calls,
 * toasts and clipboard that follow. The clipboard and the in-app browser are mocked, and
 * Linking.openURL is replaced before each test, so no real browser or dialler is involved.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as Clipboard from 'expo-clipboard';
import { Linking } from 'react-native';

import { openInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { getTokenOutAppApi } from '@/services/profile/profileApis';
import { backend, goBack, openedScreens, press, renderScreen, toasts, wait } from '@/testing';
import * as toast from '@/utils/showToastEx';

import { ParsedContentText } from './ParsedContentText';

jest.mock('expo-clipboard');
// The browser reports itself as available, so addresses take the in-app path, and the mock records
// which address was opened.
jest.mock('@/platform/inAppBrowser/inAppBrowser', () => ({
  isInAppBrowserAvailable: async () => true,
  openInAppBrowser: jest.fn(async () => undefined),
}));

let openURL: jest.SpyInstance;

beforeEach(() => {
  openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
});

// The third mention has an empty id, which converts to 0 and gets no press handler. That is why
// two links are expected, not three.
test('adjacent mentions each open their own profile, once per double tap', async () => {
  const content = 'Chào @[Nguyễn Ngọc Ẩn](42),@[Trần Minh](7). Còn @[Ai đó]() nữa';
  await renderScreen(<ParsedContentText content={content} />);
  expect(screen.getByText('Chào Nguyễn Ngọc Ẩn,Trần Minh. Còn Ai đó nữa')).toBeTruthy();
  expect(screen.getAllByRole('link')).toHaveLength(2);

  await press('Trần Minh', { waitMs: 0 });
  await goBack();
  // The changed numberOfLines gets past memo and forces a render between the two taps. The second
  // tap must still be dropped, so the link's time of last press has to survive the render. The
  // other mention keeps its own time and opens normally.
  screen.rerender(<ParsedContentText content={content} numberOfLines={2} />);
  await press('Trần Minh', { waitMs: 0 });
  await press('Nguyễn Ngọc Ẩn');
  expect(openedScreens()).toEqual([
    ['PublicProfile', { userId: 7 }],
    ['PublicProfile', { userId: 42 }],
  ]);
});

// The hashtag handler receives the tag with its "#", and the mention handler the whole markup, not
// the name or id. The empty screen list shows that the override replaces the default navigation.
test('a screen can override hashtag and mention presses', async () => {
  const onHashtagPress = jest.fn();
  const onClickMention = jest.fn();
  await renderScreen(
    <ParsedContentText
      content="#gỗ_sồi của @[Lan](42)"
      onHashtagPress={onHashtagPress}
      onClickMention={onClickMention}
    />,
  );

  await press('#gỗ_sồi');
  await press('Lan');
  expect(onHashtagPress).toHaveBeenCalledWith('#gỗ_sồi');
  expect(onClickMention).toHaveBeenCalledWith('@[Lan](42)');
  expect(openedScreens()).toEqual([]);
});

test('a URL opens in the in-app browser, or in the system browser when openInapp is false', async () => {
  await renderScreen(<ParsedContentText content="Xem www.a.vn, https://b.vn" />);
  await press('www.a.vn');
  expect(openInAppBrowser).toHaveBeenCalledWith('http://www.a.vn');
  expect(openURL).not.toHaveBeenCalled();

  screen.rerender(<ParsedContentText content="Xem www.a.vn, https://b.vn" openInapp={false} />);
  await press('https://b.vn');
  expect(openURL).toHaveBeenCalledWith('https://b.vn');
});

test('a page that needs a moment says so and opens once', async () => {
  const address = 'https://morvani.example/rules';
  // Without this, the call recorded by the previous test could appear in the exact list compared
  // below.
  jest.mocked(openInAppBrowser).mockClear();
  await renderScreen(<ParsedContentText content={`Xem ${address}`} />);
  await press(address);
  await press(address);
  expect(toasts()).toEqual(['Đang mở trang...']);

  // The page opens only once the token request is answered, with the token added to the query. The
  // single entry shows that the second press opened nothing more.
  await backend.lastCall(getTokenOutAppApi).reply({ data: { token: 'lan' } });
  expect(jest.mocked(openInAppBrowser).mock.calls).toEqual([[`${address}?token=lan`]]);
});

test('a phone number is dialled, or a toast says that the device cannot dial it', async () => {
  const canOpenURL = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  await renderScreen(<ParsedContentText content="0912 345 678 hoặc 0987.654.321" />);

  await press('0912 345 678');
  expect(openURL).toHaveBeenCalledWith('tel:0912345678');
  expect(toasts()).toEqual([]);

  // The count stays at 1 from the first number, so the refused number never reached openURL.
  canOpenURL.mockResolvedValue(false);
  await press('0987.654.321');
  expect(toasts()).toEqual(['Morvani không hỗ trợ số điện thoại này.']);
  expect(openURL).toHaveBeenCalledTimes(1);
});

test('a long press anywhere copies the raw text', async () => {
  jest.mocked(Clipboard.setStringAsync).mockResolvedValue(true);
  const showToast = jest.spyOn(toast, 'showToastEx');
  const content = 'Chào @[Lan](42)';
  await renderScreen(<ParsedContentText content={content} numberOfLines={1} />);

  // The first query finds the outer text and the second the nested mention. Both must copy the raw
  // markup with "@[Lan](42)", not the name on screen.
  fireEvent(screen.getByText('Chào Lan'), 'longPress');
  fireEvent(screen.getByText('Lan'), 'longPress');
  await wait();
  expect(showToast).toHaveBeenCalledTimes(2);
  expect(showToast).toHaveBeenCalledWith('Đã sao chép nội dung!', { duration: 'long' });
  expect(jest.mocked(Clipboard.setStringAsync).mock.calls).toEqual([[content], [content]]);
});
