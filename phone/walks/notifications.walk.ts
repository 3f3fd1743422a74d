/** @with-accounts */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationServices } from '@/utils/NavigationServices';

import { callBackend } from '../../backend/core/callBackend';
import { backend, enterAsGuest, eventually, openSignIn, press, see, signIn } from '../harness';
import { permissions } from '../native/permissions';

/**
 * Retries until a switch with this label is on screen, as the settings may still be loading.
 */
const switchTo = (name: string, isOn: boolean) =>
  eventually(() => fireEvent(screen.getByLabelText(name), 'valueChange', isOn));

test('a new follower is listed and followed back, and notifications that are off are switched on', async () => {
  const { db } = backend;
  // Takes the first and the eighth person of the sample data.
  const [person, , , , , , , other] = db.people;
  db.follows = [];
  // Old follower notifications are removed, so the one seen later can only come from the follow
  // made in this walk.
  db.notifications = db.notifications.filter(({ typeName }) => typeName !== 'NEW_FOLLOWER');
  await enterAsGuest();
  await openSignIn();
  await signIn(person!.phoneNumber);

  await press('Cài đặt tài khoản');
  await press('Cài đặt thông báo');
  await switchTo('Người quan tâm', false);
  // Waits for the backend to store this setting, because the end of the walk expects the same
  // setting to be turned back on.
  await eventually(() => expect(person!.notificationSettings?.settingFollowNotification).toBe(false));
  await switchTo('Tin nhắn', false);
  await see('Chức năng thông báo đã tắt');
  await press('Quay lại');
  await press('Quay lại');

  const token = backend.signIn(other!);
  // The follow is made with the other person's own token, straight on the backend, while the app
  // stays signed in as the first person.
  await callBackend(backend, 'POST /private/follow', { token, body: { followUserId: person!.id } });
  act(() => NavigationServices.navigate('HomeTab'));
  await press(/^Thông báo, \d+$/);
  await see(/vừa quan tâm bạn/);
  await press('Quan tâm');
  await eventually(() => expect(db.follows).toContainEqual({ followerId: person!.id, followedId: other!.id }));

  // Denied before the press, so that both effects show: the setting is stored as on again, and the
  // app still has to ask for the phone's permission.
  permissions.given.notifications = 'denied';
  await press('Mở thông báo');
  await eventually(() => expect(person!.notificationSettings?.settingFollowNotification).toBe(true));
  await see('Mở quyền truy cập thông báo của bạn.');
  await press('Đóng');

  await press(/Trả giá cho/);
  await see('Đã bán');
  // Opening the notification about the offer also marks it as clicked on the backend, which may
  // happen after the screen has changed.
  await eventually(() =>
    expect(db.notifications.find(({ typeName }) => typeName === 'RECEIVE_NEW_OFFER')?.clickedAt).toBeDefined(),
  );
});
