import type { UploadAnswer } from './types';

/**
 * Posts a form and resolves with any answer. The platform itself writes the "Content-Type", with the boundary between
 * the parts in it. On phones only this request, not `fetch`, takes files by their address.
 */
export const sendForm = (url: string, form: FormData, headers: Record<string, string>) =>
  new Promise<UploadAnswer>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value));
    request.onload = () => resolve({ status: request.status, data: request.responseText });
    // Comes after every end, and changes nothing where the answer is in. Phones put the reason into the text.
    request.onloadend = () => reject(new Error(request.responseText || 'No connection'));
    request.send(form);
  });
