/*
 * Builds the checked calls that load the categories and send the favourite ones. A falsy `type`,
 * such as 0, counts as not given.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getCategoriesApi } from '../product/productApis';
import type { Id } from '../product/productTypes';

import { sendFavoriteCategoriesApi } from './categoryApis';

export const getCategoriesService = checked(
  service(getCategoriesApi, (type: Id | void) => ({ type: type || undefined })),
);
export const sendFavoriteCategoriesService = checked(service(sendFavoriteCategoriesApi));
