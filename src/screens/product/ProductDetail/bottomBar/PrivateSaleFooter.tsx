/*
 * Draws the bottom bar of a fixed-price item: asking and offering in a pill, the seller's phone
 * contacts, the favourite button and sharing. Asks and offers go through useBuyerActions, whose
 * verificationSheet is rendered along with the bar. The bar disappears for a sold item or when
 * either side has blocked the other.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row } from '@/components/DesignKit';
import { FavouriteButton } from '@/components/product/FavouriteButton';
import { SellerContactButtons } from '@/components/product/SellerContactButtons';
import { useBuyerActions } from '@/components/product/useBuyerActions';
import { useFavourite } from '@/hooks/product/useFavourite';
import type { ProductDetailModel } from '@/models/products';
import { isSold } from '@/models/ProductStatus';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { shareOrCopyLink } from '@/utils/functional/shareOrCopyLink';
import { showToastEx } from '@/utils/showToastEx';

import { AskOfferPill } from './AskOfferPill';

interface PrivateSaleFooterProps extends Pick<ProductDetailModel, 'product' | 'seller'> {
  /**
   * Hides the pill and the contact buttons. The favourite button is drawn either way and is told
   * about the owner.
   */
  isOwner: boolean;
}

/**
 * A missing or empty link gets a toast, since there is nothing to share.
 */
const shareItem = (link?: string) =>
  link
    ? shareOrCopyLink(link, 'Chia sẻ qua thất bại, vui lòng thử lại.')
    : showToastEx('Lỗi sản phẩm không tồn tại link để chia sẻ.');

/** The actions on a fixed-price item. Its owner can only share it. */
export function PrivateSaleFooter({ product, seller, isOwner }: PrivateSaleFooterProps) {
  // This and the other hooks must stay above the early return below: React needs the same hooks on
  // each render, and an item can become sold or blocked while the screen is open.
  const { ask, offer, isAsking, verificationSheet } = useBuyerActions(product.id, () =>
    logEvent({ name: 'pd_detail_click_asking' }),
  );
  const favourite = useFavourite(product);
  // The empty list logs one display per mount, not one per render. `void` drops the result,
  // because an effect may return nothing but a cleanup function.
  useEffect(() => void logEvent({ name: 'pd_detail_display_asking' }), []);

  // Compared with false, not tested for truth: while either block flag is undefined the bar stays
  // hidden, so the buttons appear only when both are known to be false.
  if (isSold(product.statusId) || product.isBlocked !== false || product.blockedByOther !== false) {
    return null;
  }
  // The `gap` view takes all the free width and so pushes the favourite and share buttons to the
  // right. Without a phone number the contacts are left out and the gap grows.
  return (
    <Row style={styles.bar}>
      <View style={styles.space} />
      {!isOwner && (
        <>
          <AskOfferPill
            hideMakeAnOffer={product.hideMakeAnOffer}
            isAsking={isAsking}
            textInitialConversation="Mặt hàng này còn không bạn?"
            onPressAskWithMessage={text => ask({ product, seller }, text)}
            onPressOffer={() => offer({ product, seller })}
          />
          <View style={styles.space} />
        </>
      )}
      {!isOwner && !!seller.phoneNumber && <SellerContactButtons phoneNumber={seller.phoneNumber} />}
      <View style={styles.gap} />
      <FavouriteButton {...favourite} isOwner={isOwner} />
      <TouchableDebounce
        accessibilityLabel="Chia sẻ"
        style={styles.share}
        onPress={() => shareItem(product.dynamicLink)}
      >
        <Icon icon="share" />
      </TouchableDebounce>
      <View style={styles.space} />
      {verificationSheet}
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: AppColors.white,
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    paddingVertical: AppSpaces.S8,
  },
  // Gives way on a narrow phone, where the buttons need nearly the whole width.
  space: { flexShrink: 1, width: AppSpaces.S16 },
  gap: { flex: 1 },
  share: { alignItems: 'center', height: AppSpaces.S48, justifyContent: 'center', width: AppSpaces.S40 },
});
