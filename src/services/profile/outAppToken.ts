/*
 * Makes the token request callable, without adding `checked` to it.
 */
import { service } from '@/services/service';

import { getTokenOutAppApi } from './profileApis';

export const getTokenOutAppService = service(getTokenOutAppApi);
