import { getReadableUri } from '../localFiles/localFiles';

import { sendForm } from './sendForm';
import type { FilePart } from './types';

/** Uploads files as multipart fields named "file", reading each from its blob or data URL. */
export async function uploadFiles(url: string, files: FilePart[], headers: Record<string, string> = {}) {
  const form = new FormData();
  for (const { uri, name, type } of files) {
    const blob = await (await fetch(await getReadableUri(uri))).blob();
    form.append('file', blob.slice(0, blob.size, type), name);
  }
  return sendForm(url, form, headers);
}
