import { randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import { Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';

import { draw } from './drawing';
import type { PictureSize } from './links';
import { loadSharp } from './loadSharp';

const widths: Record<PictureSize, number> = { 'ex-sm': 100, sm: 240, md: 480, lg: 800, 'ex-lg': 1280 };
/** The things on the sample pictures are small originals: drawn larger they'd only blur. */
const LARGEST_DRAWING = 800;
const DRAWN_AT_ONCE = 4;
const jpeg = { quality: 84 };

const cache = join(__dirname, '../../..', '.cache', 'pictures');

/** What was uploaded, by "size/name"; like all that people do here it lasts until the backend ends. */
const uploads = new Map<string, Buffer>();

/** Stores a picture in every size, upright and without what the camera wrote into it; returns its name. */
export async function savePicture(bytes: Buffer): Promise<string> {
  const sharp = loadSharp();
  const name = `${randomUUID()}.jpg`;
  const picture = sharp(bytes).autoOrient().flatten({ background: '#fff' });
  try {
    await Promise.all(
      Object.entries(widths).map(async ([size, width]) => {
        const resized = picture.clone().resize({ width, withoutEnlargement: true });
        uploads.set(`${size}/${name}`, await resized.jpeg(jpeg).toBuffer());
      }),
    );
  } catch {
    Object.keys(widths).forEach(size => uploads.delete(`${size}/${name}`));
    throw new Refusal(415, 'Tệp này không phải là hình ảnh');
  }
  return name;
}

const drawings = new Map<string, Promise<Buffer | undefined>>();
const waiting: (() => void)[] = [];
let busy = 0;

async function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  if (busy < DRAWN_AT_ONCE) busy++;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else busy--;
  }
}

/** Draws a sample picture and keeps it for the next time. */
async function drawAndKeep(path: string, name: string, width: number) {
  const bytes = await inTurn(async () => (await draw(name, width))?.jpeg(jpeg).toBuffer());
  if (bytes) {
    const file = join(cache, path);
    const unfinished = `${file}.${randomUUID()}`;
    await mkdir(dirname(file), { recursive: true });
    await writeFile(unfinished, bytes);
    await rename(unfinished, file);
  }
  return bytes;
}

/** The sample picture of this name, from the cache when it was drawn before. */
function samplePicture(size: PictureSize, name: string) {
  const path = `${size}/${name}`;
  let picture = drawings.get(path);
  if (!picture) {
    picture = readFile(join(cache, path))
      .catch(() => drawAndKeep(path, name, Math.min(widths[size], LARGEST_DRAWING)))
      .finally(() => drawings.delete(path));
    drawings.set(path, picture);
  }
  return picture;
}

export const pictureRoutes: Routes = app => {
  app.get<{ Params: { size: PictureSize; name: string } }>('/pictures/:size/:name', async ({ params }, reply) => {
    const { size, name } = params;
    const isName = Object.hasOwn(widths, size) && /^[\w-]+\.jpg$/.test(name);
    const bytes = isName && (uploads.get(`${size}/${name}`) ?? (await samplePicture(size, name)));
    if (!bytes) {
      throw new Refusal(404, 'Không tìm thấy hình ảnh này');
    }
    reply.headers({ 'Content-Type': 'image/jpeg', 'Cache-Control': 'public, max-age=31536000, immutable' });
    return reply.send(bytes);
  });
};
