import type { Backend } from './backend';

interface Call {
  body?: object;
  token?: string;
  headers?: Record<string, string>;
}

/** Calls a running backend as the app does, for tests: "GET /private/profile". */
export async function callBackend({ url }: Backend, call: string, { body, token, headers }: Call = {}) {
  const [method, path] = call.split(' ');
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
