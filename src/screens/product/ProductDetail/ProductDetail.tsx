/*
 * Loads one item by the id in the route parameters and lays out its page: gallery, details and
 * comments in a scroll view, with a header floating above it and the offer section and bottom bar
 * around it. The loaded item and its operations go down both as props and through
 * ProductDetailContext. Until the item arrives, the small preview from the route feeds the gallery
 * and the header. Two children report back: the offer section's header height becomes padding at
 * the end of the scroll content, and the bottom bar's background colour fills the strip beneath
 * it.
 */
import { useMemo, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { RecordError } from '@/components/feedback/RecordError';
import { useParams } from '@/hooks/navigation/useParams';
import { RefreshControl } from '@/platform/refresh/RefreshControl';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { ProductDetailBottomBar } from './bottomBar/ProductDetailBottomBar';
import { CommentsPreview } from './CommentsPreview';
import { ProductDetailGallery } from './gallery/ProductDetailGallery';
import { DetailInfoPlaceholder, DetailInfoSection } from './info/DetailInfoSection';
import { ProductDetailContext } from './ProductDetailContext';
import { ProductDetailHeader } from './ProductDetailHeader';
import { PublicOfferSection } from './publicOffers/PublicOfferSection';
import { ITEM_NOT_FOUND, useProductDetail } from './useProductDetail';

export function ProductDetail() {
  // The id is read here only to key the page. A new id makes React unmount the old page, so the
  // scroll position, offer height and strip colour start again.
  const { productId } = useParams<'ProductDetail'>();
  // A link or a push message can point this screen at another item, which must inherit nothing from the last one.
  return <ProductPage key={productId} />;
}

function ProductPage() {
  const { productId, productLitleInfo, getRequestAddProof } = useParams<'ProductDetail'>();
  const { detail, error, refreshing = false, operations } = useProductDetail(productId);
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Ids are compared as strings, so 9 and '9' match. The leading check matters before loading:
  // without it a missing viewer and a missing seller would both read 'undefined' and make the
  // viewer an owner.
  const isOwner = !!viewerId && String(viewerId) === String(detail?.seller.id);
  // Changes of strip colour or offer height don't reach the context's readers, as long as the hook
  // hands back the same operations object.
  const context = useMemo(() => ({ detail, ...operations }), [detail, operations]);

  const insets = useSafeAreaInsets();
  // Stays white until the bottom bar reports its own background.
  const [stripColor, setStripColor] = useState<string>(AppColors.white);
  // Without a profile, the seller would be asked for an offer on their own item.
  const hasPublicOffers = !!viewerId && detail?.product.sellingType === 'PUBLIC_OFFER';
  // Added to the S32 padding only while the offer section is shown, so the last comments can be
  // scrolled clear of its header.
  const [offersHeight, setOffersHeight] = useState(0);
  // The lazy initialiser keeps one value for the page's life. Scrolling writes to it and the
  // header reads it, so no scroll event re-renders this page.
  const [scrollY] = useState(() => new Animated.Value(0));

  // The error replaces the scroll view only when there is no item to show, so a failed refresh
  // leaves a loaded item in place. The header is outside that choice, which keeps its back button
  // within reach after a failure.
  return (
    <ProductDetailContext value={context}>
      <View style={styles.screen}>
        <KeyboardAvoidingContent>
          <View collapsable={false} style={styles.screen}>
            {error && !detail ? (
              <RecordError error={error} notFoundText={ITEM_NOT_FOUND} onPress={operations.reload} />
            ) : (
              <ScrollView
                contentContainerStyle={{ paddingBottom: AppSpaces.S32 + (hasPublicOffers ? offersHeight : 0) }}
                keyboardShouldPersistTaps="handled"
                refreshControl={
                  <RefreshControl
                    progressViewOffset={insets.top}
                    refreshing={refreshing}
                    onRefresh={operations.refresh}
                  />
                }
                scrollEventThrottle={16}
                showsVerticalScrollIndicator={false}
                onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
              >
                <ProductDetailGallery
                  images={detail?.images}
                  initShowActualImages={getRequestAddProof}
                  isOwner={isOwner}
                  product={detail?.product}
                  urlImageFirstLoading={productLitleInfo?.imageUrl}
                  onAskProofingChanged={operations.onAskProofingChanged}
                />
                {detail ? (
                  <DetailInfoSection
                    fallbackName={productLitleInfo?.productName}
                    isOwner={isOwner}
                    product={detail.product}
                    seller={detail.seller}
                    onFollowChanged={operations.onFollowChanged}
                    onUpdateBiddingInfo={operations.onUpdateBiddingInfo}
                  />
                ) : (
                  <DetailInfoPlaceholder />
                )}
                {detail && <CommentsPreview productId={detail.product.id} sellerId={detail.seller.id} />}
              </ScrollView>
            )}
            <ProductDetailHeader
              infoLitleProduct={productLitleInfo}
              isOwner={isOwner}
              product={detail?.product}
              scrollY={scrollY}
            />
            {hasPublicOffers && (
              <PublicOfferSection
                isOwner={isOwner}
                product={detail.product}
                seller={detail.seller}
                onHeaderLayout={({ nativeEvent }) => setOffersHeight(nativeEvent.layout.height)}
              />
            )}
          </View>
          {detail && (
            <ProductDetailBottomBar
              isOwner={isOwner}
              product={detail.product}
              seller={detail.seller}
              onBackgroundChange={setStripColor}
            />
          )}
        </KeyboardAvoidingContent>
        <View style={{ backgroundColor: stripColor, height: insets.bottom }} />
      </View>
    </ProductDetailContext>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
});
