/*
 * Picks at most one mark for the corner of a card. The sold state is tested first and hides the
 * selling type; after it the type chooses between a tag icon, a discount pill and a round bidding
 * icon, and any other type gives null. Each mark is positioned absolutely, so the parent has to be
 * the box whose corner it should sit in.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { RowText } from '@/components/text/Text';
import type { SellingType } from '@/models/SellingType';
import { StaticView } from '@/platform/styles/staticViews';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { SoldLabel } from './SoldLabel';

export interface SellingTypeBadgeProps {
  sellingType?: SellingType;
  discountText?: string;
  isSold?: boolean;
}

/** The badge in the top left corner of an item card: selling type, discount or sold. */
export function SellingTypeBadge({ sellingType, discountText, isSold }: SellingTypeBadgeProps) {
  if (isSold) {
    return <SoldLabel />;
  }
  switch (sellingType) {
    case 'PUBLIC_OFFER':
      return <Icon icon="sale_tag" color={null} style={styles.offer} />;
    case 'PRIVATE':
      // Only this type looks at the discount. An undefined or empty text gives null instead of a
      // pill holding just the minus sign.
      return discountText ? <DiscountBadge discountText={discountText} /> : null;
    case 'BIDDING':
      return (
        <StaticView style={styles.bidding}>
          <Icon accessibilityLabel="Đấu giá" icon="bidding_icon" size="small" color={null} />
        </StaticView>
      );
    default:
      return null;
  }
}

/**
 * The minus sign is added here, so "20%" reads "-20%" and callers pass the text without a sign.
 */
function DiscountBadge({ discountText }: { discountText: string }) {
  return (
    <StaticView style={styles.discount}>
      <RowText numberOfLines={1} style={styles.discountText}>
        -{discountText}
      </RowText>
    </StaticView>
  );
}

/**
 * The offer tag starts 2 above the parent's top edge, so a parent that hides its overflow would
 * clip it.
 */
const styles = StyleSheet.create({
  offer: { height: 40, left: AppSpaces.S8, position: 'absolute', top: -2, width: 32 },
  bidding: {
    alignItems: 'center',
    backgroundColor: '#feffff',
    borderRadius: AppSpaces.S12,
    height: 24,
    justifyContent: 'center',
    left: AppSpaces.S8,
    position: 'absolute',
    top: AppSpaces.S8,
    width: 24,
  },
  discount: {
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    borderRadius: AppSpaces.S12,
    left: AppSpaces.S8,
    // Leaves the top right corner to the voice mark.
    maxWidth: '58%',
    paddingHorizontal: AppSpaces.S8,
    paddingVertical: AppSpaces.S4,
    position: 'absolute',
    top: AppSpaces.S8,
  },
  discountText: { color: AppColors.white, fontSize: FSize.S12, fontWeight: '700' },
});
