/** Who calls, and from which district: what every call tells. Apart from the REST client, which a start can do without. */
export const callHeaders: Record<string, string> = {};

export function setToken(token: string): void {
  callHeaders.Authorization = token;
}

export function setLocaleId(id?: number | string): void {
  if (id) {
    callHeaders.localeId = String(id);
  } else {
    delete callHeaders.localeId;
  }
}

/** The sign-in as a header, for uploads, which take a way of their own. */
export const authorization = (): Record<string, string> =>
  callHeaders.Authorization === undefined ? {} : { Authorization: callHeaders.Authorization };
