/*
 * Signs in to an account of a legacy social type, which is stopped until it has a phone number and
 * a password, and converts it. A denied photo permission on the way must not block the form.
 */
import { backend, confirmCode, enterAsGuest, openSignIn, press, see, seeFeed, typeText } from '../harness';
import { permissions } from '../native/permissions';

test('a legacy social account gets a phone number and a password', async () => {
  await enterAsGuest();
  await openSignIn();
  // Only a consent page signs in to a legacy social account, so a sample account is made one.
  const person = Object.assign(backend.db.people[0]!, { accountType: 'ZALO' });
  await typeText('Email', '0900000001');
  await press('Tiếp tục');
  await typeText('Mật khẩu', 'morvani123');
  await press('Tiếp tục');

  await see('Bạn cần chuyển đổi tài khoản để sử dụng.');
  await press('Chuyển đổi tài khoản');
  await typeText('Số điện thoại của bạn', '0912345678');
  await press('Cập nhật');
  await confirmCode();
  // Denied just before the avatar is pressed, so the app explains the missing access and the walk
  // goes on without a picture.
  permissions.given.photos = 'denied';
  await press('Chọn ảnh đại diện');
  await see('Mở quyền truy cập thư viện ảnh của bạn.');
  await press('Đóng');
  await typeText('Tên đăng ký', 'bao.hoang');
  await typeText('Mật khẩu', 'batmi123');
  await press('Hoàn tất');
  await seeFeed();
  // The leading 0 gives way to the country code: 0912345678 is stored as +84912345678.
  expect(person).toMatchObject({ accountType: 'PHONE_DUSKLEAF', phoneNumber: '+84912345678' });
});
