import { renderHook } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { alerts, perform, pressAlertButton, wait } from '@/testing';

import { useLinkFilter } from './useLinkFilter';

test('a page opens another app only after the user has agreed, and asks one question at a time', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(async url => !url.startsWith('unknown:'));
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { result } = renderHook(useLinkFilter);
  const follow = (url: string) => perform(() => expect(result.current({ url })).toBe(/^(https|about):/.test(url)));

  for (const url of ['https://a.vn', 'about:srcdoc', 'unknown:a', 'tel:1900', 'tel:1901']) {
    await follow(url);
  }
  await pressAlertButton('Không');
  await follow('tel:1902');
  expect(alerts()).toEqual([['Mở liên kết?', 'Trang web này muốn mở tel:1900']]);
  expect(open).not.toHaveBeenCalled();

  await wait(2000);
  await follow('morvani://app/gotoScreen?id=Help');
  await pressAlertButton('Mở');
  expect(open.mock.calls).toEqual([['morvani://app/gotoScreen?id=Help']]);
});
