/*
 * Loads the web push module into a fake window and plays the desk page's part by posting messages
 * to it. Each test opens its own frame, because the module reads the address and starts listening
 * for taps on that window.
 */
import { wait } from '@/testing/time';

import type * as Push from './push.web';

const PAGE = 'http://backend.test';

let listeners: ((event: object) => void)[];

/** Loads the module as if the app's frame had this query string. */
function openFrame(search: string): typeof Push {
  listeners = [];
  const location = { href: `${PAGE}/phone/${search}`, search };
  Object.assign(globalThis.window, {
    location,
    history: { replaceState: (_state: unknown, _title: string, address: URL) => (location.href = address.href) },
    addEventListener: (_type: string, listener: (event: object) => void) => listeners.push(listener),
    removeEventListener: (_type: string, listener: object) =>
      (listeners = listeners.filter(other => other !== listener)),
  });
  // The module queues taps and adds its first listener on import, so it needs a fresh copy, loaded
  // after the window is faked.
  jest.resetModules();
  return require('./push.web');
}

const tap = (messageId: string, origin = PAGE) =>
  [...listeners].forEach(listener =>
    listener({ origin, data: { type: 'morvani/pushOpened', message: { messageId } } }),
  );

test('a tap is queued until there is a listener, and delivered once', async () => {
  const { onPushOpened } = openFrame('?phone=1');
  const first = jest.fn();
  const second = jest.fn();
  tap('1');
  const end = onPushOpened(first);
  await wait();
  tap('2');
  // Taps are queued again from here, so '3' waits for `second`, while '4' is dropped for its
  // origin.
  end();
  tap('3');
  tap('4', 'http://elsewhere.test');
  onPushOpened(second);
  await wait();

  expect([first, second].map(({ mock }) => mock.calls.flat())).toEqual([
    [{ messageId: '1' }, { messageId: '2' }],
    [{ messageId: '3' }],
  ]);
});

test('the launch message is returned once, even across a reload', async () => {
  const message = { messageId: '5', data: { action: 'CHAT' } };
  const { getInitialPush } = openFrame(`?phone=1&push=${encodeURIComponent(JSON.stringify(message))}`);
  expect(await getInitialPush()).toEqual(message);
  // The first call took `push` out of the address, so a reload would find nothing either.
  expect(await getInitialPush()).toBeUndefined();
  expect(window.location.href).toBe(`${PAGE}/phone/?phone=1`);
});
