/*
 * Runs the device report for both platforms with fixed Expo values and inspects the request given
 * to axios. Only `restClient.request` is replaced, so the mapping, the service and `apiRequest`
 * all take part.
 */
import { Platform } from 'react-native';

import { restClient } from '@/services/restClient';

import { putAppInfoService } from './deviceReport';

jest.mock('expo-application', () => ({
  nativeApplicationVersion: '1.4.0',
  nativeBuildVersion: '27',
  getAndroidId: () => 'dd96dec43fb81c97',
}));
// `modelId` is null, so the expected `deviceId` is the design name 'V720A'.
jest.mock('expo-device', () => ({
  brand: 'vsmart',
  modelId: null,
  designName: 'V720A',
  deviceName: 'Máy của Lan',
  manufacturer: 'VinSmart',
  totalMemory: 3_000_000_000,
  getMaxMemoryAsync: async () => 402653184,
  platformApiLevel: 34,
}));

afterEach(() => jest.restoreAllMocks());

const device = { brand: 'vsmart', deviceId: 'V720A', deviceName: 'Máy của Lan', manufacturer: 'VinSmart' };

// The expected `maxMemory` is the total of 3000000000 on iOS but 402653184, from
// `getMaxMemoryAsync`, on Android. The records are compared as JSON text, so a changed field order
// fails too.
test.each([
  ['ios', { ...device, maxMemory: '3000000000' }],
  ['android', { ...device, maxMemory: '402653184', apiLevel: '34', androidId: 'dd96dec43fb81c97' }],
] as const)('on %s sends the device info as one JSON string with its fields in order', async (platform, record) => {
  // `restoreAllMocks` puts the real value back after each test.
  jest.replaceProperty(Platform, 'OS', platform);
  const request = jest.spyOn(restClient, 'request').mockResolvedValue({ data: {} });
  await putAppInfoService();

  expect(request.mock.calls[0]![0]).toMatchObject({
    url: '/public/profile/saveDeviceInfo',
    method: 'POST',
    data: { platform, version: '1.4.0', buildNumber: '27', deviceInfo: JSON.stringify(record) },
  });
});
