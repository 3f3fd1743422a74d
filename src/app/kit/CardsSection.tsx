/*
 * Lays out product cards, a text filter and an overlay header in a set of fixed states, so that
 * their looks can be compared side by side. Shared sample data in item feeds Card, which fills in
 * defaults and lets a sample override just the props it wants to show. Pair puts two cards next to
 * each other. The only live state is the chosen filter tab; the cards' press handlers do nothing.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TabTextFilter } from '@/components/choices/TabTextFilter';
import { FEED_HEIGHT, FEED_ITEM_SPACING, FEED_WIDTH } from '@/components/feed/feedSizes';
import { FeedProductCard, type FeedProductCardProps } from '@/components/product/FeedProductCard';
import { OverlayHeader } from '@/components/product/OverlayHeader';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

import { Sample, Samples } from './Sample';

/**
 * Builds links with the 'md' size argument, so the card pictures here share one size.
 */
const picture = (name: string) => convertImageNameToLinkImage(name, 'md');

/**
 * Baseline product for Card. Its distance and thumbImage are overridden in some samples, so
 * changing a value here alters just the cards that don't set it themselves.
 */
const item = {
  thumbImage: picture('front-room1_1f45fh45.jpg'),
  name: 'Sneaker hồng phấn size 37, mới đi hai lần',
  price: '330K',
  condition: 'Như mới',
  distance: '< 3km',
  numberOfViews: 10,
};

/**
 * The order of spreads matters: item first, then the sizes, then the caller's props, so a caller
 * wins. An explicit distance={undefined} also wins over '< 3km', because spreading copies a key
 * even when its value is undefined. A style passed in would replace the fixed size, not merge with
 * it.
 */
const Card = (props: Partial<FeedProductCardProps>) => (
  <FeedProductCard
    {...item}
    onPress={() => {}}
    containerStyle={{ width: FEED_WIDTH }}
    style={{ height: FEED_HEIGHT, width: FEED_WIDTH }}
    {...props}
  />
);

const Pair = ({ children }: { children: ReactNode }) => <View style={styles.pair}>{children}</View>;

const filters = [
  { id: '0', name: 'Tất cả' },
  { id: '1', name: 'Đang bán' },
  { id: '2', name: 'Đã bán' },
];

export default function CardsSection() {
  // Undefined at first, so idTabActive matches none of the ids '0' to '2' until onChangeTabText
  // supplies one.
  const [filter, setFilter] = useState<string>();
  return (
    <Samples>
      <Sample name="TabTextFilter">
        <TabTextFilter data={filters} idTabActive={filter} onChangeTabText={setFilter} />
      </Sample>
      <Sample name="Fixed price, with a discount; an auction with a voice pitch">
        <Pair>
          <Card sellingType="PRIVATE" discountText="61%" />
          <Card sellingType="BIDDING" audioUrl="pitch.m4a" thumbImage={picture('far-room3_1f45ch225.jpg')} />
        </Pair>
      </Sample>
      <Sample name="Free bargaining; sold">
        <Pair>
          <Card sellingType="PUBLIC_OFFER" price="Trả giá" attributes={['Size 37', 'Da thật']} />
          <Card sellingType="PUBLIC_OFFER" price="Trả giá" isSold />
        </Pair>
      </Sample>
      <Sample name="Long texts and a huge price; a broken picture, no distance">
        <Pair>
          <Card
            attributes={['45x30x16 cm', 'Da Sài Gòn', 'Nhà sản xuất đồ gỗ mỹ nghệ Đồng Kỵ']}
            price="~999.99Tỷ"
            condition="Đã qua sử dụng lâu năm"
            distance="Phường Ô Chợ Dừa, quận Đống Đa"
            numberOfViews={1234567}
          />
          <Card thumbImage={picture('missing.jpg')} distance={undefined} />
        </Pair>
      </Sample>
      <Sample name="Picture and price alone, no picture; OverlayHeader">
        <Pair>
          <FeedProductCard thumbImage="" price="330K" style={styles.small} />
          <View style={[styles.small, styles.plain]}>
            <OverlayHeader item={{ id: 1 }} isSold />
          </View>
        </Pair>
      </Sample>
    </Samples>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: FEED_ITEM_SPACING },
  small: { height: 120, width: 100 },
  plain: { backgroundColor: '#e8e8e8', borderRadius: 16 },
});
