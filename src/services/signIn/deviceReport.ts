/*
 * Gathers the platform, version, build number and device record into one request. The record goes
 * in as a JSON string, not as a nested object, and is read first: if that fails, nothing is sent.
 */
import { Platform } from 'react-native';

import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { appVersion, buildNumber, readDevice } from '@/platform/device/device';
import { service } from '@/services/service';

import { putAppInfoApi } from './signInApis';

const saveAppInfo = service(putAppInfoApi);

/** Reports the app version and device details. */
export const putAppInfoService = async (): Promise<ResponseEnvelope> =>
  saveAppInfo({
    platform: Platform.OS,
    version: appVersion,
    buildNumber,
    deviceInfo: JSON.stringify(await readDevice()),
  });
