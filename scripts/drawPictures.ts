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
import { introPictures } from './pictures/introScenes';
import { otherIcons } from './pictures/otherIcons';
import { putEmojisIn } from './pictures/putEmojisIn';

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

/** Lets the drawings use the packages' fonts, whatever the machine has. */
function offerFonts(workFolder: string) {
  const folderTags = fonts.map(font => `<dir>${join(root, 'node_modules', font)}</dir>`).join('');
  const file = join(workFolder, 'fonts.conf');
  writeFileSync(file, `<fontconfig>${folderTags}<cachedir>${workFolder}</cachedir></fontconfig>`);
  process.env.FONTCONFIG_FILE = file;
}

const toPng = async (drawing: string) =>
  sharp(Buffer.from(await putEmojisIn(drawing, sharp)))
    .png({ palette: true, effort: 10 })
    .toBuffer();

/** For large pictures with soft colours, sharp on a phone's whole width. */
const toWebp = async (drawing: string) =>
  sharp(Buffer.from(await putEmojisIn(drawing, sharp)), { density: 180 })
    .webp({ quality: 82, effort: 6 })
    .toBuffer();

async function draw() {
  const workFolder = mkdtempSync(join(tmpdir(), 'pictures-'));
  offerFonts(workFolder);
  for (const [folder, drawings] of Object.entries(folders)) {
    const [ending, write] = folder === 'intro' ? (['webp', toWebp] as const) : (['png', toPng] as const);
    const pictures = await Promise.all(
      Object.entries(drawings).map(async ([name, drawing]) => [name, await write(drawing)] as const),
    );
    const target = join(root, 'src/assets', folder);
    rmSync(target, { recursive: true, force: true });
    mkdirSync(target, { recursive: true });
    pictures.forEach(([name, picture]) => writeFileSync(join(target, `${name}.${ending}`), picture));
  }
  rmSync(workFolder, { recursive: true });
}

draw();
