/*
 * Shows an event banner under a fixed heading, as a card that is one large button.
 */
import { StyleSheet } from 'react-native';

import { Thumbnail } from '@/components/media/Thumbnail';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

import { Card, FADE_IN_MS, GreyHeading } from './cardParts';

/**
 * Leaves room for the card's `S16` padding on both sides.
 */
const WIDTH_PX = Dimens.width - AppSpaces.S32;
/**
 * Keeps the banner's 382 to 140 proportions at other widths, rounded to a whole number: a width of
 * 382 gives 140, and 343 gives 125.7, so 126.
 */
const HEIGHT_PX = Math.round((WIDTH_PX * 140) / 382);

export function OngoingEventCard({ post, onPress }: { post: { thumbnail?: string }; onPress: () => void }) {
  return (
    <Card onPress={onPress}>
      <GreyHeading>Sự kiện đang diễn ra</GreyHeading>
      <Thumbnail
        source={{ uri: post.thumbnail }}
        width={WIDTH_PX}
        height={HEIGHT_PX}
        borderRadius={AppSpaces.S16}
        transition={FADE_IN_MS}
        style={styles.image}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ image: { backgroundColor: AppColors.tertiary_grey_3 } });
