import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

import type { FastifyReply } from 'fastify';

const CONTENT_TYPES: Record<string, string> = {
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
const COMPRESSIBLE = /^(text|application|font\/ttf|image\/svg)/;
/** These files have a content hash in their name, so they can be cached forever. */
const HASHED = /[\\/](_expo|assets)[\\/]/;

export async function sendFile(reply: FastifyReply, folder: string, path: string) {
  // Normalising against "/" prevents path traversal out of the folder.
  const name = join(folder, normalize(`/${path}`));
  const info = await stat(name).catch(() => undefined);
  if (!info?.isFile()) {
    return reply.callNotFound();
  }
  const type = CONTENT_TYPES[extname(name)] ?? 'application/octet-stream';
  const useGzip = COMPRESSIBLE.test(type) && /\bgzip\b/.test(reply.request.headers['accept-encoding'] ?? '');
  return reply
    .headers({
      'Content-Type': type,
      'Cache-Control': HASHED.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(useGzip && { 'Content-Encoding': 'gzip' }),
    })
    .send(await (useGzip ? readGzipped(name, info.mtimeMs) : readFile(name)));
}

/** Gzipped files, shared by all backends in this process and refreshed when a file changes. */
const gzipCache = new Map<string, { modifiedAt: number; bytes: Promise<Buffer> }>();

function readGzipped(name: string, modifiedAt: number): Promise<Buffer> {
  let file = gzipCache.get(name);
  if (file?.modifiedAt !== modifiedAt) {
    file = { modifiedAt, bytes: readFile(name).then(bytes => promisify(gzip)(bytes)) };
    gzipCache.set(name, file);
  }
  return file.bytes;
}
