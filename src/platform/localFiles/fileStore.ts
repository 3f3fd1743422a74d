import type { FileStore } from './types';

/** Uses the documents directory because the system may purge the cache. */
async function openFolder() {
  const { Directory, File, Paths } = await import('expo-file-system');
  const folder = new Directory(Paths.document, 'kept');
  return { File, folder };
}

export const fileStore: FileStore = {
  async add(name, uri) {
    const { File, folder } = await openFolder();
    folder.create({ idempotent: true });
    await new File(uri.startsWith('/') ? `file://${uri}` : uri).copy(new File(folder, name));
  },
  async getUri(name) {
    const { File, folder } = await openFolder();
    const file = new File(folder, name);
    if (!file.exists) {
      throw new Error(`The file ${name} is missing`);
    }
    return file.uri;
  },
  async remove(name) {
    const { File, folder } = await openFolder();
    new File(folder, name).delete();
  },
  async listNames() {
    const { folder } = await openFolder();
    return folder.exists ? folder.list().map(({ name }) => name) : [];
  },
};
