/*
 * Opens the detail sheet of a feed item and checks where its two links lead. Permissions are
 * granted and a verified area is set up before rendering. The seller has no phone number, so the
 * contact buttons are left out.
 */
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { press, renderScreen, routeNames, wait } from '@/testing';

import { AudioDetailContent } from './AudioDetailContent';

jest.mock('@/platform/permissions/permissions');

const product = { id: 1, productName: 'Áo khoác', appendInfo: { subCate: { id: 4, name: 'Thời trang' } } };
const locales = [{ id: 1, shortName: 'Quận 3', lat: 10, lng: 106, radius: 5, isCurrent: true, isVerified: true }];

test.each([
  ['Đăng bán', 'TakePhotos'],
  ['Thời trang', 'SearchResults'],
])('"%s" leads to %s', async (control, name) => {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(requestPermission).mockResolvedValue('granted');
  await renderScreen(<AudioDetailContent />, {
    name: 'AudioDetailContent',
    params: { data: { product, seller: { id: 3 }, images: [] } },
    state: { MyProfile: { locales } },
  });
  // Gives the details time to appear, as the sheet first renders with the name alone.
  await wait(500);
  await press(control);
  expect(routeNames()).toEqual(['MainTabbar', 'AudioDetailContent', name]);
});
