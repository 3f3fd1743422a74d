import { AppColors } from '../../src/theme/colors';

import {
  awning,
  dottedPath,
  emojiLayer,
  gradient,
  groundShadow,
  landscape,
  type Layer,
  layerSvg,
  SCENE_SIZE,
  softShadow,
  standing,
  staticLayer,
} from './layers';
import { box, circle, svg } from './svg';

const { black, primary_green, primary_pink, primary_yellow, secondary_green, secondary_pink, secondary_yellow } =
  AppColors;

/** The y coordinate of the table top. */
const TABLE_Y = 336;
/** People's lower edge stays hidden behind the table, even when they lean. */
const PEOPLE_Y = TABLE_Y + 14;
const table = awning(29, TABLE_Y + 8, 342, 9, primary_yellow);

const clouds = [
  emojiLayer('☁️', 66, 92, 70, { moves: { x: [[2.2, 12]] } }),
  emojiLayer('☁️', 346, 116, 52, { moves: { x: [[2.2, -9]] } }),
];

/** A toy goes from one neighbour's hand to the other's and back. */
const neighbours: Layer[] = [
  staticLayer(
    landscape(
      standing('🌳', 150, 232, 70),
      standing('🏠', 204, 230, 96),
      standing('🌳', 262, 236, 76),
      standing('🏡', 82, 254, 118),
      standing('🏠', 322, 252, 112, { flip: true }),
    ),
    dottedPath('M134 168Q200 10 266 168'),
  ),
  ...clouds,
  standing('🙋🏻‍♀️', 106, PEOPLE_Y, 168, {
    flip: true,
    dye: 'pink',
    moves: {
      rotation: [
        [2, 0],
        [2.8, -3],
        [3.6, 0],
      ],
    },
  }),
  standing('🙋🏻‍♂️', 294, PEOPLE_Y, 168, {
    dye: 'green',
    moves: {
      rotation: [
        [0.5, 0],
        [1.3, 3],
        [2.1, 0],
      ],
    },
  }),
  staticLayer(table, standing('📷', 200, TABLE_Y + 8, 72)),
  emojiLayer('🧸', 200, 84, 88, {
    moves: {
      x: [
        [1.2, 52],
        [2.7, -52],
      ],
      y: [
        [1.2, 66],
        [1.95, 0],
        [2.7, 66],
      ],
      rotation: [
        [1.2, 10],
        [2.7, -10],
      ],
    },
  }),
];

const clock = standing('🕰️', 236, TABLE_Y + 10, 150);

/** A magnifying glass that shows an enlarged copy of the layer below. */
function magnifier(x: number, y: number, size: number, below: Layer): Layer {
  const glass = emojiLayer('🔍', size * 0.096, size * 0.096, size);
  const [left, top, width, height] = glass.frame;
  const radius = size * 0.28;
  return {
    art:
      `<defs><clipPath id="glass"><circle r="${radius}"/></clipPath></defs>${layerSvg(glass)}<g clip-path="url(#glass)">` +
      `${circle(0, 0, radius, secondary_green)}<g transform="scale(1.4) translate(${below.x - x} ${below.y - y})">` +
      `${below.art}</g><path d="M-60 10L10 -60H34L-60 34z" fill="white" opacity=".3"/></g>`,
    frame: [left + glass.x, top + glass.y, width, height],
    x,
    y,
  };
}

/** The buyer inspects the item at the meeting place and approves. */
const meeting: Layer[] = [
  staticLayer(
    landscape(standing('🌳', 150, 232, 84), standing('🏪', 74, 252, 120), standing('🌳', 362, 240, 70)),
    groundShadow(304, 222, 50),
  ),
  ...clouds,
  standing('📍', 304, 224, 128, {
    moves: {
      y: [
        [0.5, -14],
        [1, 0],
      ],
    },
  }),
  standing('💁🏻‍♂️', 102, PEOPLE_Y, 168, { dye: 'green' }),
  staticLayer(table, clock),
  {
    ...magnifier(268, 272, 140, clock),
    moves: {
      grow: [
        [0.8, 0],
        [1.8, 14],
        [2.8, 14],
        [3.5, 0],
      ],
    },
  },
  emojiLayer('✅', 226, 158, 56, {
    moves: {
      grow: [
        [2.8, 0],
        [3.2, 24],
        [3.7, 0],
      ],
    },
  }),
];

const coin = (x: number, y: number, start: number) =>
  emojiLayer('🪙', x, y, 50, {
    moves: {
      y: [
        [start, 0],
        [start + 0.7, -14],
        [start + 1.4, 0],
      ],
    },
  });

