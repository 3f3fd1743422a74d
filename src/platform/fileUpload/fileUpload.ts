import { getReadableUri } from '../localFiles/localFiles';

import { sendForm } from './sendForm';
import type { FilePart } from './types';

/** Uploads files as multipart fields named "file"; the OS streams them from disk. */
export async function uploadFiles(url: string, files: FilePart[], headers: Record<string, string> = {}) {
  const form = new FormData();
  for (const { uri, name, type } of files) {
    const address = uri.startsWith('/') ? `file://${uri}` : await getReadableUri(uri);
    form.append('file', { uri: address, name, type } as unknown as Blob);
  }
  return sendForm(url, form, headers);
}
