/*
 * Runs the whole path from the prompt to the posting form: the district check, an item that is
 * still being sent, the choice about a saved draft, the photos and the prefilled description.
 * Results are read from the store and from the parameters of the screens that were opened.
 */
import { screen } from '@testing-library/react-native';

import { getState, paramsOf, perform, press, renderScreen, routeNames, wait, waitForSheet } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { SellTheSame } from './SellTheSame';

// Permissions are granted at once, so no system prompt stands between the choice and the camera
// screen.
jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));

const condition = { id: 2, name: 'Như mới' };
/**
 * `audioUrl` is set so that the first test can show it isn't carried into the new post.
 */
const product = {
  id: 7,
  productName: 'Ghế sofa',
  price: 1500000,
  hideMakeAnOffer: true,
  audioUrl: 'https://sounds.test/a.m4a',
  appendInfo: { subCate: { id: 6, name: 'Nội thất', subCate: { id: 60001, name: 'Ghế' } }, condition },
};
const draft = { infoDescriptionPost: { name: 'Đèn bàn' }, imagesPostCatch: [{ id: 'old' }] };

/**
 * Starts with a saved draft, since the choice sheet opens only when there is one.
 */
async function choose(choice: string) {
  await renderScreen(<SellTheSame product={product} />, { state: { postProduct: draft } });
  await press('Đăng bán');
  await waitForSheet();
  await press(choice);
  await wait(1000);
}

test("a new post replaces the draft once there are photos, without the other seller's voice", async () => {
  await choose('Đăng mặt hàng mới');
  // Choosing a new post alone leaves the draft as it was; it is replaced only when the photos are
  // handed over.
  expect(getState().postProduct).toEqual(draft);

  await perform(() => paramsOf('TakePhotos').onDone([{ id: 'new' }]));
  // The number becomes text, `hideMakeAnOffer` is inverted, the nested category becomes a
  // `subCates` list, and `id` is that of the deepest category, 60001.
  expect(getState().postProduct.infoDescriptionPost).toEqual({
    name: 'Ghế sofa',
    price: '1500000',
    allowMakeOffer: false,
    category: { id: 6, name: 'Nội thất', subCates: [{ id: 60001, name: 'Ghế' }] },
    additionalInfo: { id: 60001, quality: condition },
  });
  expect(paramsOf('PostDescription')).toEqual({ imagesUploading: [{ id: 'new' }] });
});

test('the draft can be continued instead', async () => {
  await choose('Tiếp tục đăng bài cũ');
  expect(getState().postProduct).toEqual(draft);
  expect(paramsOf('PostDescription')).toEqual({ imagesUploading: draft.imagesPostCatch });
});

test('an item that is still being sent comes first', async () => {
  await renderScreen(<SellTheSame product={product} />);
  // Stands in for a form that is still sending, and confirms the return straight away.
  const isSending = (onReturn: () => void) => onReturn();
  emitter.on(AppEvents.RETURN_TO_SENDING_FORM, isSending);
  await press('Đăng bán');
  await wait(1000);
  // The emitter is shared, so a listener left behind would divert the press in the next test.
  emitter.off(AppEvents.RETURN_TO_SENDING_FORM, isSending);
  expect(routeNames()).toEqual(['MainTabbar', 'Screen']);
});

test('an unverified district is asked for first', async () => {
  const locales = [{ id: 1, shortName: 'Quận 3', lat: 10, lng: 106, isCurrent: true, isVerified: false }];
  await renderScreen(<SellTheSame product={product} />, { state: { MyProfile: { locales } } });
  await press('Đăng bán');
  expect(screen.getByText('Bạn đang ở Quận 3?')).toBeOnTheScreen();
  expect(routeNames()).not.toContain('TakePhotos');
});
