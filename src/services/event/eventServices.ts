/*
 * Turns the invitation endpoints into callable functions; the info lookup takes a bare id and
 * wraps it as the query object.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { createInviteLink, getInviteLinkInfoApi, submitInviteStatus } from './eventApis';

export const createInviteLinkService = checked(service(createInviteLink));
export const getInviteLinkInfoService = checked(service(getInviteLinkInfoApi, (id: string) => ({ id })));
export const submitInviteStatusService = checked(service(submitInviteStatus));
