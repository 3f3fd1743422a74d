import { dirname, join } from 'node:path';

import type Sharp from 'sharp';

import { AppColors } from '@/theme/colors';

const assets = join(dirname(require.resolve('@lobehub/fluent-emoji-3d/package.json')), 'assets');

const clothes = { pink: AppColors.primary_pink, green: AppColors.primary_green };

/** The app colour that replaces an emoji's blue or violet clothes. */
export type Dye = keyof typeof clothes;

/** The margin on each side of a shadow image, as a fraction of its width. */
export const SHADOW_MARGIN = 1 / 8;

const clamp01 = (amount: number) => Math.min(1, Math.max(0, amount));

async function dyed(sharp: typeof Sharp, file: string, dye: Dye) {
  const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const cloth = [1, 3, 5].map(at => parseInt(clothes[dye].slice(at, at + 2), 16));
  for (let at = 0; at < data.length; at += 4) {
    const [red, green, blue] = [data[at]!, data[at + 1]!, data[at + 2]!];
    // The second factor spares lips, which are a redder violet.
    const amount = clamp01((blue - Math.min(red, green) - 18) / 30) * clamp01((blue - red + 12) / 24);
    const light = Math.max(red, green, blue) / 222;
    cloth.forEach((value, channel) => {
      data[at + channel] = Math.min(255, data[at + channel]! * (1 - amount) + value * light * amount);
    });
  }
  return sharp(data, { raw: { width: info.width, height: info.height, channels: 4 } });
}

/** A blurred shadow needs only a small bitmap; an SVG filter would be twenty times slower. */
async function shadowOf(sharp: typeof Sharp, file: string) {
  const side = 96;
  const margin = side * SHADOW_MARGIN;
  const { data, info } = await sharp(file)
    .ensureAlpha()
    .resize(side - 2 * margin)
    .extend({ top: margin, bottom: margin, left: margin, right: margin, background: '#0000' })
    .blur(2.2)
    .raw()
    .toBuffer({ resolveWithObject: true });
  for (let at = 0; at < data.length; at += 4) {
    data.set([0x6b, 0x4a, 0x12, data[at + 3]! * 0.34], at);
  }
  return sharp(data, { raw: { width: info.width, height: info.height, channels: 4 } });
}

function drawEmoji(sharp: typeof Sharp, file: string, kind?: string) {
  if (!kind) {
    return sharp(file);
  }
  return kind === 'shadow' ? shadowOf(sharp, file) : dyed(sharp, file, kind as Dye);
}

/** Replaces emoji links with data URLs: "emoji:1f3e0", "emoji:1f3e0~pink" (recoloured) or "emoji:1f3e0~shadow". */
export async function inlineEmojis(drawing: string, sharp: typeof Sharp): Promise<string> {
  const pictures = new Map<string, string>();
  for (const [link, code, kind] of drawing.matchAll(/emoji:([\da-f-]+)(?:~(\w+))?/g)) {
    if (pictures.has(link)) continue;
    const picture = await drawEmoji(sharp, join(assets, `${code}.webp`), kind);
    const bytes = await picture.png().toBuffer();
    pictures.set(link, `data:image/png;base64,${bytes.toString('base64')}`);
  }
  return drawing.replace(/emoji:[\da-f-]+(~\w+)?/g, link => pictures.get(link)!);
}
