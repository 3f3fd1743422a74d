/*
 * Declares the typed endpoints for creating, reading and answering an invitation link; each is
 * plain data, a method with a path, and sends nothing until eventServices wraps it into a
 * function.
 */
import type { GiftInvite } from '@/models/GiftCampaign';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post, put } from '@/services/endpoint';

export const createInviteLink = put<ResponseEnvelope<{ link: string }>, { data: GiftInvite }>(
  '/private/event/createInviteLink',
);
export const getInviteLinkInfoApi = get<ResponseEnvelope<GiftInvite>, { id: string }>('/private/event/getInviteData');
/** `status` tells whether the invitation was accepted. */
export const submitInviteStatus = post<ResponseEnvelope, { inviteId: string; status: boolean }>(
  '/private/event/submitInviteStatus',
);
