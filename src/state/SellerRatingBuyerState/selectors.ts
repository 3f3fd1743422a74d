import type { RootState } from '@/state/store';

export const selectRatingState = (state: RootState) => state.SellerRatingBuyerState;
