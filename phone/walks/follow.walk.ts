/*
 * Walks a signed-in user through following, blocking, inviting and feedback, checking the screen
 * and the backend's data in turn. The data is arranged before the app is entered, with one
 * follower and one blocked person, and later steps build on earlier ones: the person who is
 * unblocked is the one whose invite code is entered afterwards. The feedback is answered by a
 * direct call to the backend, after which the app has to show that answer.
 */
import { screen } from '@testing-library/react-native';

import { callBackend } from '../../backend/core/callBackend';
import { follow, isFollowing } from '../../backend/features/follow/follows';
import { inviteCodeOf } from '../../backend/features/invitations/routes';
import { backend, enterAsGuest, eventually, openSignIn, press, see, signIn, typeText } from '../harness';
import { system } from '../native/system';

test('someone follows back, unblocks, invites, and reads the answer to their feedback', async () => {
  const { db } = backend;
  const [me, friend, blocked] = db.people;
  // Clears the sample follows so that the counts are exact: only the friend follows me at first,
  // following back makes my own count 1, and removing the friend brings my followers to 0.
  db.follows = [];
  follow(db, friend!.id, me!.id);
  db.blocks.push({ blockerId: me!.id, blockedId: blocked!.id });
  await enterAsGuest();
  await openSignIn();
  await signIn();

  await press(/Quan tâm/);
  await press(`Quan tâm ${friend!.fullname}`);
  await see('Bạn quan tâm (1)');
  await press(`Hành động với ${friend!.fullname}`);
  await press('Xóa người theo dõi');
  await press('Đồng ý');
  await see('Quan tâm bạn (0)');
  // Removing a follower deletes only the friend's follow of me. My follow of the friend has to
  // survive.
  await eventually(() => expect(db.follows).toEqual([{ followerId: me!.id, followedId: friend!.id }]));
  await press('Quay lại');

  await press('Cài đặt tài khoản');
  await press('Người dùng đã chặn');
  await press(`Bỏ chặn ${blocked!.fullname}`);
  await see('DANH SÁCH TRỐNG');
  await press('Quay lại');
  await press('Quay lại');

  await press('Mời bạn bè');
  await see(inviteCodeOf(me!));
  await press('Mời bạn bè');
  await eventually(() => expect(system.opened.at(-1)).toContain(inviteCodeOf(me!)));
  await press('Quay lại');
  await press('Nhập mã mời bạn');
  await typeText('Vui lòng nhập mã mời bạn', inviteCodeOf(blocked!));
  await press('Xác nhận');
  // Entering someone's invite code makes the user follow them. The block on this person was lifted
  // above.
  await eventually(() => expect(isFollowing(db, me!.id, blocked!.id)).toBe(true));

  await press(/^Trợ giúp/);
  await press(/^Gửi phản hồi cho chúng tôi/);
  await press('Tải hình ảnh nếu có');
  // The button to remove the picture appears once the picture is attached, so the feedback is not
  // sent before that.
  await eventually(() => screen.getByRole('button', { name: 'Xoá ảnh' }));
  await typeText('Viết ý kiến đóng góp của bạn…', 'Chữ hơi nhỏ');
  await press('Gửi phản hồi');
  // The feedback has to be stored before the call below can answer it.
  await eventually(() => expect(db.feedback).toHaveLength(1));
  await callBackend(backend, 'POST /desk/feedback/1', { body: { action: 'Answer' } });

  await press(/^Gửi phản hồi cho chúng tôi/);
  await press('Phản hồi của bạn, có trả lời mới');
  await press('Xem thêm');
  await see(/Morvani đã ghi nhận/);
  await press('Xem ảnh');
});
