/** @with-accounts */
import { Platform } from 'react-native';

import { backend, eventually, passOnboarding, press, see, seeNo, skipTour, tap, typeText } from '../harness';
import { maps } from '../native/map';
import { permissions, position } from '../native/permissions';
import { system } from '../native/system';

test('a user who denies every permission picks a district on the map, and verifies it later', async () => {
  // Each permission request is now refused, so the district has to be found by typing.
  permissions.answer = 'denied';
  await passOnboarding();
  // Typed without accents and cut short, "binh th" must still find Bình Thạnh.
  await typeText('Hãy chọn quận/huyện bạn ở?', 'binh th');
  await press('Bình Thạnh');
  await see('Vị trí mặc định của Bình Thạnh');
  await eventually(() => expect(maps.isCalloutOpen).toBe(true));
  await press('Tiếp tục');
  await skipTour();
  const guest = backend.db.people.find(({ accountType }) => accountType === 'GUEST')!;
  expect(guest.districts).toMatchObject([{ aliasName: 'Bình Thạnh', isVerified: false }]);

  await press('Khu vực: Bình Thạnh');
  await see('Áp dụng');
  // Android closes the screen with the system's back button, iOS with the one on the screen.
  if (Platform.OS === 'android') {
    system.pressBack();
  } else {
    await press('Quay lại');
  }
  await seeNo('Áp dụng');

  system.setAppState('background');
  // The permission and the position change while the app is in the background, as when a user
  // visits the settings. Both are set before the app becomes active, so that it finds them on its
  // return.
  permissions.given.location = 'granted';
  Object.assign(position, { latitude: 10.8106, longitude: 106.7091 });
  system.setAppState('active');
  await press('Đăng bán');
  await tap('Đăng bán không cần tài khoản');
  await eventually(() => system.answerDialog('Đã biết'));
  await press('Xác thực ngay');
  await eventually(() => expect(guest.districts).toMatchObject([{ isVerified: true }]));
});
