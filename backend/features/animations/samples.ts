/*
 * Builds a Lottie document for each intro scene when it is first requested. Each layer is drawn as
 * SVG, rendered to WebP and embedded as a data URL, and its moves become keyframes. Pictures and
 * layers are built separately and meet through the layer's index, used as asset id and as
 * reference.
 */
import { inlineEmojis } from '../../../scripts/pictures/inlineEmojis';
import { introScenes } from '../../../scripts/pictures/introScenes';
import { type Layer, SCENE_SIZE, type Track } from '../../../scripts/pictures/layers';
import { loadSharp } from '../pictures/loadSharp';

const FPS = 60;
/** Just under the five seconds that a slide is shown. */
const DURATION_FRAMES = 4.4 * FPS;
/** Pixels per scene unit, enough to look sharp on a phone. */
const SCALE = 2.1;

/**
 * Holds promises, so requests that arrive during rendering share the same work.
 */
const documents = new Map<string, Promise<object>>();

/** Returns the vector-animation document with this name, if there is one. */
export function animation(name: string): Promise<object> | undefined {
  // Names follow the key order of the scenes: '1.json' is the first. Reordering them changes which
  // animation a name returns.
  const scene = Object.values(introScenes).find((_, index) => name === `${index + 1}.json`);
  if (scene && !documents.has(name)) documents.set(name, documentOf(scene));
  return documents.get(name);
}

/**
 * Layers are numbered before the list is reversed, so their references still match the assets.
 */
async function documentOf(scene: Layer[]) {
  return {
    v: '5.7.0',
    fr: FPS,
    ip: 0,
    op: DURATION_FRAMES,
    w: SCENE_SIZE,
    h: SCENE_SIZE,
    assets: await Promise.all(scene.map(imageAsset)),
    // In this format the first layer is the topmost.
    layers: scene.map(layer).reverse(),
  };
}

async function imageAsset({ art, frame }: Layer, index: number) {
  const sharp = loadSharp();
  // Rounds up to whole pixels: a side of 101 units gives 212.1 and becomes 213. The SVG stretches
  // to fill the difference.
  const [w, h] = frame.slice(2).map(side => Math.ceil(side * SCALE));
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="${frame.join(' ')}" ` +
    `preserveAspectRatio="none">${await inlineEmojis(art, sharp)}</svg>`;
  const bytes = await sharp(Buffer.from(drawing)).webp({ quality: 82 }).toBuffer();
  return { id: `${index}`, w, h, u: '', p: `data:image/webp;base64,${bytes.toString('base64')}`, e: 1 };
}

function layer({ frame: [left, top], x, y, rotation = 0, moves = {} }: Layer, index: number) {
  // Undoes the enlargement of the picture: 0 gives about 47.6 percent, and growth by 10 gives
  // about 52.4.
  const size = (percent: number) => (100 + percent) / SCALE;
  return {
    ind: index + 1,
    ty: 2,
    refId: `${index}`,
    ip: 0,
    op: DURATION_FRAMES,
    st: 0,
    ks: {
      o: constant(100),
      a: constant([-left * SCALE, -top * SCALE, 0]),
      p: { s: true, x: track(moves.x, delta => [x + delta]), y: track(moves.y, delta => [y + delta]) },
      r: track(moves.rotation, delta => [rotation + delta]),
      s: track(moves.grow, delta => [size(delta), size(delta), 100]),
    },
  };
}

const constant = (value: number | number[]) => ({ a: 0, k: value });

/** Builds keyframes that start and end at the still image's value. */
function track(steps: Track | undefined, value: (delta: number) => number[]) {
  if (!steps) {
    const rest = value(0);
    return constant(rest.length > 1 ? rest : rest[0]!);
  }
  // Steps must lie between 0 and 4.4 seconds in ascending order to keep the keyframes sorted. A
  // step at 1.5 seconds lands on frame 90, the closing one on 264.
  const all: Track = [[0, 0], ...steps, [DURATION_FRAMES / FPS, 0]];
  return {
    a: 1,
    k: all.map(([second, delta]) => ({
      t: Math.round(second * FPS),
      s: value(delta),
      o: { x: [0.4], y: [0] },
      i: { x: [0.6], y: [1] },
    })),
  };
}
