import { randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import type { Routes } from '../../core/backend';
import { Refusal } from '../../core/responses';

import { draw, parsePhotoName } from './drawing';
import type { PictureSize } from './links';
import { loadSharp } from './loadSharp';

const widths: Record<PictureSize, number> = { 'ex-sm': 100, sm: 240, md: 480, lg: 800, 'ex-lg': 1280 };
/** The emoji sources are small, so larger drawings would only be blurry. */
const MAX_DRAWING_WIDTH_PX = 800;
const MAX_CONCURRENT_DRAWINGS = 4;
const jpeg = { quality: 84 };

/** Only a few drawings are transparent. */
const isPng = (name: string) => name.endsWith('.png');

const cacheFolder = join(__dirname, '../../..', '.cache', 'pictures');

/** Uploaded images by "size/name", kept in memory until the backend stops. */
const uploads = new Map<string, Buffer>();

/** Stores an image in every size, upright and without EXIF data. Returns its name. */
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

export const isUploadedPicture = (name: string): boolean => uploads.has(`md/${name}`);

/** Whether a client may refer to this picture: an uploaded one, or one of the sample photos. */
export const isStoredPicture = (name: unknown): name is string =>
  typeof name === 'string' && (isUploadedPicture(name) || !!parsePhotoName(name));

const inFlight = new Map<string, Promise<Buffer | undefined>>();
const waiting: (() => void)[] = [];
let running = 0;

async function withConcurrencyLimit<Result>(work: () => Promise<Result>): Promise<Result> {
  if (running < MAX_CONCURRENT_DRAWINGS) running++;
  else await new Promise<void>(resolve => waiting.push(resolve));
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else running--;
  }
}

async function drawAndCache(path: string, name: string, width: number) {
  const bytes = await withConcurrencyLimit(async () => {
    const picture = await draw(name, width);
    return (isPng(name) ? picture?.png() : picture?.jpeg(jpeg))?.toBuffer();
  });
  if (bytes) {
    const file = join(cacheFolder, path);
    const tempFile = `${file}.${randomUUID()}`;
    await mkdir(dirname(file), { recursive: true });
    await writeFile(tempFile, bytes);
    await rename(tempFile, file);
  }
  return bytes;
}

/** Reads a sample image from the disk cache or draws it. Concurrent requests share one promise. */
function samplePicture(size: PictureSize, name: string) {
  const path = `${size}/${name}`;
  let picture = inFlight.get(path);
  if (!picture) {
    picture = readFile(join(cacheFolder, path))
      .catch(() => drawAndCache(path, name, Math.min(widths[size], MAX_DRAWING_WIDTH_PX)))
      .finally(() => inFlight.delete(path));
    inFlight.set(path, picture);
  }
  return picture;
}

export const pictureRoutes: Routes = app => {
  app.get<{ Params: { size: PictureSize; name: string } }>('/pictures/:size/:name', async ({ params }, reply) => {
    const { size, name } = params;
    const isValidPath = Object.hasOwn(widths, size) && /^[\w-]+\.(jpg|png)$/.test(name);
    const bytes = isValidPath && (uploads.get(`${size}/${name}`) ?? (await samplePicture(size, name)));
    if (!bytes) {
      throw new Refusal(404, 'Không tìm thấy hình ảnh này');
    }
    const type = isPng(name) ? 'image/png' : 'image/jpeg';
    reply.headers({ 'Content-Type': type, 'Cache-Control': 'public, max-age=31536000, immutable' });
    return reply.send(bytes);
  });
};
