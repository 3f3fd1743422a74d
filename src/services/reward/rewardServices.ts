import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getTolvoKrama } from './rewardApis';

/** The user's karma in the sister community app. */
export const getTolvoKramaService = checked(service(getTolvoKrama));
