const FRAMES = 90;
const INK = [0.196, 0.196, 0.196, 1];

const fixed = (k: number | number[]) => ({ a: 0, k });
const bar = (center: number[], size: number[]) => ({ ty: 'rc', d: 1, p: fixed(center), s: fixed(size), r: fixed(3) });
const angleAt = (t: number, degrees: number) => ({ t, s: [degrees], o: { x: [0.6], y: [0] }, i: { x: [0.6], y: [1] } });

const shapeLayer = (ind: number, position: number[], rotation: object, bars: object[]) => ({
  ind,
  ty: 4,
  ip: 0,
  op: FRAMES,
  st: 0,
  ks: { o: fixed(100), a: fixed([0, 0, 0]), p: fixed([...position, 0]), r: rotation, s: fixed([100, 100, 100]) },
  shapes: [...bars, { ty: 'fl', c: fixed(INK), o: fixed(100), r: 1 }],
});

const swing = { a: 1, k: [angleAt(0, 35), angleAt(30, 45), angleAt(40, 0), angleAt(64, 35), angleAt(FRAMES, 35)] };

/** The app's own vector animations. */
export const lottieFile = {
  /** A gavel that strikes its block. */
  bidding: {
    v: '5.7.0',
    fr: 60,
    ip: 0,
    op: FRAMES,
    w: 96,
    h: 96,
    assets: [],
    layers: [
      shapeLayer(1, [88, 58], swing, [bar([-24, 0], [52, 10]), bar([-56, 0], [24, 40])]),
      shapeLayer(2, [32, 84], fixed(0), [bar([0, 0], [48, 9])]),
    ],
  },
};
