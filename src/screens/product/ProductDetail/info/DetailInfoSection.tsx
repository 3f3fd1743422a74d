import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { ProductDescription } from '@/components/product/ProductDescription';
import { ProductInfoList } from '@/components/product/ProductInfoList/ProductInfoList';
import { ProductStatsRow } from '@/components/product/ProductStatsRow';
import { SellTheSame } from '@/components/product/SellTheSame';
import { CopyableText } from '@/components/text/CopyableText';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ContentProductDetailModel, SellerProductDetailModel } from '@/models/products';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { PriceSection } from '../price/PriceSection';

import { SellerInfoCard } from './SellerInfoCard';

interface DetailInfoSectionProps {
  /**
   * Has to be replaced, not mutated, when a bid or another change arrives, or the memoised section
   * will not render again.
   */
  product: ContentProductDetailModel;
  seller: SellerProductDetailModel;
  isOwner: boolean;
  /** The name that the opener knew, for an item without one. */
  fallbackName?: string;
  /**
   * Handed to the seller card, which has it called when the follow state changes.
   */
  onFollowChanged: () => void;
  onUpdateBiddingInfo: (update: BiddingInfo) => void;
}

/**
 * This and the next function live outside the component, so their identity is the same on every
 * render and they never make a child's props look changed.
 */
const searchKeyword = (keySearch: string) =>
  NavigationServices.navigate('SearchResults', { keySearch, comeFrom: 'ProductDetail' });

/**
 * Carries no product id, so a listener has to know by itself which item is meant.
 */
const openOffers = () => emitter.emit(AppEvents.PRODUCT_DETAIL_OPEN_FREEDOM_OFFER_LIST);

/**
 * The shallow comparison of memo helps only while the parent keeps both callbacks stable. For an
 * auction, a new onUpdateBiddingInfo costs more than a render, since the price block then leaves
 * and joins its room again.
 */
export const DetailInfoSection = memo(function DetailInfoSection(props: DetailInfoSectionProps) {
  // The fallback name also replaces an empty product name, not just a missing one, because it is
  // chosen with ||.
  const { product, seller, isOwner, fallbackName, onFollowChanged, onUpdateBiddingInfo } = props;
  return (
    <View>
      <PriceSection isOwner={isOwner} product={product} onUpdateBiddingInfo={onUpdateBiddingInfo} />
      <View style={styles.nameLine}>
        <CopyableText contentText={product.productName || fallbackName} styleText={styles.name} />
      </View>
      <ProductStatsRow product={product} onOffersPress={openOffers} />
      <ProductInfoList product={product} />
      <ProductDescription
        description={product.description?.trim()}
        isBidding={product.sellingType === 'BIDDING'}
        onKeywordPress={searchKeyword}
      />
      <SellerInfoCard isOwner={isOwner} sellerInfo={seller} onFollowChanged={onFollowChanged} />
      {!isOwner && <SellTheSame product={product} />}
    </View>
  );
});

/**
 * Needs neither product nor seller, so it can be drawn before either has loaded.
 */
export function DetailInfoPlaceholder() {
  return (
    <PlaceHolderShine style={styles.placeholder}>
      <PlaceHolderLineItem style={styles.longLine} />
      <PlaceHolderLineItem style={styles.longLine} />
      <View style={styles.shortLines}>
        <PlaceHolderLineItem style={styles.shortLine} />
        <PlaceHolderLineItem style={styles.shortLine} />
        <PlaceHolderLineItem style={styles.shortLine} />
      </View>
    </PlaceHolderShine>
  );
}

const styles = StyleSheet.create({
  nameLine: { marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
  name: { fontSize: FSize.S16, fontWeight: '700' },
  placeholder: { gap: AppSpaces.S12, padding: AppSpaces.S16 },
  longLine: { height: AppSpaces.S30, width: AppSpaces.S160 },
  shortLines: { flexDirection: 'row', gap: AppSpaces.S12 },
  shortLine: { height: AppSpaces.S30, width: AppSpaces.S80 },
});
