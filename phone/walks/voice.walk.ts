import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press, see, tap } from '../harness';
import { audio } from '../native/audio';

/** The one native player, once it plays. */
const playing = () =>
  eventually(() => {
    expect([...audio.players].map(player => player.playing)).toEqual([true]);
    return [...audio.players][0]!;
  });
const silence = () => eventually(() => expect(audio.players.size).toBe(0));

test('a guest hears the voice feed, then records a pitch and plays it back', async () => {
  await enterAsGuest();
  await tap('Nghe rao');
  const { lockScreen, loop } = await playing();
  expect(backend.db.items.map(({ name }) => name)).toContain(lockScreen?.title);
  expect([loop, audio.mode.shouldPlayInBackground]).toEqual([true, true]);

  // As the lock screen's button does.
  (await playing()).pause();
  await press('Nghe giọng rao');
  (await playing()).currentTime = 12.5;

  await press(lockScreen!.title!);
  await see('Mô tả mặt hàng');
  await silence();
  NavigationServices.goBack();
  expect((await playing()).currentTime).toBe(12);
  await press('Quay lại');
  await silence();

  const item = backend.db.items.find(
    ({ audioUrl, sellingType, statusId }) =>
      !audioUrl && sellingType === 'PRIVATE' && statusId === PRODUCT_STATUS.DANG_BAN,
  )!;
  item.sellerId = backend.db.people.at(-1)!.id;
  NavigationServices.navigate('ProductEditting', { productId: item.id });
  await press('Thu âm giọng rao');
  await press('Bắt đầu thu âm');
  await see(/^[1-9]\.\d\ds$/);
  await press('Tạm dừng thu âm');

  // The library resumes a paused recorder when the app returns to the foreground.
  const [recorder] = audio.recorders;
  await eventually(() => expect(recorder!.isRecording).toBe(false));
  recorder!.record();
  await eventually(() => expect(recorder!.isRecording).toBe(false));

  await press('Hoàn tất thu âm');
  await press('Nghe giọng rao');
  expect((await playing()).source.uri).toMatch(/^file:.*\/kept\/.*\.m4a$/);
  expect([audio.recorders.size, !!audio.mode.allowsRecording]).toEqual([0, false]);

  await press('Lưu thay đổi');
  await eventually(() => expect(item.audioUrl).toContain('/sounds/'));
  await silence();
});
