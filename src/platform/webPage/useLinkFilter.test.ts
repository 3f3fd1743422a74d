/*
 * Runs the link filter with `Linking.openURL` mocked, and checks its verdict, the questions shown
 * and the address that is finally opened. `openPage` sets up both, and its `follow` passes one
 * link through and checks the verdict on the way. The tests then answer the alerts, whose buttons
 * decide when the next question may come.
 */
import { renderHook } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { alerts, perform, pressAlertButton, wait } from '@/testing';

import { useLinkFilter } from './useLinkFilter';

function openPage() {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const { result } = renderHook(useLinkFilter);
  const follow = (url: string) => perform(() => expect(result.current({ url })).toBe(/^(https|about):/.test(url)));
  return { open, follow };
}

test('a page opens another app only after the user has agreed, and asks one question at a time', async () => {
  const { open, follow } = openPage();
  for (const url of ['https://a.vn', 'about:srcdoc', 'tel:1900', 'tel:1901']) {
    await follow(url);
  }
  // This refusal starts the pause of 2000 ms. `tel:1901` was dropped because a question was open,
  // and `tel:1902` is dropped because of the pause.
  await pressAlertButton('Không');
  await follow('tel:1902');
  expect(alerts()).toEqual([['Mở liên kết?', 'Trang web này muốn mở tel:1900']]);
  expect(open).not.toHaveBeenCalled();

  await wait(2000);
  await follow('morvani://app/gotoScreen?id=Help');
  await pressAlertButton('Mở');
  expect(open.mock.calls).toEqual([['morvani://app/gotoScreen?id=Help']]);
});

test.each([
  ['bank://pay?id=1', 'bank://pay?id=1'],
  [
    'intent://pay?id=1#a#Intent;package=vn.bank;scheme=bank;S.browser_fallback_url=https%3A%2F%2Fa.vn;end',
    'bank://pay?id=1#a',
  ],
  ['intent:#Intent;package=vn.bank;end', 'intent:#Intent;package=vn.bank;end'],
  ['intent:alert(1)#Intent;scheme=javascript;end', undefined],
  ['intent:///data/a#Intent;scheme=file;end', undefined],
  ['file:///data/a', undefined],
  ['content://com.morvani.app/a', undefined],
  ['data:text/html,a', undefined],
])('%s opens %s', async (url, opened) => {
  const { open, follow } = openPage();
  await follow(url);
  await (opened && pressAlertButton('Mở'));
  expect(alerts()).toHaveLength(opened ? 1 : 0);
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
});

test('a link that no app opens says so', async () => {
  const { open, follow } = openPage();
  open.mockRejectedValue(new Error('Unable to open URL'));
  await follow('bank://pay');
  await pressAlertButton('Mở');
  // The failure alert is still open, so the next question's time is still `Infinity` and this link
  // adds no alert.
  await follow('bank://pay');
  expect(alerts().map(([title]) => title)).toEqual(['Mở liên kết?', 'Không mở được liên kết']);
});
