import { AppColors } from '../../src/theme/colors';

import { box, logoMark, svg } from './svg';

const SIZE = 1024;

export const appIcon = {
  // A full square, because stores and launchers apply their own corner mask.
  icon: svg(
    SIZE,
    SIZE,
    box(0, 0, SIZE, SIZE, 0, AppColors.secondary_yellow),
    logoMark(720, undefined, undefined, 152, 152),
  ),
  // The launch screen's logo; its background colour is in app.config.ts.
  splash: svg(SIZE, SIZE, logoMark(SIZE)),
};
