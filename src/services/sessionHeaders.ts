/** The token and district headers of every request. Separate from the REST client, so that startup needn't load it. */
export const sessionHeaders: Record<string, string> = {};

export function setToken(token: string): void {
  sessionHeaders.Authorization = token;
}

export function setLocaleId(id?: number | string): void {
  if (id) {
    sessionHeaders.localeId = String(id);
  } else {
    delete sessionHeaders.localeId;
  }
}

/** The Authorization header for uploads, which bypass the REST client. */
export const authHeader = (): Record<string, string> =>
  sessionHeaders.Authorization === undefined ? {} : { Authorization: sessionHeaders.Authorization };
