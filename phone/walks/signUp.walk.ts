/*
 * Walks a guest through signing up by e-mail and signing out again. The address is confirmed by a
 * code before a name and password can be chosen, and the new account is then the last person in
 * the backend's data. Signing out asks for confirmation and leads back to the start screen.
 */
import { backend, confirmCode, enterAsGuest, eventually, openSignIn, press, see, typeText } from '../harness';
import { system } from '../native/system';

test('a guest signs up with an e-mail address, and signs out', async () => {
  await enterAsGuest();
  await openSignIn();
  await typeText('Email', 'lan@morvani.test');
  await press('Tiếp tục');
  await confirmCode();
  await typeText('Tên đăng ký', 'lan.binhthanh');
  await typeText('Mật khẩu', 'batmi123');
  await press('Hoàn tất');
  await see('lan.binhthanh');
  expect(backend.db.people.at(-1)).toMatchObject({ accountType: 'EMAIL', email: 'lan@morvani.test' });

  await press('Cài đặt tài khoản');
  await press('Đăng xuất');
  // The dialog may not be there at once, so answering it is retried.
  await eventually(() => system.answerDialog('Có'));
  await see('Bắt đầu sử dụng');
});
