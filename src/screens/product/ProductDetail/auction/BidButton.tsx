/*
 * Shows the bid button with a looping gavel animation beside its label. Motion stops on the last
 * frame when the viewer prefers reduced motion or the button isn't visible.
 */
import { StyleSheet, View } from 'react-native';

import { lottieFile } from '@/assets/lottieFile';
import { Button } from '@/components/DesignKit';
import { useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import type { AuctionType } from '@/models/BiddingInfo';
import { useAnimationPlayer } from '@/platform/animation/useAnimationPlayer';
import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import { AppSpaces } from '@/theme/sizes';
import { formatNumberToKM } from '@/utils/formatting';

interface BidButtonProps {
  auctionType?: AuctionType;
  /**
   * Becomes the label: 50000 reads '+ 50K'. An 'EBAY' auction shows a fixed word instead, without
   * an amount.
   */
  bidSpace: number;
  loading: boolean;
  onPressBid: () => void;
}

const noop = () => {};

export function BidButton({ auctionType, bidSpace, loading, onPressBid }: BidButtonProps) {
  const isVisible = useIsVisible();
  // `useReducedMotion` comes first because a hook must run on every render; behind the `||` it
  // could be skipped.
  const isStill = useReducedMotion() || !isVisible;
  // While there is no Player, an empty view of the gavel's size holds its place, so the label
  // doesn't shift.
  const { Player } = useAnimationPlayer();
  return (
    <Button
      height={AppSpaces.S40}
      iconName={
        Player ? (
          <Player
            isPlaying
            loop
            showLastFrame={isStill}
            source={lottieFile.bidding}
            style={styles.gavel}
            onReady={noop}
          />
        ) : (
          <View style={styles.gavel} />
        )
      }
      loading={loading}
      title={auctionType === 'EBAY' ? 'Đấu giá' : `+ ${formatNumberToKM(bidSpace)}`}
      onPress={onPressBid}
    />
  );
}

const styles = StyleSheet.create({ gavel: { height: AppSpaces.S24, width: AppSpaces.S24 } });
