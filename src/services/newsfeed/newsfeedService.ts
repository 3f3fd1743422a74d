import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { feedService } from '../product/feedService';

import { getQuickFilterOptionsApi, productListApi } from './newsfeedApis';

/** Loads a page of items for sale nearby. */
export const getNewsfeedService = feedService(service(productListApi));
export const getQuickFilterOptionsService = checked(service(getQuickFilterOptionsApi));
