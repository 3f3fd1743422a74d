import { introScenes } from '../../../scripts/pictures/introScenes';
import { type Layer, SIDE, type Track } from '../../../scripts/pictures/layers';
import { putEmojisIn } from '../../../scripts/pictures/putEmojisIn';
import { loadSharp } from '../pictures/loadSharp';

const FRAMES_A_SECOND = 60;
/** A slide stays for five seconds. */
const LENGTH = 4.4 * FRAMES_A_SECOND;
/** Pixels for each unit of a scene: sharp on a phone. */
const SCALE = 2.1;

const documents = new Map<string, Promise<object>>();

/** The animation of this name, as a vector-animation document; nothing when there is none. */
export function animation(name: string): Promise<object> | undefined {
  const scene = Object.values(introScenes).find((_, index) => name === `${index + 1}.json`);
  if (scene && !documents.has(name)) documents.set(name, documentOf(scene));
  return documents.get(name);
}

async function documentOf(scene: Layer[]) {
  return {
    v: '5.7.0',
    fr: FRAMES_A_SECOND,
    ip: 0,
    op: LENGTH,
    w: SIDE,
    h: SIDE,
    assets: await Promise.all(scene.map(picture)),
    // The first layer lies on top.
    layers: scene.map(layer).reverse(),
  };
}

async function picture({ art, frame }: Layer, index: number) {
  const sharp = loadSharp();
  const [w, h] = frame.slice(2).map(side => Math.ceil(side * SCALE));
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="${frame.join(' ')}" ` +
    `preserveAspectRatio="none">${await putEmojisIn(art, sharp)}</svg>`;
  const bytes = await sharp(Buffer.from(drawing)).webp({ quality: 82 }).toBuffer();
  return { id: `${index}`, w, h, u: '', p: `data:image/webp;base64,${bytes.toString('base64')}`, e: 1 };
}

function layer({ frame: [left, top], x, y, turn = 0, moves = {} }: Layer, index: number) {
  const size = (percent: number) => (100 + percent) / SCALE;
  return {
    ind: index + 1,
    ty: 2,
    refId: `${index}`,
    ip: 0,
    op: LENGTH,
    st: 0,
    ks: {
      o: resting(100),
      a: resting([-left * SCALE, -top * SCALE, 0]),
      p: { s: true, x: track(moves.x, more => [x + more]), y: track(moves.y, more => [y + more]) },
      r: track(moves.turn, more => [turn + more]),
      s: track(moves.grow, more => [size(more), size(more), 100]),
    },
  };
}

const resting = (value: number | number[]) => ({ a: 0, k: value });

/** Begins and ends without a difference from the still picture. */
function track(steps: Track | undefined, value: (difference: number) => number[]) {
  if (!steps) {
    const rest = value(0);
    return resting(rest.length > 1 ? rest : rest[0]!);
  }
  const all: Track = [[0, 0], ...steps, [LENGTH / FRAMES_A_SECOND, 0]];
  return {
    a: 1,
    k: all.map(([second, difference]) => ({
      t: Math.round(second * FRAMES_A_SECOND),
      s: value(difference),
      o: { x: [0.4], y: [0] },
      i: { x: [0.6], y: [1] },
    })),
  };
}
