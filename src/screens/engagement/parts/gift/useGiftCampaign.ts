import { useEffect } from 'react';

import { useFetchApi } from '@/hooks/requests/useFetchApi';
import type { GiftCampaignConfig } from '@/models/GiftCampaign';
import { loadContentBlock } from '@/services/remoteConfig/loadContentBlock';
import { KEY_DATA_TET_SEND_GIFT } from '@/services/remoteConfig/remoteConfig';

const loadCampaign = () => loadContentBlock<GiftCampaignConfig>(KEY_DATA_TET_SEND_GIFT);

/** Loads the greeting campaign when the screen mounts. */
export function useGiftCampaign() {
  const { result: campaign, error, excute: load } = useFetchApi(loadCampaign);
  useEffect(() => load(), [load]);
  const cards = Array.isArray(campaign?.arrayData) ? campaign.arrayData.filter(Boolean) : [];
  return { campaign, cards, error, load };
}
