import { act, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Linking } from 'react-native';

import type { WebPageProps } from '@/platform/webPage/types';
import { alerts, perform, press, pressAlertButton, renderScreen, wait } from '@/testing';

import { Terms } from './Terms';

const mockShow = jest.fn<ReactNode, [WebPageProps]>(() => null);
jest.mock('@/platform/webPage/WebPage', () => ({ WebPage: (props: WebPageProps) => mockShow(props) }));

test('shows a spinner until the page has loaded, and the back arrow closes the screen', async () => {
  await renderScreen(<Terms />);
  const { address, onLoadEnd } = mockShow.mock.calls[0]![0];
  expect(address).toBe('http://backend.test/pages/terms');
  expect(screen.getByLabelText('Đang tải')).toBeOnTheScreen();

  act(onLoadEnd);
  expect(screen.queryByLabelText('Đang tải')).toBeNull();

  await press('Quay lại', { waitMs: 1000 });
  expect(screen.queryByText('Điều khoản và điều kiện')).toBeNull();
});

test('a page that failed can be loaded again', async () => {
  const reload = jest.fn();
  mockShow.mockImplementation(({ renderError }) => renderError?.(reload));
  await renderScreen(<Terms />);
  expect(screen.getByText('Mất kết nối!')).toBeOnTheScreen();
  await press('Tải lại');
  expect(reload).toHaveBeenCalledTimes(1);
});

test('a page opens another app only after the user has agreed, and asks one question at a time', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(async url => !url.startsWith('about:'));
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await renderScreen(<Terms />);
  const follow = (url: string) => perform(() => mockShow.mock.lastCall![0].onOtherLink(url));

  await follow('about:srcdoc');
  await follow('tel:1900');
  await follow('tel:1901');
  await pressAlertButton('Không');
  await follow('tel:1902');
  expect(alerts()).toEqual([['Mở liên kết?', 'Trang web này muốn mở tel:1900']]);
  expect(open).not.toHaveBeenCalled();

  await wait(2000);
  await follow('morvani://app/gotoScreen?id=Help');
  await pressAlertButton('Mở');
  expect(open.mock.calls).toEqual([['morvani://app/gotoScreen?id=Help']]);
});
