import { version } from '../../../package.json';

import type { DeviceRecord } from './types';

export const appVersion = version;
export const buildNumber = '1';

/** Browsers tell a page little of the machine, and some nothing of its memory. */
export async function readDevice(): Promise<DeviceRecord> {
  const { vendor, platform, userAgent, deviceMemory } = navigator as Navigator & { deviceMemory?: number };
  return {
    brand: vendor,
    deviceId: platform,
    deviceName: userAgent,
    manufacturer: vendor,
    maxMemory: deviceMemory ? String(deviceMemory * 2 ** 30) : '',
  };
}
