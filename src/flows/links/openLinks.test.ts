import { Linking } from 'react-native';

import { alert } from '@/platform/alert/alert';
import * as inAppBrowser from '@/platform/inAppBrowser/inAppBrowser';
import { resolveShortLink } from '@/platform/links/links';
import { restClient } from '@/services/restClient';

import { dynamicLinkHelper } from './dynamicLinkHelper';
import { openLinkInappBrowser, openLinkOutappBrowser } from './openLinks';

jest.mock('@/platform/inAppBrowser/inAppBrowser');
jest.mock('@/platform/alert/alert');
jest.mock('@/platform/links/links');
jest.mock('./dynamicLinkHelper');

const { isInAppBrowserAvailable, openInAppBrowser } = jest.mocked(inAppBrowser);

let request: jest.SpyInstance;
let openURL: jest.SpyInstance;
let canOpenURL: jest.SpyInstance;

beforeEach(() => {
  jest.resetAllMocks();
  request = jest.spyOn(restClient, 'request').mockResolvedValue({ data: { data: { token: 'lan-42' } } });
  openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  canOpenURL = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  isInAppBrowserAvailable.mockResolvedValue(true);
  openInAppBrowser.mockResolvedValue();
});

test.each([
  ['https://morvani.example/rules', 'https://morvani.example/rules?token=lan-42'],
  ['https://Shop.Morvani.example:443/?id=7', 'https://Shop.Morvani.example:443/?id=7&token=lan-42'],
  ['https://morvani.example/rules#a?b', 'https://morvani.example/rules?token=lan-42#a?b'],
  ['http://morvani.example/rules', 'http://morvani.example/rules'],
  ['https://morvani.example:443@elsewhere.test/', 'https://morvani.example:443@elsewhere.test/'],
  ['https://morvani.example.elsewhere.test/', 'https://morvani.example.elsewhere.test/'],
  ['https://elsewhere.test/?to=https://morvani.example', 'https://elsewhere.test/?to=https://morvani.example'],
])('%s opens as %s: only our own pages get the token', async (link, opened) => {
  await openLinkInappBrowser(link);
  await openLinkOutappBrowser(link);

  expect(openInAppBrowser).toHaveBeenCalledWith(opened);
  expect(openURL).toHaveBeenCalledWith(opened);
  expect(request).toHaveBeenCalledTimes(link === opened ? 0 : 2);
});

test.each([
  ['WWW.a.vn/Gỗ', 'http://WWW.a.vn/Gỗ'],
  ['HTTPS://a.vn/Gỗ', 'https://a.vn/Gỗ'],
])('%s is normalized to %s', async (link, opened) => {
  await openLinkInappBrowser(link);
  expect(openInAppBrowser).toHaveBeenCalledWith(opened);
});

test.each([
  '',
  'ftp://a.vn',
  'javascript:alert(1)//http://',
  'intent://a.vn#Intent;end',
  'httpx://a.vn',
  ' file:///etc',
])('"%s" shows an alert and opens nothing', async link => {
  const failed = `Có lỗi xảy ra vui lòng thử lại: ${link}`;
  await openLinkInappBrowser(link);
  await openLinkOutappBrowser(link);

  expect(jest.mocked(alert).mock.calls.map(([title]) => title)).toEqual([
    link ? 'Không đúng định dạng trang web' : failed,
    failed,
  ]);
  expect(openInAppBrowser).not.toHaveBeenCalled();
  expect(openURL).not.toHaveBeenCalled();
});

test('still opens the page without a token or an in-app browser', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  request.mockRejectedValue(new Error('Network Error'));
  isInAppBrowserAvailable.mockResolvedValue(false);

  await openLinkInappBrowser('https://morvani.example/');
  expect(openURL).toHaveBeenCalledWith('https://morvani.example/');

  canOpenURL.mockResolvedValue(false);
  await openLinkInappBrowser('https://a.vn/');
  expect(openURL).toHaveBeenCalledTimes(1);

  isInAppBrowserAvailable.mockRejectedValue(new Error('Không có trình duyệt'));
  await openLinkInappBrowser('https://a.vn/');
  expect(jest.mocked(alert).mock.lastCall![0]).toBe('Không có trình duyệt');
});

test("opens a short link's target in the app, or falls back to the browser", async () => {
  const short = 'https://link.morvani.example/x7';
  jest.mocked(resolveShortLink).mockResolvedValueOnce('https://morvani.example/product/7');
  await openLinkInappBrowser(short);
  expect(jest.mocked(dynamicLinkHelper).mock.calls).toEqual([['https://morvani.example/product/7']]);
  expect(openURL).not.toHaveBeenCalled();

  jest.mocked(resolveShortLink).mockRejectedValueOnce(new Error('Network request failed'));
  await openLinkInappBrowser(short);
  await Promise.resolve();
  expect(openURL).toHaveBeenCalledWith(short);
  expect(openInAppBrowser).not.toHaveBeenCalled();
});
