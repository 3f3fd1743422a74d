import { getImageFromAny } from './getImageFromAny';
import { IconsAsset } from './IconsAsset';

test('resolves an image by URL or by exact icon name', () => {
  expect(getImageFromAny('https://pictures.test/a.png')).toEqual({ uri: 'https://pictures.test/a.png' });
  expect(getImageFromAny('check_circle')).toBe(IconsAsset.check_circle());
  for (const other of ['Check_circle', 'toString', '', undefined, IconsAsset.star()]) {
    expect(getImageFromAny(other)).toBe(other);
  }
});
