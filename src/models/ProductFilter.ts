import type { AppendInfo, CategoryPath } from './AppendInfo';
import type { SortOption } from './SortOption';

export const SHIPPING_ENUM = { NO_SHIPPING: 1, CAN_SHIPPING: 2 } as const;

/** In dong; a missing bound is no bound. */
export interface PriceRange {
  fromPrice?: number;
  toPrice?: number;
}

/** What narrows a search, besides its keyword. */
export interface ProductFilter extends PriceRange {
  /** The radius around the current district, in km. */
  distance?: number;
  category?: CategoryPath;
  appendInfo?: Omit<AppendInfo, 'subCate'>;
  order?: SortOption;
  /** Missing until the delivery switch has been touched. */
  shipId?: (typeof SHIPPING_ENUM)[keyof typeof SHIPPING_ENUM];
  negotiable?: boolean;
  /** The advertisement that opened the search. */
  adId?: number;
}
