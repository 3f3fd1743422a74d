/*
 * Turns a feed item into the track that `useFeedPlayback` gives to `useVoiceTrack`; null names
 * become undefined.
 */
import type { ProductDetailModel } from '@/models/products';
import type { VoiceTrack } from '@/platform/audio/types';

export const createTrack = ({ product, seller }: ProductDetailModel): VoiceTrack => ({
  id: product.id,
  url: product.audioUrl ?? '',
  title: product.productName ?? undefined,
  artist: seller.fullname ?? undefined,
  album: 'Morvani audio collections',
});
