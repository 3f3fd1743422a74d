// The ring, tick and cross that tell how posting goes, as Lottie documents. That format shortens every name: the helpers
// below each write one kind of its records, and `statusAnimations` at the end says what is drawn.
import type { RequestStatus } from '@/models/RequestStatus';
import type { AnimationDocument } from '@/platform/animation/types';
import { AppColors } from '@/theme/colors';

type Point = [x: number, y: number];

const SIZE = 112;
const FPS = 30;
const RING_DIAMETER = 72;

/** A property that never changes. */
const fixed = (value: number | number[] | object) => ({ a: 0, k: value });

/** How a value leaves a keyframe (`o`) and reaches the next (`i`), as the handles of a Bézier curve. */
const EASED = { o: { x: [0.4], y: [0] }, i: { x: [0.2], y: [1] } };
const LINEAR = { o: { x: [0], y: [0] }, i: { x: [1], y: [1] } };

/** A property with a value at some frames; those between are interpolated. */
const animated = (keyframes: [frame: number, value: number][], easing = EASED) => ({
  a: 1,
  k: keyframes.map(([frame, value]) => ({ t: frame, s: [value], ...easing })),
});

const ring = { ty: 'el', p: fixed([0, 0]), s: fixed([RING_DIAMETER, RING_DIAMETER]) };

function line(...points: Point[]) {
  // The web player changes these arrays in place, so they are not shared.
  const tangents = () => points.map(() => [0, 0]);
  return { ty: 'sh', ks: fixed({ v: points, i: tangents(), o: tangents(), c: false }) };
}

/** A layer with the outline of `shape`, drawn up to `length` percent. */
function stroke(shape: object, color: string, length: object = fixed(100), rotation: object = fixed(0)) {
  const channels = [1, 3, 5].map(start => parseInt(color.slice(start, start + 2), 16) / 255);
  const trim = { ty: 'tm', s: fixed(0), e: length, o: fixed(0), m: 1 };
  const paint = { ty: 'st', c: fixed([...channels, 1]), o: fixed(100), w: fixed(6), lc: 2, lj: 2 };
  const centre = fixed([SIZE / 2, SIZE / 2, 0]);
  const transform = { a: fixed([0, 0, 0]), p: centre, s: fixed([100, 100, 100]), r: rotation, o: fixed(100) };
  return { ty: 4, ks: transform, shapes: [shape, trim, paint] };
}

/** An outline's length while it is drawn, from one frame to another. */
const drawn = (from: number, to: number) =>
  animated([
    [from, 0],
    [to, 100],
  ]);

/** The first layer is the topmost. */
function animation(name: string, frames: number, layers: object[]) {
  const timed = layers.map((layer, index) => ({ ...layer, ind: index + 1, ip: 0, op: frames + 1, st: 0 }));
  return { nm: name, v: '5.5.5', fr: FPS, ip: 0, op: frames, w: SIZE, h: SIZE, assets: [], layers: timed };
}

const { primary_green: green, primary_yellow: yellow, error: red, tertiary_grey_3: grey } = AppColors;
const track = stroke(ring, grey);

export const statusAnimations: Record<RequestStatus, AnimationDocument> = {
  REQUEST: animation('loading', 60, [
    stroke(
      ring,
      yellow,
      animated([
        [0, 20],
        [30, 65],
        [60, 20],
      ]),
      animated(
        [
          [0, 0],
          [60, 720],
        ],
        LINEAR,
      ),
    ),
    track,
  ]),
  SUCCESS: animation('success', 24, [
    stroke(line([-15, 1], [-4, 12], [16, -11]), green, drawn(10, 20)),
    stroke(ring, green, drawn(0, 14)),
    track,
  ]),
  FAILURE: animation('failure', 24, [
    stroke(line([-12, -12], [12, 12]), red, drawn(8, 15)),
    stroke(line([12, -12], [-12, 12]), red, drawn(13, 20)),
    stroke(ring, red, drawn(0, 14)),
    track,
  ]),
};
