import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Carousel } from '@/components/lists/Carousel';
import { openProduct } from '@/flows/product/openProduct';
import type { HomeBiddingItem } from '@/services/bidding/biddingApis';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { HeldPlace } from '../banners/HeldPlace';

import { BiddingSeeAllTile } from './BiddingSeeAllTile';
import { BIDDING_ITEM_HEIGHT, BIDDING_ITEM_WIDTH } from './biddingSizes';
import { HomeBiddingCard } from './HomeBiddingCard';
import { useRunningAuctions } from './useRunningAuctions';

const SHOWN_FOR = 5000;

const seeAll = () => NavigationServices.navigate('BiddingListing');

/** Some of the running auctions, and the way to all of them. */
export const HomeBiddingCarousel = memo(function HomeBiddingCarousel() {
  const { answer, status } = useRunningAuctions();
  const rows = answer?.dataArray ?? [];
  // Who comes back from the last card finds it where it was.
  const [rewinds, setRewinds] = useState(true);

  const open = useCallback((row: HomeBiddingItem) => {
    setRewinds(false);
    if (row.id) {
      openProduct(row.id, row);
    }
  }, []);

  return (
    <HeldPlace name="auctions" likelyHeight={AppSpaces.S16 + BIDDING_ITEM_HEIGHT} status={status}>
      {rows.length > 0 && (
        <Carousel
          step={AppSpaces.S16 + BIDDING_ITEM_WIDTH}
          interval={SHOWN_FOR}
          rewinds={rewinds}
          onSnap={() => setRewinds(true)}
        >
          {rows.map((row, index) => (
            <View key={row.id ?? `place${index}`} style={styles.slide}>
              <HomeBiddingCard data={row} biddingProductHandler={open} />
              {index === rows.length - 1 && <BiddingSeeAllTile total={answer?.data?.biddingNumber} onPress={seeAll} />}
            </View>
          ))}
        </Carousel>
      )}
    </HeldPlace>
  );
});

const styles = StyleSheet.create({
  slide: { flexDirection: 'row', paddingLeft: AppSpaces.S16, paddingTop: AppSpaces.S16 },
});
