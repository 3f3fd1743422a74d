/*
 * Shows the auctions from useRunningAuctions as snapping slides inside a reserved slot. The hook's
 * status goes to the slot, its rows become cards, and its total goes to the tile. A tap on a card
 * stops the rewind until the next snap turns it on again.
 */
import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Carousel } from '@/components/lists/Carousel';
import { openProduct } from '@/flows/product/openProduct';
import type { HomeBiddingItem } from '@/services/bidding/biddingApis';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { ReservedSlot } from '../banners/ReservedSlot';

import { BiddingSeeAllTile } from './BiddingSeeAllTile';
import { BIDDING_ITEM_HEIGHT, BIDDING_ITEM_WIDTH } from './biddingSizes';
import { HomeBiddingCard } from './HomeBiddingCard';
import { useRunningAuctions } from './useRunningAuctions';

const AUTOPLAY_INTERVAL_MS = 5000;

const seeAll = () => NavigationServices.navigate('BiddingListing');

/** A carousel of running auctions, ending in a "see all" tile. */
export const HomeBiddingCarousel = memo(function HomeBiddingCarousel() {
  const { response, status } = useRunningAuctions();
  // No response and no list both become an empty array, which leaves the slot without a carousel.
  const rows = response?.dataArray ?? [];
  // Turned off by a tap, so that the last card is still showing when the user comes back.
  const [rewinds, setRewinds] = useState(true);

  // The empty dependency list keeps this function identical across renders, so it does not defeat
  // the cards' memo. A row without an id stops the rewind but opens nothing.
  const open = useCallback((row: HomeBiddingItem) => {
    setRewinds(false);
    if (row.id) {
      openProduct(row.id, row);
    }
  }, []);

  // The tile shares the last card's slide, so it adds no stop: two rows snap at 0 and at one step.
  return (
    <ReservedSlot name="auctions" estimatedHeight={AppSpaces.S16 + BIDDING_ITEM_HEIGHT} status={status}>
      {rows.length > 0 && (
        <Carousel
          step={AppSpaces.S16 + BIDDING_ITEM_WIDTH}
          interval={AUTOPLAY_INTERVAL_MS}
          rewinds={rewinds}
          onSnap={() => setRewinds(true)}
        >
          {rows.map((row, index) => (
            <View key={row.id ?? `place${index}`} style={styles.slide}>
              <HomeBiddingCard data={row} biddingProductHandler={open} />
              {index === rows.length - 1 && (
                <BiddingSeeAllTile total={response?.data?.biddingNumber} onPress={seeAll} />
              )}
            </View>
          ))}
        </Carousel>
      )}
    </ReservedSlot>
  );
});

const styles = StyleSheet.create({
  slide: { flexDirection: 'row', paddingLeft: AppSpaces.S16, paddingTop: AppSpaces.S16 },
});
