import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

import type { FastifyReply } from 'fastify';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};
const PACKED = /^(text|application|font\/ttf|image\/svg)/;
/** Their names change with their contents. */
const HASHED = /[\\/](_expo|assets)[\\/]/;

export async function sendFile(reply: FastifyReply, folder: string, path: string) {
  // Normalised from the root, a path can't climb out of the folder.
  const name = join(folder, normalize(`/${path}`));
  const info = await stat(name).catch(() => undefined);
  if (!info?.isFile()) {
    return reply.callNotFound();
  }
  const type = TYPES[extname(name)] ?? 'application/octet-stream';
  const isPacked = PACKED.test(type) && /\bgzip\b/.test(reply.request.headers['accept-encoding'] ?? '');
  return reply
    .headers({
      'Content-Type': type,
      'Cache-Control': HASHED.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(isPacked && { 'Content-Encoding': 'gzip' }),
    })
    .send(await (isPacked ? pack(name, info.mtimeMs) : readFile(name)));
}

/** Files as they go out, packed once for all backends of this process, and again only when they change. */
const packed = new Map<string, { changedAt: number; bytes: Promise<Buffer> }>();

function pack(name: string, changedAt: number): Promise<Buffer> {
  let file = packed.get(name);
  if (file?.changedAt !== changedAt) {
    file = { changedAt, bytes: readFile(name).then(bytes => promisify(gzip)(bytes)) };
    packed.set(name, file);
  }
  return file.bytes;
}
