/*
 * Walks a seller through sending a proof photo when the camera is blocked. The app sends the user
 * to the phone's settings, and on return it has to notice the new permission by itself. The photo
 * is then cropped and sent, and the item goes from missing its proof to being on sale.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, eventually, press, see, seeFeed } from '../harness';
import { permissions } from '../native/permissions';
import { crops } from '../native/photos';
import { system } from '../native/system';

test('a seller unblocks the camera in the settings and sends a proof photo', async () => {
  await enterAsGuest();
  const item = backend.db.items.find(({ statusId }) => statusId === PRODUCT_STATUS.MISSING_PROOF)!;
  // Entering as a guest adds that guest as the last person, so the item can be handed over only
  // after that.
  item.sellerId = backend.db.people.at(-1)!.id;
  permissions.given.camera = 'denied';

  NavigationServices.navigate('AddProofByCamera', { forProduct: item.id });
  await press('Cấp quyền truy cập');
  await press('Cho phép truy cập');
  await eventually(() => expect(system.opened).toEqual(['settings']));
  // Permission changes while the app is in the background, as it would in the settings. The return
  // to "active" is the app's cue to look again.
  system.setAppState('background');
  permissions.given.camera = 'granted';
  system.setAppState('active');

  await press('Chụp ảnh');
  await press('Xong');
  await see('Gửi ảnh thực tế thành công!');
  // The crop keeps a width to height of 4 to 5, as 3000 / 3750 = 0.8, and starts 125 pixels from
  // the top.
  expect(crops).toEqual([{ originX: 0, originY: 125, width: 3000, height: 3750 }]);
  await seeFeed();
  expect(item.statusId).toBe(PRODUCT_STATUS.DANG_BAN);
});
