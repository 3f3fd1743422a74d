import { IconsAsset } from './IconsAsset';
import { iconsPNG } from './iconsPNG';
import { ImagesAsset } from './ImagesAsset';
import { ImagesPNG } from './ImagesPNG';

test('every name maps to a distinct image', () => {
  const icons = Object.values(IconsAsset).map(icon => icon());
  const images = [icons, iconsPNG, ImagesAsset, ImagesPNG].flatMap(table => Object.values(table));
  expect(new Set(images).size).toBe(images.length);
});
