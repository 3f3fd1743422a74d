import { sendForm } from './sendForm';
import type { FilePart } from './types';

/** Uploads files as multipart fields named "file"; the OS streams them from disk. */
export async function uploadFiles(url: string, files: FilePart[], headers: Record<string, string> = {}) {
  const form = new FormData();
  files.forEach(({ uri, name, type }) => {
    const address = uri.startsWith('/') ? `file://${uri}` : uri;
    form.append('file', { uri: address, name, type } as unknown as Blob);
  });
  return sendForm(url, form, headers);
}
