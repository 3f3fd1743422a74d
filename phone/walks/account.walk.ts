/*
 * Follows one signed-in user from a guest session through edits of the avatar, phone number and
 * birth date to the deletion of the account. The person is one object in the backend's data, held
 * for the whole walk, so the checks after each edit read the same record that the app's requests
 * change. The last checks turn from the backend to the phone: after the deletion no notification,
 * badge, cached picture or stored full name may be left.
 */
import { Platform } from 'react-native';

import { backend, enterAsGuest, eventually, openSignIn, press, see, signIn, typeText } from '../harness';
import { notificationCentre } from '../native/notifications';
import { cachedPictures } from '../native/photos';
import { disk, keychain } from '../native/storage';
import { system } from '../native/system';

const NUMBER = '0909 111 222';

test('a user changes their avatar, number and details, then deletes the account', async () => {
  const [person] = backend.db.people;
  // Read before any edit: the old avatar is compared with the new one, and the name is searched
  // for in storage at the end.
  const { avatar, fullname } = person!;
  await enterAsGuest();
  await openSignIn();
  await signIn();

  await press('Đổi ảnh đại diện');
  await press('Chụp ảnh');
  await press('Chọn');
  await eventually(() => expect(person!.avatar).not.toBe(avatar));
  expect(cachedPictures()).not.toEqual([]);

  await press('Cập nhật số điện thoại');
  if (Platform.OS === 'ios') {
    await eventually(() => system.answerDialog('Cập nhật', NUMBER));
  } else {
    await typeText('Nhập số điện thoại của bạn', NUMBER);
    await press('Xong');
  }
  await see(NUMBER);

  await press('Cài đặt tài khoản');
  await press('Thông tin cá nhân');
  await typeText('Ngày sinh', '05091995');
  await press('Xong');
  await see('Cập nhật thông tin thành công.');
  // The digits 05091995 are read as day, month and year, and are stored as 1995-09-05.
  expect(person).toMatchObject({ dob: '1995-09-05', phoneNumber: NUMBER });
  await press('Quay lại');
  await press('Quay lại');

  // Starts both counts at 2, as the check for zeros after the deletion would otherwise prove
  // nothing.
  Object.assign(notificationCentre, { notifications: 2, badge: 2 });
  await press('Trợ giúp');
  await press('Xóa tài khoản của tôi');
  await typeText('Góp ý của bạn', 'Ít dùng');
  await press('Tiếp Tục');
  await typeText('Mật khẩu của bạn', 'morvani123');
  await press('Đồng ý xóa');
  await see('Bắt đầu sử dụng');
  await eventually(() => expect(notificationCentre).toEqual({ notifications: 0, badge: 0 }));
  await eventually(() => expect(cachedPictures()).toEqual([]));
  // Joins the values under all keys of both stores into one string, so a name left inside any of
  // them is found.
  await eventually(() => expect([...disk.values(), ...keychain.values()].join()).not.toContain(fullname));
});
