/*
 * Covers both ends of an invitation: fetching and sharing one's own code, and entering a friend's.
 * The fake backend answers request by request, and the recorded toasts, alerts and calls are
 * compared at the end of a flow.
 */
import { screen } from '@testing-library/react-native';
import { Share } from 'react-native';

import { ApiError } from '@/models/ApiError';
import { addFriendApi, getInviteCodeInfoApi } from '@/services/profile/profileApis';
import { alerts, backend, press, renderScreen, routeNames, toasts, typeText } from '@/testing';

import { EnterFriendCode } from '../EnterFriendCode/EnterFriendCode';

import { ShareYourCode } from './ShareYourCode';

test('a code that fails to load can be fetched again, and is then shared', async () => {
  // Sharing is made to fail, so that the failure toast can be checked along with the shared text.
  const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('no app'));
  await renderScreen(<ShareYourCode />);
  expect(screen.getByRole('button', { name: 'Mời bạn bè' })).toBeDisabled();
  await backend.lastCall(getInviteCodeInfoApi).reply({ responseCode: 500, responseText: 'Máy chủ bận' });
  // There is no code to copy yet, and the list of toasts below has no entry for this press.
  await press('Sao chép mã');
  await press('Lấy lại mã');
  await backend.lastCall(getInviteCodeInfoApi).reply({ data: { code: 'MV1', shareContent: 'Mời bạn' } });
  expect(screen.getByText('MV1')).toBeOnTheScreen();
  await press('Mời bạn bè');
  expect(share.mock.lastCall![0]).toMatchObject({ message: 'Mời bạn' });
  // The two undefined entries come from the error effect: one on mount, one when the retry clears
  // the error.
  expect(toasts()).toEqual([undefined, 'Máy chủ bận', undefined, 'Chia sẻ qua thất bại, vui lòng thử lại.']);
});

test("a friend's code is sent as typed, until it is accepted", async () => {
  await renderScreen(<EnterFriendCode />, { name: 'EnterFriendCode' });
  // The field is empty, so this press brings a toast and no call.
  await press('Xác nhận');
  typeText('Vui lòng nhập mã mời bạn', ' mv1');
  // Three failures and then a success, each sent from the same open form. The first gets a text of
  // its own, the second shows the server's, and the third, which has no message, gets the general
  // one.
  for (const reply of [
    new ApiError(404, 'Không có', 405),
    { responseCode: 400, responseText: 'Mã của chính bạn' },
    new ApiError(1000),
    { responseText: 'Xong' },
  ]) {
    await press('Xác nhận');
    await backend.lastCall(addFriendApi).reply(reply);
  }
  expect(backend.calls(addFriendApi)[0]!.body).toEqual({ code: ' mv1' });
  expect(alerts()).toEqual([
    ['Lỗi', 'Tài khoản không tồn tại'],
    ['Lỗi', 'Mã của chính bạn'],
    ['Lỗi', 'Xảy ra lỗi. Vui lòng thử lại'],
  ]);
  expect(toasts()).toEqual(['Vui lòng nhập mã mời bạn', 'Xong']);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('the code of an invitation link is sent only by a press', async () => {
  await renderScreen(<EnterFriendCode />, { name: 'EnterFriendCode', params: { code: 'LAN42' } });
  expect(screen.getByDisplayValue('LAN42')).toBeOnTheScreen();
  // Opening the link fills in the field and nothing more.
  expect(backend.calls(addFriendApi)).toEqual([]);
  await press('Xác nhận');
  expect(backend.calls(addFriendApi)[0]!.body).toEqual({ code: 'LAN42' });
});
