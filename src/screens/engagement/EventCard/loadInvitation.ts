import { Image } from 'expo-image';

import type { EventCardConfig } from '@/models/GiftCampaign';
import { getInviteLinkInfoService } from '@/services/event/eventServices';
import { loadContentBlock } from '@/services/remoteConfig/loadContentBlock';
import { KEY_DATA_EVENT_CARD } from '@/services/remoteConfig/remoteConfig';
import { unusableAnswer } from '@/services/unusableAnswer';

/** Resolves once everything on the card can be shown, its picture included. */
export async function loadInvitation(id: string) {
  const [card, { data: invite }] = await Promise.all([
    loadContentBlock<EventCardConfig>(KEY_DATA_EVENT_CARD),
    getInviteLinkInfoService(id),
  ]);
  if (!invite || (card.imageUrl && !(await Image.prefetch(card.imageUrl)))) {
    throw unusableAnswer();
  }
  return { card, invite };
}
