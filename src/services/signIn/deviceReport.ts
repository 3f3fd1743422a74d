import { Platform } from 'react-native';

import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { appVersion, buildNumber, readDevice } from '@/platform/device/device';
import { service } from '@/services/service';

import { putAppInfoApi } from './signInApis';

const saveAppInfo = service(putAppInfoApi);

/** Tells the backend what this installation runs on. */
export const putAppInfoService = async (): Promise<ResponseEnvelope> =>
  saveAppInfo({
    platform: Platform.OS,
    version: appVersion,
    buildNumber,
    deviceInfo: JSON.stringify(await readDevice()),
  });
