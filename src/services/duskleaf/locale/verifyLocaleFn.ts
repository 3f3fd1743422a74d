import type { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION } from '@/platform/permissions/types';
import { findPosition } from '@/utils/functional/findPosition';

import { verifyLocaleService } from './localeServices';

/** A failure without a `reason` shows no message. */
export type VerifyLocaleResult =
  | { status: 'ok'; data: { locale: Locale } }
  | { status: 'fail'; reason?: 'blocked_permission' | 'unavailable_location' }
  | { status: 'fail'; reason: 'relate_from_api'; apiError: ApiError };

/**
 * Android blocks after the second denial. A prompt that is only dismissed, there or in a browser, could repeat forever.
 */
const MAX_PERMISSION_PROMPTS = 2;

/** Verifies that the device is in a district, requesting the location permission if needed. */
export async function verifyLocaleFn(localeId: number): Promise<VerifyLocaleResult> {
  try {
    let access = await checkPermission(LOCATION_PERMISSION);
    for (let prompts = 0; access === 'denied' && prompts < MAX_PERMISSION_PROMPTS; prompts++) {
      access = await requestPermission(LOCATION_PERMISSION);
    }
    if (access === 'granted') {
      return await verifyAtCurrentPosition(localeId);
    }
    return { status: 'fail', reason: access === 'unavailable' ? 'unavailable_location' : 'blocked_permission' };
  } catch {
    return { status: 'fail' };
  }
}

async function verifyAtCurrentPosition(localeId: number): Promise<VerifyLocaleResult> {
  const position = await findPosition();
  if (!position?.coords) {
    return { status: 'fail', reason: 'unavailable_location' };
  }
  const { latitude, longitude } = position.coords;
  try {
    const { data } = await verifyLocaleService({ localeId, lat: latitude, lng: longitude });
    return data?.locale ? { status: 'ok', data: { ...data, locale: data.locale } } : { status: 'fail' };
  } catch (apiError) {
    return { status: 'fail', reason: 'relate_from_api', apiError: apiError as ApiError };
  }
}
