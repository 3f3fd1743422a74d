import { NoResponseError, type UploadResponse } from './types';

/** Long enough for ten photos that share a slow connection. */
const UPLOAD_TIMEOUT_MS = 120_000;

/**
 * Posts a form and resolves for any HTTP status. The platform sets "Content-Type" with the multipart boundary. Uses XHR
 * because, on phones, `fetch` doesn't accept files by URI.
 */
export const sendForm = (url: string, form: FormData, headers: Record<string, string>) =>
  new Promise<UploadResponse>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    request.timeout = UPLOAD_TIMEOUT_MS;
    Object.entries(headers).forEach(([name, value]) => request.setRequestHeader(name, value));
    request.onload = () => resolve({ status: request.status, data: request.responseText });
    // Fires after every outcome, and is a no-op once resolved. Native XHR puts the failure reason in `responseText`.
    request.onloadend = () => reject(new NoResponseError(request.responseText || 'No connection'));
    request.send(form);
  });
