/*
 * Writes two comments in a thread as a signed-in neighbour: one with a mention and a photo, the
 * other with only an item attached. The sample data is arranged before the sign-in, and each
 * comment is checked in the backend as well as on the screen.
 */
import { act, screen } from '@testing-library/react-native';

import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

import { neighbours } from '../../backend/features/accounts/samples';
import { currentDistrictId } from '../../backend/features/keywords/alerts';
import { backend, enterAsGuest, eventually, openSignIn, press, see, signIn, tap, typeText } from '../harness';

/**
 * Any element marked as busy, anywhere on the screen, counts as an upload.
 */
const isUploading = () => screen.root.findAll(({ props }) => props['aria-busy'] === true).length > 0;

test('a neighbour comments with a mention and a photo, and answers with an item', async () => {
  const { db } = backend;
  const [writer, other] = neighbours(db);
  // The thread must come from a group that the writer belongs to.
  const group = db.groups.find(({ memberIds }) => memberIds.includes(writer!.id))!;
  const thread = db.threads.find(({ groupId }) => groupId === group.id)!;
  const item = db.items.find(({ sellerId }) => sellerId === writer!.id)!;
  Object.assign(item, { statusId: PRODUCT_STATUS.DANG_BAN, districtId: currentDistrictId(writer!) });
  item.createdAt = new Date();
  await enterAsGuest();
  await openSignIn();
  await signIn();
  act(() => NavigationServices.navigate('ThreadDetail', { id: thread.id }));

  await typeText('Viết bình luận...', `Chào @${other!.fullname.slice(0, 3)}`);
  await press(other!.fullname);
  await see(`@${other!.fullname}`);
  await press('Hiện công cụ');
  await press('Thêm ảnh');
  // Waits for the upload request first. Otherwise the check for a finished upload could pass
  // before the upload has begun.
  await eventually(() =>
    expect(backend.requests.filter(({ path }) => path.endsWith('/multiple-size'))).toHaveLength(1),
  );
  await eventually(() => expect(isUploading()).toBe(false));
  await press('Gửi');
  // The composer shows @ and the name, but the stored text holds @[name](id), so the mention still
  // points to the person's id.
  await eventually(() =>
    expect(db.threadComments.at(-1)).toMatchObject({
      text: `Chào @[${other!.fullname}](${other!.id}) `,
      imageName: expect.any(String),
    }),
  );

  await press('Thêm mặt hàng');
  await tap(item.name);
  await see(item.name);
  await press('Gửi');
  await eventually(() => expect(db.threadComments.at(-1)).toMatchObject({ text: '', itemId: item.id }));
});
