import { Platform } from 'react-native';

import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { appVersion, buildNumber, readDevice } from '@/platform/device/device';
import { post, service } from '@/services/endpoint';

interface AppInfo {
  platform: string;
  version: string;
  buildNumber: string;
  /** A `DeviceRecord` as JSON. */
  deviceInfo: string;
}

export const putAppInfoApi = post<ResponseEnvelope, AppInfo>('/public/profile/saveDeviceInfo');

const saveAppInfo = service(putAppInfoApi);

/** Tells the backend what this installation runs on. */
export const putAppInfoService = async (): Promise<ResponseEnvelope> =>
  saveAppInfo({
    platform: Platform.OS,
    version: appVersion,
    buildNumber,
    deviceInfo: JSON.stringify(await readDevice()),
  });
