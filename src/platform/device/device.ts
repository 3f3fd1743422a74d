import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

import type { DeviceRecord } from './types';

/** Version name and build number, as "1.4.0" and "27". */
export const appVersion = Application.nativeApplicationVersion ?? '';
export const buildNumber = Application.nativeBuildVersion ?? '';

export async function readDevice(): Promise<DeviceRecord> {
  const isAndroid = Platform.OS === 'android';
  return {
    brand: Device.brand ?? '',
    // Android has no model identifier; its design name is the nearest.
    deviceId: Device.modelId ?? Device.designName ?? '',
    deviceName: Device.deviceName ?? '',
    manufacturer: Device.manufacturer ?? '',
    // Only Android has a per-app memory limit.
    maxMemory: String(isAndroid ? await Device.getMaxMemoryAsync() : (Device.totalMemory ?? '')),
    ...(isAndroid && { apiLevel: String(Device.platformApiLevel ?? ''), androidId: Application.getAndroidId() }),
  };
}
