import { join } from 'node:path';

import sharp, { type Sharp } from 'sharp';

import { type Backend, startBackend } from '../../core/backend';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

/** A constant value `k`, or with `a` its keyframes, each with its time `t` and value `s`. */
type Track = { a: 0; k: number | number[] } | { a: 1; k: { t: number; s: number[] }[] };

/** A Lottie document, whose format shortens every name. */
interface Animation {
  w: number;
  h: number;
  /** Pictures, each as a data URL in `p`. */
  assets: { id: string; p: string; w: number; h: number }[];
  /** The pictures' places, topmost first: anchor, position, rotation and size in percent. */
  layers: { refId: string; ks: { a: Track; p: { x: Track; y: Track }; r: Track; s: Track } }[];
}

const SIZE_PX = 200;
const pixelsOf = (picture: Sharp) => picture.resize(SIZE_PX).flatten({ background: '#fff' }).raw().toBuffer();

/** Renders the first (0) or last (-1) keyframe of every track. */
async function frameOf({ w, h, assets, layers }: Animation, step: number) {
  const valueOf = ({ a, k }: Track) => [a ? k.at(step)!.s : k].flat();
  const images = await Promise.all(
    layers.toReversed().map(async ({ refId, ks }) => {
      const { p, w: width, h: height } = assets.find(({ id }) => id === refId)!;
      const bytes = await sharp(Buffer.from(p.split(',')[1]!, 'base64'))
        .png()
        .toBuffer();
      const [x, y, rotation, size] = [ks.p.x, ks.p.y, ks.r, ks.s].map(track => valueOf(track)[0]!);
      const [left, top] = valueOf(ks.a);
      return (
        `<image href="data:image/png;base64,${bytes.toString('base64')}" width="${width}" height="${height}" ` +
        `transform="translate(${x} ${y}) rotate(${rotation}) scale(${size! / 100}) translate(${-left!} ${-top!})"/>`
      );
    }),
  );
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}">${images.join('')}</svg>`;
  return pixelsOf(sharp(Buffer.from(drawing)));
}

// The app shows the still images until the animations have loaded.
it.each([
  ['1.json', 'neighbours'],
  ['2.json', 'meeting'],
  ['3.json', 'handover'],
  ['4.json', 'selling'],
])('%s starts and ends on the still image that it replaces', async (name, picture) => {
  const document: Animation = await (await fetch(`${backend.url}/animations/${name}`)).json();
  const still = await pixelsOf(sharp(join(__dirname, `../../../src/assets/intro/${picture}.webp`)));

  for (const step of [0, -1]) {
    const frame = await frameOf(document, step);
    const different = frame.filter((value, index) => Math.abs(value - still[index]!) > 40);
    expect(different.length / frame.length).toBeLessThan(0.002);
  }
  for (const { ks } of document.layers) {
    for (const { a, k } of [ks.p.x, ks.p.y, ks.r, ks.s]) {
      const times = a ? k.map(({ t }) => t) : [];
      expect(times).toEqual([...new Set<number>(times)].sort((one, other) => one - other));
    }
  }
});
