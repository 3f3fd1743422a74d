import { DEFAULT_DISTANCE, type Locale } from '@/models/Locale';
import { detectLocaleService } from '@/services/duskleaf/locale/localeServices';
import { findPosition } from '@/utils/functional/findPosition';

export interface Detection {
  /** Whether the phone could tell where it is. */
  isLocated: boolean;
  /** The district there, as the app works with it. */
  locale?: Locale;
  /** Why the backend named no district. */
  error?: unknown;
}

let running: Promise<Detection> | undefined;

/** Finds the district that the phone is in. It never fails, and who asks while it runs gets the same answer. */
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
    return { isLocated: true, error };
  }
}
