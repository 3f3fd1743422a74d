import { IconsAsset } from './IconsAsset';
import { iconsPNG } from './iconsPNG';
import { ImagesAsset } from './ImagesAsset';
import { ImagesPNG } from './ImagesPNG';

test('every name has a picture of its own', () => {
  const pictures = [IconsAsset, iconsPNG, ImagesAsset, ImagesPNG].flatMap(table => Object.values(table));
  expect(new Set(pictures).size).toBe(pictures.length);
});
