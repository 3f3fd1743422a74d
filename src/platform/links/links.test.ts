/*
 * Checks that `resolveShortLink` gives up on a request that is never answered, with the timeout
 * cut to 10 ms.
 */
import { resolveShortLink } from './links';

jest.mock('@/platform/buildSettings/settings', () => ({ API_TIMEOUT: 10, isShortLink: () => false }));

test('times out when the service never responds', async () => {
  // Settles only when the signal aborts, so a call without a signal would leave the test hanging.
  const hang = (_: unknown, { signal }: RequestInit = {}) =>
    new Promise<Response>((__, reject) => signal?.addEventListener('abort', () => reject(new Error('Too late'))));
  jest.spyOn(globalThis, 'fetch').mockImplementation(hang);
  await expect(resolveShortLink('https://link.test/x7')).rejects.toThrow('Too late');
});
