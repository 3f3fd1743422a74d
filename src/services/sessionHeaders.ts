/** Who calls, and from which district: what every call tells. Apart from the REST client, which a start can do without. */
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

/** The sign-in as a header, for uploads, which take a way of their own. */
export const authHeader = (): Record<string, string> =>
  sessionHeaders.Authorization === undefined ? {} : { Authorization: sessionHeaders.Authorization };
