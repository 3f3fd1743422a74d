/*
 * Puts a timing function on `window` that lays out made-up feed records, for a caller in the page
 * to run.
 */
import { transformProductsWithAdsLayout } from '@/utils/transformProductsWithAdsLayout';

const record = (id: number) => {
  // Tested first, so 187, a multiple of both 11 and 17, is an advertisement. 11 gets the 1:1
  // format and 22 the 1:2.
  if (id % 11 === 0) {
    return { id, type: 'ADS', layoutFormat: id % 2 ? '1:1' : '1:2' };
  }
  if (id % 17 === 0) {
    return { type: 'THREAD_NEW', data: { id } };
  }
  return {
    id,
    distance: id % 15,
    price: id * 1000,
    productName: `Xe đạp ${id}`,
    imageName: `${id}.jpg`,
    customInfo: ['Mới'],
  };
};

/** How long each of some rounds takes over as many new records, in ms. */
Object.assign(window, {
  layOut: (entries: number, rounds: number) =>
    Array.from({ length: rounds }, () => {
      // Built before the clock starts, so only the layout is timed.
      const records = Array.from({ length: entries }, (_, index) => record(index + 1));
      const start = performance.now();
      transformProductsWithAdsLayout(records as never, undefined, '0');
      return performance.now() - start;
    }),
});
