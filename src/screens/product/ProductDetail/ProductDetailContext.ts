/*
 * Hands the loaded item and its operations to components below the product page. Outside a
 * provider there is no item, the callbacks do nothing and `catchUp` answers true.
 */
import { createContext } from 'react';

import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ProductDetailModel } from '@/models/products';

export interface ProductDetailContextValue {
  /** Missing until the item has loaded. */
  detail?: ProductDetailModel;
  reload: () => void;
  catchUp: () => boolean;
  onUpdateBiddingInfo: (fields: BiddingInfo) => void;
}

const noop = () => {};

export const ProductDetailContext = createContext<ProductDetailContextValue>({
  reload: noop,
  catchUp: () => true,
  onUpdateBiddingInfo: noop,
});
