/**
 * Draws the app's icons and illustrations: `npx tsx scripts/drawPictures.ts`. Run it after a change to a drawing in
 * scripts/pictures and commit the files that it writes.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import sharp from 'sharp';

import { appIcon } from './pictures/appIcon';
import { designKitIcons } from './pictures/designKitIcons';
import { designKitImages, images } from './pictures/illustrations';
import { inlineEmojis } from './pictures/inlineEmojis';
import { introPictures } from './pictures/introScenes';
import { otherIcons } from './pictures/otherIcons';

const root = resolve(__dirname, '..');
const fonts = ['@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts', '@expo-google-fonts/montserrat'];

const folders = {
  app: appIcon,
  'duskleaf/icons': designKitIcons,
  iconpng: otherIcons,
  'duskleaf/images': designKitImages,
  images,
  intro: introPictures,
};

/** Points fontconfig at the packages' fonts, so the output doesn't depend on the machine. */
function configureFonts(workFolder: string) {
  const folderTags = fonts.map(font => `<dir>${join(root, 'node_modules', font)}</dir>`).join('');
  const file = join(workFolder, 'fonts.conf');
  writeFileSync(file, `<fontconfig>${folderTags}<cachedir>${workFolder}</cachedir></fontconfig>`);
  process.env.FONTCONFIG_FILE = file;
}

const toPng = async (drawing: string) =>
  sharp(Buffer.from(await inlineEmojis(drawing, sharp)))
    .png({ palette: true, effort: 10 })
    .toBuffer();

/** For large images with gradients, at a resolution that stays sharp at full phone width. */
const toWebp = async (drawing: string) =>
  sharp(Buffer.from(await inlineEmojis(drawing, sharp)), { density: 180 })
    .webp({ quality: 82, effort: 6 })
    .toBuffer();

async function draw() {
  const workFolder = mkdtempSync(join(tmpdir(), 'pictures-'));
  configureFonts(workFolder);
  for (const [folder, drawings] of Object.entries(folders)) {
    const [extension, encode] = folder === 'intro' ? (['webp', toWebp] as const) : (['png', toPng] as const);
    const pictures = await Promise.all(
      Object.entries(drawings).map(async ([name, drawing]) => [name, await encode(drawing)] as const),
    );
    const target = join(root, 'src/assets', folder);
    rmSync(target, { recursive: true, force: true });
    mkdirSync(target, { recursive: true });
    pictures.forEach(([name, picture]) => writeFileSync(join(target, `${name}.${extension}`), picture));
  }
  rmSync(workFolder, { recursive: true });
}

draw();
