/*
 * Builds the settings object for the app: the ids of the rule threads, the auction and buying
 * banners, and the choices of shoe size and authenticity. The size table is computed from the
 * first size and a row count.
 */
import type { AppConfig } from '@/models/AppConfig';

import { ruleThreadIds } from '../community/samples/ordinary';
import { photoName } from '../pictures/drawing';

export const FIRST_SHOE_SIZE = 35;
const SHOE_SIZE_COUNT = 12;
const heading = ['EU', 'US', 'UK', 'cm'];

/**
 * `shoeSize` is a constant declared further down, so this must not be called before the module has
 * finished loading.
 */
export const appConfig = (): AppConfig => ({
  ...ruleThreadIds,
  biddingList: { banner: '/pictures/lg/banner-bidding.jpg', threadId: ruleThreadIds.biddingRule },
  biddingPromo: {
    background: '/pictures/ex-lg/poster-auction.jpg',
    hashtag: '#Morvani',
    quote: 'Mình đang đấu giá món này trên Morvani, vào xem cùng nhé!',
  },
  buyingRequestBanner: `/pictures/lg/${photoName('far', 3, ['🛒'])}`,
  cateGiayConfig: {
    // The first size is the heading row of the table.
    size: { title: heading, value: [{ id: 0, name: heading }, ...Array.from({ length: SHOE_SIZE_COUNT }, shoeSize)] },
    authentic: [
      { id: 1, name: 'Chính hãng', description: 'Mua tại cửa hàng hoặc đại lý của hãng.' },
      { id: 2, name: 'Xách tay', description: 'Hàng chính hãng mua ở nước ngoài mang về.' },
      { id: 3, name: 'Hàng gia công', description: 'Sản xuất theo mẫu, không phải hàng của hãng.' },
      { id: 4, name: 'Không rõ', description: 'Người bán không chắc nguồn gốc của đôi giày.' },
    ],
  },
});

/**
 * Converts a row's position to sizes rounded to the nearest half. Index 3 gives 38, 5.81, 4.81 and
 * 24.1, shown as 38, 6, 5 and 24. Ids start at 1 because the heading row has 0.
 */
const shoeSize = (_: unknown, index: number) => ({
  id: index + 1,
  name: [FIRST_SHOE_SIZE + index, 3.5 + index * 0.77, 2.5 + index * 0.77, 22 + index * 0.7].map(size =>
    String(Math.round(size * 2) / 2),
  ),
});
