/** @with-accounts */
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press, see, seeNo, typeText } from '../harness';
import { firebase } from '../native/firebase';

// The guest starts and ends the first half without a group, which is why the management screen can
// then say that no group has been joined. The second half founds a group and renames it.
test('a push message leads to a group, which a guest joins and leaves, before founding one', async () => {
  const [joined] = backend.db.groups;
  await enterAsGuest();
  // The group's id travels as a string in the message data, and the app has to find the group from
  // it.
  firebase.tapNotification({ messageId: 'group', data: { action: 'FORUM_GROUP', groupId: String(joined!.id) } });
  await see(joined!.title);
  await press('Tham gia hội');
  await press('Tuỳ chọn hội');
  await press('Rời hội');
  await see('Rời hội thành công');

  NavigationServices.navigate('GroupManagement');
  await see('Bạn chưa tham gia hội nào');
  await press('Tạo hội');
  await press('Tải ảnh đại diện của hội');
  // The picture is added and taken away again, so the group is founded without one.
  await press('Xoá ảnh');
  await typeText('Tên hội của bạn', 'Hội đan len');
  await typeText('Mục đích lập hội', 'Đan len mỗi tối thứ sáu.');
  await press('Tạo hội');
  await press('Để sau');
  await see('Hội đan len');

  await press('Tuỳ chọn hội');
  await press('Chỉnh sửa thông tin hội');
  await see('Đan len mỗi tối thứ sáu.');
  await typeText('Tên hội của bạn', 'Hội móc len');
  await press('Chỉnh sửa');
  // The purpose field belongs to the form, so its absence shows that the form has closed and the
  // new title is read from the group's own page.
  await seeNo('Mục đích lập hội');
  await see('Hội móc len');
  await eventually(() => expect(backend.db.groups.at(-1)).toMatchObject({ title: 'Hội móc len' }));
});