/** A guitar is exchanged for coins. */
const handover: Layer[] = [
  staticLayer(
    landscape(
      standing('🌳', 60, 244, 84),
      standing('🏡', 128, 228, 100),
      standing('🏠', 274, 228, 94, { flip: true }),
      standing('🌳', 342, 244, 90),
    ),
  ),
  ...clouds,
  standing('💁🏻‍♀️', 104, PEOPLE_Y, 176, {
    dye: 'pink',
    moves: {
      rotation: [
        [0.9, 2],
        [2.2, 0],
      ],
    },
  }),
  standing('💁🏻‍♂️', 296, PEOPLE_Y, 176, {
    dye: 'green',
    flip: true,
    moves: {
      rotation: [
        [0.9, 0],
        [2.2, -2],
      ],
    },
  }),
  coin(252, 104, 1.6),
  coin(200, 84, 2),
  coin(148, 104, 2.4),
  emojiLayer('🎸', 194, 216, 112, {
    rotation: 42,
    moves: {
      x: [
        [1.4, 10],
        [2.8, 10],
      ],
      y: [
        [0.7, -16],
        [1.4, 0],
      ],
    },
  }),
  staticLayer(table, standing('🧋', 178, TABLE_Y + 8, 66), standing('🧋', 222, TABLE_Y + 8, 66)),
];

/** A phone drawn as a shop front. */
function phone() {
  const goods = ['👟', '📚', '🪑', '🎮'].map((character, index) => {
    const [x, y] = [225 + (index % 2) * 65, 141 + Math.floor(index / 2) * 86];
    return (
      box(x, y, 58, 79, 10, 'white') +
      box(x + 4, y + 4, 50, 49, 7, index % 3 ? secondary_green : secondary_pink) +
      layerSvg(emojiLayer(character, x + 29, y + 28, 42)) +
      box(x + 8, y + 59, 34, 5, 2.5, AppColors.tertiary_grey_2) +
      box(x + 8, y + 68, 22, 5, 2.5, primary_green)
    );
  });
  return (
    softShadow(208, 62, 156, 270, 26) +
    box(208, 62, 156, 272, 26, black) +
    box(215, 69, 142, 258, 20, secondary_yellow) +
    goods.join('') +
    awning(198, 86, 176, 5, primary_pink)
  );
}

/** The box is split in two so that items can be layered between its back and front. */
const boxBack = '<path d="M40 262L58 238H164L182 262V290H40z" fill="#8a5a34"/>';
const boxFront =
  `<defs>${gradient('card', '#e2ae78', '#c48a56')}</defs>${softShadow(40, 262, 142, 70, 6)}` +
  '<path d="M40 262L58 238L34 222L12 248z" fill="#edc190"/>' +
  '<path d="M182 262L164 238L188 222L208 248z" fill="#d59c66"/>' +
  `${box(40, 262, 142, 73, 5, 'url(#card)')}${box(97, 262, 28, 32, 2, '#f5d9ae')}`;

/** Items fly into the shop and are replaced from the box. */
const selling: Layer[] = [
  staticLayer(
    landscape(standing('🌳', 46, 250, 84), standing('🌳', 134, 226, 74)),
    dottedPath('M110 236Q104 96 200 116'),
  ),
  ...clouds,
  staticLayer(table, phone(), boxBack),
  emojiLayer('🪴', 142, 232, 78),
  emojiLayer('🧸', 82, 232, 84, {
    moves: {
      y: [
        [2.6, 0],
        [3.1, -8],
        [3.6, 0],
      ],
    },
  }),
  emojiLayer('👗', 104, 148, 84, {
    rotation: -10,
    moves: {
      x: [
        [1.2, 0],
        [2.3, 150],
        [2.5, 6],
        [2.7, 6],
      ],
      y: [
        [1.2, 0],
        [1.7, -50],
        [2.3, 22],
        [2.5, 104],
        [2.7, 104],
      ],
      grow: [
        [1.7, 0],
        [2.3, -100],
        [2.5, -100],
        [3.2, 0],
      ],
    },
  }),
  emojiLayer('🎧', 164, 88, 72, {
    rotation: 12,
    moves: {
      x: [
        [1.1, 154],
        [1.3, -52],
        [1.5, -52],
      ],
      y: [
        [0.4, -20],
        [1.1, 82],
        [1.3, 164],
        [1.5, 164],
      ],
      grow: [
        [0.5, 0],
        [1.1, -100],
        [1.3, -100],
        [2, 0],
      ],
    },
  }),
  staticLayer(boxFront),
];

/** The intro slides in order. They are rendered to still images for the app and animated by the backend. */
export const introScenes = { neighbours, meeting, handover, selling };

export const introPictures = Object.fromEntries(
  Object.entries(introScenes).map(([name, layers]) => [name, svg(SCENE_SIZE, SCENE_SIZE, ...layers.map(layerSvg))]),
);
