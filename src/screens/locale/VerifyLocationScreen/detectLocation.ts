import { checkPermission } from '@/platform/permissions/permissions';
import { LOCATION_PERMISSION } from '@/platform/permissions/types';
import { getPosition } from '@/platform/position/position';
import type { Position } from '@/platform/position/types';

type Detection = { status: 'ok'; position: Position } | { status: 'fail' };

/** Calls back once with the position, or a failure if access isn't granted. Never prompts. */
export async function detectLocation(callback: (detection: Detection) => void): Promise<void> {
  const position = await checkPermission(LOCATION_PERMISSION)
    .then(access => (access === 'granted' ? getPosition({ timeout: 15000, maximumAge: 10000 }) : undefined))
    .catch(() => undefined);
  callback(position ? { status: 'ok', position } : { status: 'fail' });
}
