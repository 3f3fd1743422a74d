import type { ApiError } from '@/models/ApiError';
import { DEFAULT_DISTANCE, type Locale } from '@/models/Locale';
import { detectLocaleService } from '@/services/duskleaf/locale/localeServices';
import { findPosition } from '@/utils/functional/findPosition';

export interface Detection {
  /** Whether the device returned a position. */
  isLocated: boolean;
  /** The district at that position, with the default radius and the device's coordinates. */
  locale?: Locale;
  /** Why the backend told no district. */
  error?: ApiError;
}

let running: Promise<Detection> | undefined;

/** Detects the current district. Never rejects, and concurrent callers share one detection. */
export function detectCurrentLocale(): Promise<Detection> {
  running ??= detect().finally(() => {
    running = undefined;
  });
  return running;
}

async function detect(): Promise<Detection> {
  const position = await findPosition();
  if (!position) {
    return { isLocated: false };
  }
  const { latitude: lat, longitude: lng } = position.coords;
  try {
    const { data: district } = await detectLocaleService({ lat, lng });
    return {
      isLocated: true,
      locale: district && { ...district, radius: DEFAULT_DISTANCE, lat, lng, aliasName: district.shortName },
    };
  } catch (error) {
    return { isLocated: true, error: error as ApiError };
  }
}
