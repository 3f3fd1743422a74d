import type { ApiError } from '@/models/ApiError';
import { checked } from '@/services/checked';
import { biddingBidService } from '@/services/product/productServices';
import type { BidRequest } from '@/services/product/productTypes';
import { showToastEx } from '@/utils/showToastEx';

/** Sends a bid and toasts its outcome. A bid is binding, so the bidder is told even after leaving the screen. */
export async function placeBid(bid: BidRequest, failureText: string) {
  try {
    const { data } = await checked(biddingBidService)(bid);
    showToastEx('Đấu giá thành công');
    return data;
  } catch (error) {
    showToastEx((error as ApiError).message || failureText);
    throw error;
  }
}
