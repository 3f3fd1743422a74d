import { dirname, join } from 'node:path';

import { loadSharp } from './loadSharp';

const FONT = '800ExtraBold/Montserrat_800ExtraBold.ttf';

interface TextBox {
  color: string;
  align: 'left' | 'centre';
  width: number;
  height: number;
}

/** Draws the text as large as fits into the box. The result may be smaller than the box. */
export const drawText = (text: string, { color, ...box }: TextBox): Promise<Buffer> =>
  loadSharp()({
    text: {
      text: `<span foreground="${color}">${text}</span>`,
      font: 'Montserrat ExtraBold',
      fontfile: join(dirname(require.resolve('@expo-google-fonts/montserrat/package.json')), FONT),
      rgba: true,
      ...box,
    },
  })
    .png()
    .toBuffer();
