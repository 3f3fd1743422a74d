/*
 * Picks the price display by the way an item is sold. An auction gets its own live section with
 * all the props; other items get one line with the price and the age of the post.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';
import { fromNow } from '@/utils/fromNow';

import { AuctionPriceSection, type PriceSectionProps } from './AuctionPriceSection';

export function PriceSection(props: PriceSectionProps) {
  const { sellingType, price, createdAt } = props.product;
  if (sellingType === 'BIDDING') {
    return <AuctionPriceSection {...props} />;
  }
  // An item open to offers shows a fixed word for "negotiable", even if it has a price.
  const text = sellingType === 'PUBLIC_OFFER' ? 'Thương lượng' : formatFullPrice(price);
  return <PriceRow createdAt={createdAt} text={text} />;
}

/**
 * The age is worked out on render and doesn't tick. When fromNow gives nothing, the label is left
 * out together with its "Đăng" prefix.
 */
function PriceRow({ text, createdAt }: { text: string; createdAt?: string }) {
  const age = fromNow(createdAt);
  return (
    <View style={styles.row}>
      <Text style={styles.price}>{text}</Text>
      {!!age && <Text style={styles.posted}>Đăng {age}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'baseline',
    flexDirection: 'row',
    // A long price puts the date on a line of its own.
    flexWrap: 'wrap',
    columnGap: AppSpaces.S8,
    justifyContent: 'space-between',
    marginHorizontal: AppSpaces.S16,
    marginTop: AppSpaces.S16,
  },
  price: { color: AppColors.primary_green, fontSize: FSize.S24, fontWeight: '700' },
  posted: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
