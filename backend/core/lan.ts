import { networkInterfaces } from 'node:os';

export const LOOPBACK = '127.0.0.1';

const PRIVATE_RANGES = [/^192\.168\./, /^10\./, /^172\.(1[6-9]|2\d|3[01])\./];

/**
 * The address that `--lan` or `--lan=ADDRESS` asks for; undefined without the option. Home networks come before the
 * ranges that VPNs and containers use, and a public address is never picked.
 */
export function lanAddressOf(args: string[], interfaces = networkInterfaces()): string | undefined {
  const option = args.find(arg => /^--lan(=|$)/.test(arg));
  if (!option) {
    return undefined;
  }
  const own = Object.values(interfaces).flatMap(entries => entries?.map(({ address }) => address) ?? []);
  const address = option.split('=')[1] || PRIVATE_RANGES.flatMap(range => own.filter(one => range.test(one)))[0];
  if (!address) {
    throw new Error('This computer is on no local network. Name its address: --lan=ADDRESS');
  }
  if (!own.includes(address)) {
    throw new Error(`${address} is not an address of this computer`);
  }
  return address;
}
