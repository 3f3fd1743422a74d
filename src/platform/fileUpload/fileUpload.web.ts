import { sendForm } from './sendForm';
import type { FilePart } from './types';

/** Posts files as parts named "file"; the browser holds them and hands on references. */
export async function uploadFiles(url: string, files: FilePart[], headers: Record<string, string> = {}) {
  const form = new FormData();
  for (const { uri, name, type } of files) {
    const blob = await (await fetch(uri)).blob();
    form.append('file', blob.slice(0, blob.size, type), name);
  }
  return sendForm(url, form, headers);
}
