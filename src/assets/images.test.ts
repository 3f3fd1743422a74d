import { IconsAsset } from './IconsAsset';
import { iconsPNG } from './iconsPNG';
import { ImagesAsset } from './ImagesAsset';
import { ImagesPNG } from './ImagesPNG';

test('every name maps to a distinct image', () => {
  const images = [IconsAsset, iconsPNG, ImagesAsset, ImagesPNG].flatMap(table => Object.values(table));
  expect(new Set(images).size).toBe(images.length);
});
