import { version } from '../../../package.json';

import type { DeviceRecord } from './types';

export const appVersion = version;
export const buildNumber = '1';

/** Browsers expose little device information, and some omit the memory size. */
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
