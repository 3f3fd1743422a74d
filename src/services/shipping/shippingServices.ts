/*
 * Makes the shipping status endpoint callable as a service, wrapped in `checked`.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getShippingStatus } from './shippingApis';

export const getShippingStatusService = checked(service(getShippingStatus));
