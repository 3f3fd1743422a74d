import { randomBytes } from 'node:crypto';

import type { Db, Person } from './db';

export const randomToken = () => randomBytes(24).toString('base64url');

/** Opens a session and returns its token. */
export function signIn(db: Db, person: Person): string {
  const token = randomToken();
  db.tokens.set(token, person);
  return token;
}
