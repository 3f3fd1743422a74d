import { AppColors } from '../../src/theme/colors';

import { box, mark, svg } from './svg';

const SIZE = 1024;

export const appIcon = {
  // Stores and home screens cut its corners to their own shape.
  icon: svg(
    SIZE,
    SIZE,
    box(0, 0, SIZE, SIZE, 0, AppColors.secondary_yellow),
    mark(720, undefined, undefined, 152, 152),
  ),
  // The launch screen's logo; its background colour is in app.config.ts.
  splash: svg(SIZE, SIZE, mark(SIZE)),
};
