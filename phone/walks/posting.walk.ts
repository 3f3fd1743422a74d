/*
 * Walks a guest through posting an item and then changing its price. Photos come first, then the
 * details, then a recorded pitch, and the stored item is compared with all of them. The recording
 * is played before posting, so the walk also checks that no player or recorder is left over
 * afterwards. The edit works on the same stored item and must leave its sound in place.
 */
import { screen } from '@testing-library/react-native';

import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press, see, seeNo, seeTab, tap, typeText } from '../harness';
import { audio } from '../native/audio';
import { system } from '../native/system';

test('a guest posts an item with photos and a pitch, then edits it', async () => {
  await enterAsGuest();
  await press('Đăng bán');
  await tap('Đăng bán không cần tài khoản');
  await eventually(() => system.answerDialog('Đã biết'));
  await press('Chụp ảnh');
  // Waiting for each photo before adding the next fixes their order: the camera's first, the
  // library's second. The stored pictures are checked in that order.
  await eventually(() => expect(screen.queryByLabelText('Xoá ảnh 1')).toBeTruthy());
  await press('Chọn ảnh từ thư viện');
  await eventually(() => expect(screen.queryByLabelText('Xoá ảnh 2')).toBeTruthy());
  await press('Xong');

  await typeText('Tên mặt hàng', 'Túi xách');
  await press(/^Túi xách tay/);
  await see('Thông tin thêm');
  await typeText('Giá bán', '250000');
  await typeText('Thông tin mặt hàng', 'Còn mới #tha');
  // Completes the unfinished tag: "Còn mới #tha" becomes "Còn mới #thanhly ", with a space at the
  // end that the stored description keeps.
  await press('#thanhly');
  await press(/^Tình trạng mặt hàng/);
  await tap('Như mới');

  await press('Thu âm giọng rao');
  await press('Bắt đầu thu âm');
  // Matches from one second on, such as "1.25s" or "01.25s" but not "0.80s", so the recording has
  // some length before it is paused.
  await see(/^0?[1-9]\.\d\ds$/);
  await press('Tạm dừng thu âm');
  await press('Hoàn tất thu âm');
  await press('Nghe giọng rao');
  await press('Đăng bán');
  await see('Thành công!');
  await press('Tôi hài lòng');
  await press('Để sau');
  await seeTab('Quản lý');
  // Both have to be released, the recorder after recording and the player after listening. This
  // may happen a little later than the change of screen.
  await eventually(() => expect(audio.players.size + audio.recorders.size).toBe(0));

  const item = backend.db.items.at(-1)!;
  expect(item).toMatchObject({
    price: 250_000,
    description: 'Còn mới #thanhly ',
    appendInfo: { condition: { name: 'Như mới' } },
    pictures: [{ takenByMorvani: true }, { takenByMorvani: false }],
    audioUrl: expect.stringMatching(/^\/sounds\//),
  });

  NavigationServices.navigate('ProductEditting', { productId: item.id });
  // Typed with a thousands separator this time, which has to be removed: "200,000" is stored as
  // 200,000, not 200.
  await typeText('Giá bán', '200,000');
  await press('Lưu thay đổi');
  await see('Thành công!');
  await seeNo('Chỉnh sửa mặt hàng');
  // The backend changes the item in place, so the object found earlier shows the new price. The
  // sound was not touched in the form and must still be there.
  expect(item).toMatchObject({ price: 200_000, audioUrl: expect.any(String) });
});
