/*
 * Tells whether the active district is verified; undefined without a district.
 */
import { useCurrentLocale } from './useCurrentLocale';

export function useIsVerifyLocale(): boolean | undefined {
  return useCurrentLocale()?.isVerified;
}
