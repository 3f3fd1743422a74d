/*
 * Makes the posting endpoints callable. Posting and editing are checked, but name suggestions
 * aren't, so their caller judges the response.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getSuggestName, postProductApi, updateAProductApi } from './postingApis';

export const postProductService = checked(service(postProductApi));
export const updateAProductService = checked(service(updateAProductApi));
export const getSuggestNameService = service(getSuggestName);
