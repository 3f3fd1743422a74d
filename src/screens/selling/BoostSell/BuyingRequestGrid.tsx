/*
 * Lays out buying requests as a two-column paged list, with an optional banner above it and a chip
 * bar that moves with the scroll. The flat list from `source` is cut into pairs, so PagedList sees
 * one row per pair while paging still goes through the same source. One animated value, `scrollY`,
 * links the two halves: the list writes its offset there, and the bar's vertical shift is derived
 * from it. The list header reserves room for both banner and bar, because the bar is drawn over
 * the list and takes no space in it.
 */
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EmptyList } from '@/components/CommonComponents';
import { PagedList, type PagedSource } from '@/components/lists/PagedList';
import { useImageFallback } from '@/components/media/useImageFallback';
import { Picture } from '@/platform/images/images';
import type { BuyingRequest } from '@/services/buyingRequest/buyingRequestApis';
import type { RootState } from '@/state/store';
import { AppSpaces } from '@/theme/sizes';

import { BuyingRequestCard, type BuyingRequestCardProps } from './BuyingRequestCard';
import { CHIP_BAR_HEIGHT_PX } from './CategoryChipBar';

interface BuyingRequestGridProps {
  /**
   * `updateRow` is handed to the cards as their `onChange`. It works on single requests, not on
   * the pairs that the list shows.
   */
  source: PagedSource<BuyingRequest> & { updateRow: BuyingRequestCardProps['onChange'] };
  chipBar: ReactNode;
}

/**
 * Height over width, so a 414 wide window gets a 310 high banner and a 390 wide one gets 292 after
 * rounding.
 */
const BANNER_RATIO = 310 / 414;

/**
 * The assertion holds because a pair is cut only at an index that exists, so it has at least one
 * request.
 */
const keyOfPair = ([first]: BuyingRequest[]) => first!.id;

/** Two columns of requests under a banner. `chipBar` scrolls up with the banner, then stays at the top. */
export function BuyingRequestGrid({ source, chipBar }: BuyingRequestGridProps) {
  const { list, updateRow } = source;
  const { width } = useWindowDimensions();
  const bannerUrl = useSelector((state: RootState) => state.AppConfigReducer.config.buyingRequestBanner);
  const { picture, onError } = useImageFallback({ uri: bannerUrl });
  // Zero without a picture. The interpolation below then runs over [-1, 0], which puts the bar at
  // the top from the start.
  const bannerHeight = picture ? Math.round(width * BANNER_RATIO) : 0;

  // The lazy initializer keeps one Animated.Value for the life of the screen; a new one would lose
  // the offset.
  const [scrollY] = useState(() => new Animated.Value(0));
  // The native driver moves the bar without waiting for the JS thread. It doesn't exist on web.
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], { useNativeDriver: Platform.OS !== 'web' }),
    [scrollY],
  );
  // What the scroll has left of the banner: a pixel less for each one scrolled, and never below 0.
  const translateY = useMemo(
    () =>
      scrollY.interpolate({
        inputRange: [bannerHeight - 1, bannerHeight],
        outputRange: [1, 0],
        extrapolateRight: 'clamp',
      }),
    [scrollY, bannerHeight],
  );

  // Even indexes start a pair and odd ones add nothing: five requests give rows of 2, 2 and 1.
  const pairs = useMemo(() => list.flatMap((_, index) => (index % 2 ? [] : [list.slice(index, index + 2)])), [list]);
  // Three gaps are taken off: left edge, middle and right edge. A lone last card keeps this width
  // and stays in the left column.
  const cardWidth = (width - 3 * AppSpaces.S16) / 2;
  const renderRow = useCallback(
    (pair: BuyingRequest[]) => (
      <View style={styles.pair}>
        {pair.map(request => (
          <BuyingRequestCard key={request.id} request={request} width={cardWidth} onChange={updateRow} />
        ))}
      </View>
    ),
    [cardWidth, updateRow],
  );

  return (
    <View style={styles.grid}>
      <PagedList
        source={{ ...source, list: pairs, keyOf: keyOfPair }}
        renderRow={renderRow}
        estimatedRowHeight={320}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <View style={{ height: bannerHeight + CHIP_BAR_HEIGHT_PX }}>
            {picture && (
              <Picture
                accessibilityLabel=""
                source={picture}
                contentFit="cover"
                style={{ width, height: bannerHeight }}
                onError={onError}
              />
            )}
          </View>
        }
        emptyView={<EmptyList />}
        scrollEventThrottle={16}
        onScroll={onScroll}
      />
      <Animated.View style={[styles.chipBar, { transform: [{ translateY }] }]}>{chipBar}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flex: 1, overflow: 'hidden' },
  content: { paddingBottom: AppSpaces.S16 },
  pair: { flexDirection: 'row', gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  chipBar: { left: 0, position: 'absolute', right: 0, top: 0 },
});
