import type { FeedEntry } from '@/models/FeedBlock';
import { NavigationServices } from '@/utils/NavigationServices';

import { openProduct } from './openProduct';

/** Handles a press on an item or an ad. Community cards handle their own presses. */
export function openFeedEntry({ type, data }: FeedEntry): void {
  if (!type && data.id) {
    openProduct(data.id, data);
  } else if (type === 'ADS' && data.adType !== 'PICK_ADS') {
    NavigationServices.navigate('SearchResults', { AdsConditionsPayload: data.payload2, AdsId: data.id });
  } else if (type === 'ADS' && data.adId) {
    const { adId: id, advertisingName, dynamicLink } = data;
    NavigationServices.navigate('PickGroupProduct', { id, advertisingName, dynamicLink });
  }
}
