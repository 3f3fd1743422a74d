/*
 * Checks how the local network address is chosen and which connections a running backend accepts.
 * The first tests pass made-up interfaces to `lanAddressOf`, so the computer's real network has no
 * influence. The last two start a backend on a free port and overwrite a socket's address to
 * imitate other networks and machines.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import type { NetworkInterfaceInfo } from 'node:os';

import { startBackend } from './backend';
import { lanAddressOf } from './lan';

const interfacesWith = (...addresses: string[]) => ({
  en0: addresses.map(address => ({ address }) as NetworkInterfaceInfo),
});

it.each([
  [[], undefined],
  [['--lan'], '192.168.1.7'],
  [['--lan=10.8.0.2'], '10.8.0.2'],
])('with the options %j the address on the local network is %s', (args, address) => {
  expect(lanAddressOf(args, interfacesWith('127.0.0.1', '172.17.0.1', '10.8.0.2', '192.168.1.7'))).toBe(address);
});

it('never picks a public address', () => {
  expect(() => lanAddressOf(['--lan'], interfacesWith('127.0.0.1', '203.0.113.9'))).toThrow('no local network');
});

it("refuses an address that isn't this computer's", () => {
  expect(() => lanAddressOf(['--lan=10.8.0.3'], interfacesWith('10.8.0.2'))).toThrow('not an address');
});

it("drops connections from the computer's other networks", async () => {
  const { app, url, close } = await startBackend();
  // Prepended so that the fake address is in place before the backend's own listener compares it
  // and destroys the socket.
  app.server.prependListener('connection', socket =>
    Object.defineProperty(socket, 'localAddress', { value: '203.0.113.9' }),
  );
  const response = once(get(`${url}/pages/terms`), 'response');
  await expect(response.finally(close)).rejects.toMatchObject({ code: 'ECONNRESET' });
});

it('listens on loopback by default, and blocks the desk and consent pages for other machines', async () => {
  const { app, url: origin, close } = await startBackend();
  let caller = '';
  // A getter, because fetch may reuse a connection and each request must show its own caller.
  app.server.on('connection', socket => Object.defineProperty(socket, 'remoteAddress', { get: () => caller }));
  const statusOf = async (path: string, address: string) => {
    caller = address;
    return (await fetch(origin + path)).status;
  };
  try {
    expect(app.addresses()).toMatchObject([{ address: '127.0.0.1' }]);
    // `%64` is an encoded "d", so the block must also hold for the decoded path.
    for (const url of ['/', '/desk/network', '/%64esk/network', '/consent/google/people']) {
      expect([url, await statusOf(url, '127.0.0.1'), await statusOf(url, '192.168.1.8')]).toEqual([url, 200, 403]);
    }
    expect(await statusOf('/pages/terms', '192.168.1.8')).toBe(200);
  } finally {
    await close();
  }
});
