import { DEFAULT_DISTANCE, type Locale } from '@/models/Locale';
import { detectLocaleService } from '@/services/duskleaf/locale/localeServices';
import { findPosition } from '@/utils/functional/findPosition';

export interface Detection {
  /** Whether the phone could tell where it is. */
  isLocated: boolean;
  /** The district there, as the app works with it. */
  locale?: Locale;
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
  const answer = await detectLocaleService({ lat, lng }).catch(() => undefined);
  const district = answer?.data;
  return {
    isLocated: true,
    locale: district && { ...district, radius: DEFAULT_DISTANCE, lat, lng, aliasName: district.shortName },
  };
}
