/*
 * Tests uploads and sample images against a backend that is started once for all tests. Uploads
 * are saved by a direct call and read back over HTTP, which works because both sides share the
 * same process and its memory.
 */
import sharp from 'sharp';

import { type Backend, startBackend } from '../../core/backend';

import { photoName } from './drawing';
import { savePicture } from './pictures';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const load = (path: string) => fetch(`${backend.url}/pictures/${path}`);

it('stores an upload in every size, upright and without EXIF data', async () => {
  // Taken with the phone rotated: the pixels are landscape, the EXIF orientation is portrait.
  const photo = sharp({ create: { width: 1600, height: 1200, channels: 3, background: '#3a7' } })
    .withExif({ IFD0: { Artist: 'Hà' } })
    .withMetadata({ orientation: 6 });
  const name = await savePicture(await photo.jpeg().toBuffer());

  const sizes = await Promise.all(
    ['ex-sm', 'sm', 'md', 'lg', 'ex-lg'].map(async size => {
      const bytes = await (await load(`${size}/${name}`)).arrayBuffer();
      const { width, height, exif, orientation } = await sharp(bytes).metadata();
      // Upright, the 1600 by 1200 photo is 1200 by 1600, hence the ratio 4/3. The matcher ignores
      // undefined keys, so it passes only if exif and orientation are absent.
      expect({ exif, orientation, ratio: height / width }).toEqual({ ratio: expect.closeTo(4 / 3, 1) });
      return width;
    }),
  );
  // The last width is 1200 and not 1280, because the upright photo is only 1200 wide and is never
  // enlarged.
  expect(sizes).toEqual([100, 240, 480, 800, 1200]);
});

it("refuses a file that isn't an image", () =>
  expect(savePicture(Buffer.from('Xin chào'))).rejects.toMatchObject({ status: 415 }));

it('draws the sample images and returns 404 for anything else', async () => {
  const response = await load(`sm/${photoName('beside', 3, ['🛵225', '🪖'])}`);
  expect(response.headers.get('cache-control')).toContain('immutable');
  // The 'beside' view is 125 units high, so a width of 240 gives a height of 300.
  expect(await sharp(await response.arrayBuffer()).metadata()).toMatchObject({
    format: 'jpeg',
    width: 240,
    height: 300,
  });

  const paths = ['sm/unknown.jpg', 'xxl/banner-work.jpg', 'sm/..%2F..%2F..%2Fpackage.json', '..%2F..%2Fbackend/db.ts'];
  const responses = await Promise.all(paths.map(load));
  expect(responses.map(({ status }) => status)).toEqual([404, 404, 404, 404]);
});
