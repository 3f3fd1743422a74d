import type { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION } from '@/platform/permissions/types';
import { findPosition } from '@/utils/functional/findPosition';

import { verifyLocaleService } from './localeServices';

/** Without a reason there is nothing to tell the user. */
export type VerifyLocaleResult =
  | { status: 'ok'; data: { locale: Locale } }
  | { status: 'fail'; reason?: 'blocked_permission' | 'unavailable_location' }
  | { status: 'fail'; reason: 'relate_from_api'; apiError: ApiError };

/** Android blocks at the second refusal. A question that is only closed, there or in a browser, could come forever. */
const MOST_QUESTIONS = 2;

/** Shows the backend that the user is in a district, and asks him for access to his position where it takes that. */
export async function verifyLocaleFn(localeId: number): Promise<VerifyLocaleResult> {
  try {
    let access = await checkPermission(LOCATION_PERMISSION);
    for (let asked = 0; access === 'denied' && asked < MOST_QUESTIONS; asked++) {
      access = await requestPermission(LOCATION_PERMISSION);
    }
    if (access === 'granted') {
      return await verifyHere(localeId);
    }
    return { status: 'fail', reason: access === 'blocked' ? 'blocked_permission' : 'unavailable_location' };
  } catch {
    return { status: 'fail' };
  }
}

async function verifyHere(localeId: number): Promise<VerifyLocaleResult> {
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
