/** The token and district headers of every request. Separate from the REST client, so that startup needn't load it. */
export const sessionHeaders: Record<string, string> = {};

/** The former tokens of the current token's owner. */
const replacedTokens = new Set<string>();

/** Sets the token of whoever uses the app from now on. */
export function setToken(token: string): void {
  if (token !== sessionHeaders.Authorization) {
    replacedTokens.clear();
  }
  sessionHeaders.Authorization = token;
}

/** Sets a new token of the same person, as whom a request with the old one may then be repeated. */
export function replaceToken(token: string): void {
  replacedTokens.add(sessionHeaders.Authorization ?? '');
  sessionHeaders.Authorization = token;
}

export const isReplaced = (token: string): boolean => replacedTokens.has(token);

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
