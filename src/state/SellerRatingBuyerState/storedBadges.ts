import type { ListBadgeSellerRatingBuyerModel } from '@/models/products';
import { deviceStorage } from '@/platform/storage/storage';

const KEY = 'LIST_BADGE_SELLER_RATING_BUYER';

const ignore = () => undefined;

/** Never rejects: a copy that can't be read is deleted. */
export async function readBadges(): Promise<ListBadgeSellerRatingBuyerModel[] | undefined> {
  try {
    const text = await deviceStorage.getItem(KEY);
    const badges: unknown = text === null ? undefined : JSON.parse(text);
    if (badges === undefined || Array.isArray(badges)) {
      return badges;
    }
  } catch {
    // Deleted below.
  }
  await deviceStorage.removeItem(KEY).catch(ignore);
}

export function storeBadges(badges: ListBadgeSellerRatingBuyerModel[]): void {
  deviceStorage.setItem(KEY, JSON.stringify(badges)).catch(ignore);
}
