/** Settings managed on the server. The `…Rule` fields are ids of community threads. */
export interface AppConfig {
  verifyLocaleRule?: number;
  biddingRule?: number;
  safetyPaymentRule?: number;
  paymentProcessRule?: number;
  refundProcessRule?: number;
  buyingRequestRule?: number;
  buyingRequestBanner?: string;
  biddingList?: { banner: string; threadId?: number };
  biddingPromo?: { background: string; sharingUrl?: string; hashtag: string; quote: string };
  cateGiayConfig?: {
    size: { title: string[]; value: { id: number; name: string[] }[] };
    authentic: { id: number; name: string; description: string }[];
    brand?: unknown;
  };
}
