/*
 * Checks that the models copy only the fields named for them and derive the rest on access. The
 * tests build instances from plain records, then compare their own properties, which leaves out
 * getters inherited from the prototype.
 */
import { ProductModel } from '@/utils/ProductModel';

import { MyBuyingProductModel, MySellingListModel, SellingProductOfSellerModel } from './products';

test('a listing keeps only the fields of its row', () => {
  const listing = new MySellingListModel({ id: 7, price: 90000, statusId: 3, password: 'x' });

  expect({ ...listing }).toEqual({ id: 7, price: 90000, statusId: 3 });
  // `toEqual` would ignore keys that hold undefined, so the key list itself is compared.
  expect(Object.keys(new MySellingListModel())).toEqual([]);
});

test('derived fields', () => {
  // Both `Date` and dayjs work in local time here, so the result doesn't depend on the machine's
  // time zone.
  expect(new MyBuyingProductModel({ updatedAt: new Date(2024, 0, 5, 21, 5) }).timeString).toBe('21:05');
  // The getter turns a missing time into null, which dayjs holds invalid; undefined would mean the
  // current time.
  expect(new MyBuyingProductModel().timeString).toBeUndefined();
  expect(new SellingProductOfSellerModel({ thumbImage: 'link' }).Image).toEqual({ source: { uri: 'link' } });
  expect(new SellingProductOfSellerModel().Image).toEqual({ source: { uri: '' } });
});

test('a feed entry as a flat record', () => {
  const sold = new ProductModel({ id: 7, statusId: 6, price: 90000, thumbImage: 'link' }, '7_0');
  const advertisement = new ProductModel({ id: 9, type: 'ADS', layoutFormat: '1:1', thumbImage: 'link' }, '9_0');

  expect(sold).toMatchObject({ extractId: '7_0', type: 'NORMAL', isSold: true, priceDisplay: '90K' });
  expect(sold).toHaveProperty('thumbImage', 'link');
  expect(sold).not.toHaveProperty('statusId');
  expect({ ...advertisement }).toEqual({
    id: 9,
    extractId: '9_0',
    type: 'ADS',
    layoutFormat: '1:1',
    thumbImage: 'link',
  });
  expect(Object.keys(new ProductModel())).toEqual([]);
});
