/** Fixed price, auction, or free bargaining. */
export type SellingType = 'PRIVATE' | 'BIDDING' | 'PUBLIC_OFFER';
