import type { FileStore } from '../types';

/** A kept file reads as the URI it was copied from. */
const files = new Map<string, string>();

export const fileStore: FileStore = {
  add: async (name, uri) => void files.set(name, uri),
  getUri: async name => files.get(name) ?? Promise.reject(new Error(`The file ${name} is missing`)),
  remove: async name => void files.delete(name),
  listNames: async () => [...files.keys()],
};
