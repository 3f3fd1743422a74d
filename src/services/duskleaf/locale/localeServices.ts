/*
 * Builds the district calls from their endpoints, each wrapped in `checked` so that a non-2xx
 * `responseCode` rejects. Callers such as `verifyLocaleFn` can therefore treat a refusal like any
 * other failed call.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './localeApis';

export const detectLocaleService = checked(service(apis.detectLocaleApi));
export const detectNUserNVerifyLocaleService = checked(service(apis.detectNUserNVerifyLocaleApi));
export const useLocaleService = checked(service(apis.useLocaleApi));
export const dropLocationService = checked(service(apis.dropLocationApi, (localeId: number) => ({ localeId })));
export const dropAndUseLocaleService = checked(service(apis.dropAndUseLocaleApi));
/**
 * Falsy values become undefined, so an empty keyword counts as not given.
 */
export const getLocaleAroundService = checked(
  service(apis.getLocaleAroundApi, ({ limit, offset, lat, lng, keyword }) => ({
    limit,
    offset,
    lat: lat || undefined,
    lng: lng || undefined,
    keyword: keyword || undefined,
  })),
);
export const verifyLocaleService = checked(service(apis.verifyLocaleApi));
/** @unused No screen proposes a new district. */
export const requestOpenLocaleService = checked(service(apis.requestOpenLocaleApi));
