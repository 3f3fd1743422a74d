/*
 * Converts an item's attributes to the form's format and back, and checks that each category keeps
 * only its own.
 */
import { convertInfoProductToAppendInfo, parseToAdditionnalInfo } from './attributeConverters';

const common = { condition: { id: 2, name: 'Như mới' }, ship: [{ id: 1, name: 'Gặp trực tiếp' }] };
const brand = { name: 'Biti’s' };
const shoes = { authentic: { id: 1, name: 'Chính hãng' }, size: { id: 7, name: '41' } };
const sizes = { height: { name: '30' }, width: { name: '35' }, length: { name: '12' } };

// The item gets every attribute at once, so `sent` shows what a category drops: bags lose
// `authentic` and `size`, shoes lose the three measures.
test.each([
  ['shoes', 120150, { ...common, brand, ...shoes }],
  ['bags', 30202, { ...common, brand, ...sizes }],
  ['clothes', 30101, { ...common, brand }],
  ['anything else', 120304, common],
])('%s keep their own attributes on the way to the form and back', (_, id, sent) => {
  const subCate = { id: 3, name: 'Thời trang', subCate: { id, name: 'Loại' } };
  const info = parseToAdditionnalInfo({
    appendInfo: { subCate, ...common, brand, ...shoes, ...sizes },
    audioUrl: 'pitch.m4a',
  });
  // The id is the innermost category's, not the 3 of the top level.
  expect(info).toMatchObject({ id, sound: 'pitch.m4a' });
  expect(convertInfoProductToAppendInfo(info)).toEqual(sent);
});

// `toEqual` treats undefined as missing, so the dropped `width` and `length` and the unset brand
// name needn't be listed.
test('sends no size that is zero or not a number', () => {
  const sent = convertInfoProductToAppendInfo({ id: 30102, height: '30', width: 0, length: NaN });
  expect(sent).toEqual({ brand: {}, height: { name: '30' } });
});

test('an item without a category has no attributes', () => {
  expect(parseToAdditionnalInfo({ appendInfo: common })).toBeUndefined();
  expect(parseToAdditionnalInfo({ appendInfo: null })).toBeUndefined();
});
