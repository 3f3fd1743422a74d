/*
 * Builds the search services, both wrapped in `checked`. The suggestion service takes the bare
 * keyword and sends it as the query field `keyword`.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './searchApis';

export const getKeywordHistoryService = checked(service(apis.getKeywordHistoryApi));
export const getSuggestService = checked(service(apis.getSuggestApi, (keyword: string) => ({ keyword })));
