/*
 * Wraps the public profile requests in `service` and `checked`, turning simple arguments into the
 * query where the endpoint needs more.
 */
import type { RouteId } from '@/models/routes/RouteId';
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './publicProfileApis';

/**
 * Callers choose only the offset, so consecutive pages start at 0, 10, 20 and so on.
 */
const RATING_PAGE_SIZE = 10;

/** Any user's public profile; `profileServices` loads the signed-in user's own. */
export const getUserProfileService = checked(service(apis.getDetailPublicProfileApi, (id: RouteId) => ({ id })));
export const getRatingListService = checked(
  service(apis.getRatingListApi, ({ offset, userId }: { offset: number; userId: RouteId }) => ({
    limit: RATING_PAGE_SIZE,
    offset,
    userId,
  })),
);
export const getReportUserTypesService = checked(service(apis.getReportUserTypesApi));
export const reportUserService = checked(service(apis.reportUserApi));
