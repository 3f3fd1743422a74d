/*
 * Accepts pictures and recordings as multipart uploads and serves the recordings back. Each upload
 * endpoint reads its single file through `fileOf`; pictures go on to `savePicture`, while
 * recordings are kept in `db.sounds` under a random name that becomes part of their URL.
 */
import { randomUUID } from 'node:crypto';

import multipart from '@fastify/multipart';
import type { FastifyRequest } from 'fastify';

import { imageUploadApi, multipleSizeUploadApi, publicImageUploadApi } from '@/services/imageUpload/imageUploadApis';
import { uploadSoundApi } from '@/services/sound/soundApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { pictureUrl } from '../pictures/links';
import { savePicture } from '../pictures/pictures';

const MAX_UPLOAD_BYTES = 20 * 1024 * 1024;

/** Formats are detected by their magic bytes, because the client labels every recording "audio/m4a". */
const SOUND_TYPES: [start: RegExp, type: string][] = [
  [/^....ftyp/s, 'audio/mp4'],
  [/^\x1a\x45\xdf\xa3/, 'audio/webm'],
  [/^OggS/, 'audio/ogg'],
  [/^RIFF....WAVE/s, 'audio/wav'],
  [/^(ID3|\xff[\xe2-\xfb])/, 'audio/mpeg'],
];

export const uploadRoutes: Routes = (app, backend) => {
  const { sounds } = backend.db;

  // Beyond this size, `toBuffer` in `fileOf` rejects instead of returning a truncated file.
  app.register(multipart, { limits: { fileSize: MAX_UPLOAD_BYTES, files: 1 } });

  for (const api of [imageUploadApi, publicImageUploadApi]) {
    route(app, api, async request => {
      const name = await savePicture(await fileOf(request));
      return ok({ uploadedUrl: pictureUrl(backend, name, 'ex-lg'), uploadedUrlThumb: pictureUrl(backend, name) });
    });
  }

  // `responseCode` comes after the spread so that 205 wins; the HTTP status stays 200.
  route(app, multipleSizeUploadApi, async request => ({
    ...ok({ imageName: await savePicture(await fileOf(request)) }),
    responseCode: 205,
  }));

  route(app, uploadSoundApi, async request => {
    const bytes = await fileOf(request);
    // Latin-1 turns each byte into one character, so the patterns can match raw bytes. Twelve are
    // enough to reach the end of `WAVE` in a WAV header.
    const start = bytes.toString('latin1', 0, 12);
    const type = SOUND_TYPES.find(([pattern]) => pattern.test(start))?.[1];
    if (!type) {
      throw new Refusal(415, 'Tệp này không phải là âm thanh');
    }
    const name = randomUUID();
    sounds.set(name, { type, bytes });
    return ok({ uploadedUrl: `${backend.url}/sounds/${name}` });
  });

  app.get<{ Params: { name: string } }>('/sounds/:name', ({ params: { name }, headers: { range } }, reply) => {
    const sound = sounds.get(name);
    if (!sound) {
      return reply.callNotFound();
    }
    // Takes `bytes` once, because a sample tune synthesizes its whole WAV at every read.
    const { type, bytes } = sound;
    reply.headers({ 'Content-Type': type, 'Accept-Ranges': 'bytes' });
    // A missing or unsupported header, such as one with several ranges, leaves both undefined, and
    // the whole recording is sent.
    const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? [];
    if (!from && !to) {
      return reply.send(bytes);
    }
    // A range without a start means the last N bytes.
    const start = from ? Number(from) : Math.max(0, bytes.length - Number(to));
    // Clamped to the last byte: of 22 bytes, `20-99` gives 20 to 21 and `-5` gives 17 to 21.
    const end = Math.min(from && to ? Number(to) : Infinity, bytes.length - 1);
    // True when the range starts past the end, such as `22-` of 22 bytes, or for `-0`.
    if (start > end) {
      return reply.status(416).header('Content-Range', `bytes */${bytes.length}`).send();
    }
    return reply
      .status(206)
      .header('Content-Range', `bytes ${start}-${end}/${bytes.length}`)
      .send(bytes.subarray(start, end + 1));
  });
};

async function fileOf(request: FastifyRequest): Promise<Buffer> {
  const file = request.isMultipart() ? await request.file() : undefined;
  if (!file) {
    throw new Refusal(400, 'Không có tệp nào được gửi');
  }
  return file.toBuffer();
}
