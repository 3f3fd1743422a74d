/*
 * Shows the bids of one auction with the leading one highlighted, and a footer with the user's own
 * highest bid when there is one. The product id comes from the route and goes to the list
 * component, which takes the merged, polled bids from the history hook. The first bid of that list
 * counts as the leader, so the highlight depends on the hook's newest-first order. The bottom safe
 * area is padded by either the list or the footer, depending on whether the footer is shown.
 */
import { memo, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { EmptyList } from '@/components/CommonComponents';
import { Back, Header, Icon, Row, SeparatorLine, Text, Title, UserNameCard } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { BiddingHistoryItem } from '@/services/bidding/biddingApis';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

import { useBiddingHistory } from './useBiddingHistory';

export function BiddingHistory() {
  const { productId = 0 } = useParams<'BiddingHistory'>();
  const leave = useLeave();
  // The key remounts the list when the product changes. The hook keeps polled bids in component
  // state, and without the key those of one auction would stay on top of the next one's.
  return (
    <Page reachesBottom>
      <Header centerComponent={<Title>Lịch sử đấu giá</Title>} leftComponent={<Back onPress={leave} />} />
      <BidList key={productId} productId={productId} />
    </Page>
  );
}

function BidList({ productId }: { productId: number }) {
  const history = useBiddingHistory(productId);
  const { bottom } = useSafeAreaInsets();
  // Undefined until a response carries it. Both undefined and 0 hide the footer, and the list then
  // pads the bottom inset itself.
  const maxBid = history.data?.maxBid;
  const leadingId = history.list[0]?.id;
  // Changes identity only when another bid takes the lead. If bid 2 arrives above bid 1,
  // `isLeading` turns false for row 1, while the older rows get the same props as before.
  const renderRow = useCallback(
    (bid: BiddingHistoryItem) => <BiddingHistoryRow bid={bid} isLeading={bid.id === leadingId} />,
    [leadingId],
  );
  return (
    <>
      <PagedList
        contentContainerStyle={!maxBid && { paddingBottom: bottom }}
        emptyView={<EmptyList message="Chưa ai đấu giá mặt hàng này." title="DANH SÁCH TRỐNG" />}
        loadingView={null}
        renderRow={renderRow}
        source={history}
      />
      {!!maxBid && <MaxBidFooter maxBid={maxBid} />}
    </>
  );
}

/**
 * Memoized because each poll can lengthen the list: a row whose bid object and `isLeading` are
 * unchanged skips rendering.
 */
const BiddingHistoryRow = memo(function BiddingHistoryRow(props: { bid: BiddingHistoryItem; isLeading: boolean }) {
  const { bid, isLeading } = props;
  return (
    <View style={isLeading && styles.leading}>
      <Row style={styles.row}>
        <UserNameCard avatar={bid.avatar} name={bid.fullname} />
        {isLeading && <Icon accessible accessibilityLabel="Giá cao nhất" color={null} icon="highest_bidding" />}
        <Text style={styles.price}>{formatMoneyVND(bid.offerPrice ?? 0)}</Text>
      </Row>
      <SeparatorLine style={styles.separator} />
    </View>
  );
});

/**
 * Rendered after the list rather than inside it, so it stays put while the bids scroll. It adds
 * the bottom inset to its own padding, which lets its background reach the screen edge.
 */
function MaxBidFooter({ maxBid }: { maxBid: number }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: bottom + AppSpaces.S12 }]}>
      <Text style={styles.footerText}>Giá cao nhất mà bạn trả là</Text>
      <Text style={[styles.footerText, styles.maxBid]}>{formatMoneyVND(maxBid)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  leading: { backgroundColor: AppColors.secondary_green },
  row: { gap: AppSpaces.S8, padding: AppSpaces.S16 },
  price: { color: AppColors.primary_green, fontWeight: '700', marginLeft: 'auto' },
  separator: { marginHorizontal: AppSpaces.S16 },
  footer: { alignItems: 'center', backgroundColor: AppColors.primary_green, paddingTop: AppSpaces.S12 },
  footerText: { color: AppColors.white },
  maxBid: { fontSize: FSize.S18, fontWeight: '700' },
});
