import { setToken } from './sessionHeaders';
import { clearSocket, disconnectSocket } from './socket/socketClient';

/** Drops the credentials. Call it before the slices reset, so that no later request is sent as this user. */
export function closeSession(): void {
  disconnectSocket();
  clearSocket();
  setToken('');
}
