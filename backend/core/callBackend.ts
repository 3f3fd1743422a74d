/*
 * Turns a one-line call into a fetch against the backend's own URL and spreads the JSON reply
 * beside its HTTP status, so a test can match both in one object.
 */
import type { Backend } from './backend';

interface RequestOptions {
  body?: object;
  token?: string;
  headers?: Record<string, string>;
}

/** Test helper: sends a request such as "GET /private/profile" to a running backend. */
export async function callBackend({ url }: Backend, call: string, { body, token, headers }: RequestOptions = {}) {
  const [method, path] = call.split(' ');
  // Fetch writes the multipart boundary into a form's Content-Type itself, so that header must
  // stay unset here.
  const isForm = body instanceof FormData;
  const response = await fetch(url + path, {
    method,
    headers: {
      ...(!isForm && { 'Content-Type': 'application/json' }),
      ...(token !== undefined && { Authorization: token }),
      ...headers,
    },
    body: isForm ? body : body && JSON.stringify(body),
  });
  return { status: response.status, ...(await response.json()) };
}
