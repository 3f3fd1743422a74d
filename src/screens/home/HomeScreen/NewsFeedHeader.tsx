/*
 * Stacks the banners, the sort header and the quick filter chips above the feed. The parent owns
 * the order and the chip: both come in as props, and a selection goes back through the two
 * callbacks. The tour flag from the store decides whether the banners mount at all, and its value
 * at the first render reaches them through a context.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { QuickFilterOption } from '@/models/QuickFilterOption';
import type { SortOption } from '@/models/SortOption';
import { homepageTourguideSelector } from '@/state/selectors';
import { AppSpaces } from '@/theme/sizes';

import { HomeBiddingCarousel } from './auctions/HomeBiddingCarousel';
import { PersistentBanner } from './banners/PersistentBanner';
import { AnimateSlotsContext } from './banners/ReservedSlot';
import { HomeFeedHeader } from './header/HomeFeedHeader';
import { QuickFilterChips } from './header/QuickFilterChips';
import { LocaleVerifyHeader } from './LocaleVerifyHeader';

interface NewsFeedHeaderProps {
  order: SortOption;
  chip?: QuickFilterOption;
  onSelectOrder: (option: SortOption) => void;
  onChipPress: (option: QuickFilterOption) => void;
}

/** Everything above the feed's rows. */
export const NewsFeedHeader = memo(function NewsFeedHeader(props: NewsFeedHeaderProps) {
  // A flag that is false at mount keeps hadRowsFirst true after it flips, as useState reads its
  // argument once.
  const hasToured = useSelector(homepageTourguideSelector.selector, homepageTourguideSelector.equalityFn);
  // The banners wait for the tour to end. Those that come later than the rows below them slide open.
  const [hadRowsFirst] = useState(!hasToured);
  return (
    <>
      <View style={styles.block}>
        <AnimateSlotsContext value={hadRowsFirst}>{hasToured && <Banners />}</AnimateSlotsContext>
        <HomeFeedHeader order={props.order} onSelectOrder={props.onSelectOrder} />
      </View>
      <QuickFilterChips selected={props.chip} onItemPress={props.onChipPress} />
    </>
  );
});

/**
 * Without props, memo spares the banners a re-render when the order or the chip changes.
 */
const Banners = memo(function Banners() {
  return (
    <>
      <PersistentBanner />
      <LocaleVerifyHeader />
      <HomeBiddingCarousel />
    </>
  );
});

const styles = StyleSheet.create({ block: { paddingHorizontal: AppSpaces.S8 } });
