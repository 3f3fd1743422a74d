import { createContext } from 'react';

import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ProductDetailModel } from '@/models/products';
import type { VoteState } from '@/services/product/productTypes';

export interface ProductDetailContextValue {
  /** Missing until the item has loaded. */
  detail?: ProductDetailModel;
  reload: () => void;
  onUpdateBiddingInfo: (fields: BiddingInfo) => void;
  updateVoting: (fields: VoteState) => void;
}

const noop = () => {};

export const ProductDetailContext = createContext<ProductDetailContextValue>({
  reload: noop,
  onUpdateBiddingInfo: noop,
  updateVoting: noop,
});
