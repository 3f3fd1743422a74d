import { copyFileSync, existsSync, mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

import { eventSource, fakeExpoModules } from '../harness/nativeModules';

const documents = mkdtempSync(join(tmpdir(), 'morvani-documents-'));
export const cache = mkdtempSync(join(tmpdir(), 'morvani-cache-'));
const toUri = (path: string) => pathToFileURL(path).href;

/** A real file or directory. Like the native classes, it rejects bare paths, and throws when deleted twice. */
class FileSystemPath {
  constructor(readonly uri: string) {}

  get exists() {
    return existsSync(fileURLToPath(this.uri));
  }

  validatePath() {
    fileURLToPath(this.uri);
  }

  delete() {
    rmSync(fileURLToPath(this.uri), { recursive: true });
  }
}

class FileSystemFile extends FileSystemPath {
  async copy({ uri }: FileSystemFile) {
    copyFileSync(fileURLToPath(this.uri), fileURLToPath(uri));
  }
}

class FileSystemDirectory extends FileSystemPath {
  create({ idempotent = false } = {}) {
    mkdirSync(fileURLToPath(this.uri), { recursive: idempotent });
  }

  listAsRecords() {
    const path = fileURLToPath(this.uri);
    return readdirSync(path).map(name => ({ isDirectory: false, uri: toUri(join(path, name)) }));
  }
}

fakeExpoModules({
  FileSystem: {
    ...eventSource,
    documentDirectory: `${toUri(documents)}/`,
    cacheDirectory: `${toUri(cache)}/`,
    FileSystemFile,
    FileSystemDirectory,
    FileSystemUploadTask: class {},
    FileSystemDownloadTask: class {},
  },
});

afterAll(() => [documents, cache].forEach(path => rmSync(path, { recursive: true })));
