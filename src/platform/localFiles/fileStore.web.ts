import { toPhoneKey } from '../storage/storage.web';

import type { FileStore } from './types';

const FILES = 'files';

/** Resolves once the transaction is committed. */
function transact<Result>(mode: IDBTransactionMode, run: (files: IDBObjectStore) => IDBRequest<Result>) {
  return new Promise<Result>((resolve, reject) => {
    const opening = indexedDB.open(toPhoneKey('keptFiles'));
    opening.onupgradeneeded = () => opening.result.createObjectStore(FILES);
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const transaction = opening.result.transaction(FILES, mode);
      const request = run(transaction.objectStore(FILES));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
      opening.result.close();
    };
  });
}

export const fileStore: FileStore = {
  async add(name, uri) {
    const blob = await (await fetch(uri)).blob();
    await transact('readwrite', files => files.put(blob, name));
  },
  async getUri(name) {
    const blob = await transact<Blob | undefined>('readonly', files => files.get(name));
    if (!blob) {
      throw new Error(`The file ${name} is missing`);
    }
    return URL.createObjectURL(blob);
  },
  remove: name => transact('readwrite', files => files.delete(name)),
  listNames: async () => (await transact('readonly', files => files.getAllKeys())).map(String),
};
