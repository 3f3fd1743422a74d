import { isSessionExpired } from '@/models/ApiError';

import { isReplaced, sessionHeaders } from './sessionHeaders';

/** Gets the user a new token, if he wants one. `isRefusedAgain` tells that the refused token is itself a new one. */
type Renewer = (isRefusedAgain: boolean) => Promise<unknown>;

let renew: Renewer | undefined;
let running: Promise<unknown> | undefined;
/** The refused token that the user has decided not to renew for now. */
let postponedToken: string | undefined;

/** Installs what renews the session, because services know nothing of the store and the screens. */
export function setSessionRenewer(renewer?: Renewer): void {
  renew = renewer;
}

export const isRenewingSession = (): boolean => !!running;

export const isRenewalPostponed = (): boolean =>
  postponedToken !== undefined && postponedToken === sessionHeaders.Authorization;

/** Lets the next refused request ask the user again. */
export function resumeRenewal(): void {
  postponedToken = undefined;
}

/** Whether the owner of a refused token has a new one. Requests that fail together wait for one renewal. */
async function hasNewToken(refused: string, isWrite: boolean, isRefusedAgain: boolean): Promise<boolean> {
  // A write follows a press, so it may ask again.
  if (renew && refused === sessionHeaders.Authorization && (isWrite || !isRenewalPostponed())) {
    running ??= renew(isRefusedAgain).finally(() => (running = undefined));
    await running;
    postponedToken = sessionHeaders.Authorization === refused ? refused : undefined;
  }
  return isReplaced(refused);
}

/**
 * Sends a request in the user's name. If the session has expired, it waits for a new one of the same person and is sent
 * once more, which is safe for a write too: the backend didn't carry out what it refused.
 */
export async function withSession<Response>(send: () => Promise<Response>, isWrite: boolean): Promise<Response> {
  const canRepeat = async (error: unknown, token: string | undefined, isRefusedAgain: boolean) =>
    !!token && isSessionExpired(error) && hasNewToken(token, isWrite, isRefusedAgain);

  const token = sessionHeaders.Authorization;
  try {
    return await send();
  } catch (error) {
    if (!(await canRepeat(error, token, false))) {
      throw error;
    }
  }
  const newToken = sessionHeaders.Authorization;
  try {
    return await send();
  } catch (error) {
    await canRepeat(error, newToken, true);
    throw error;
  }
}
