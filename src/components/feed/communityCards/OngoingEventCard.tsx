import { StyleSheet } from 'react-native';

import { Thumbnail } from '@/components/media/Thumbnail';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

import { Card, FADE_IN, GreyHeading } from './cardParts';

const WIDTH = Dimens.width - AppSpaces.S32;
const HEIGHT = Math.round((WIDTH * 140) / 382);

export function OngoingEventCard({ post, onPress }: { post: { thumbnail?: string }; onPress: () => void }) {
  return (
    <Card onPress={onPress}>
      <GreyHeading>Sự kiện đang diễn ra</GreyHeading>
      <Thumbnail
        source={{ uri: post.thumbnail }}
        width={WIDTH}
        height={HEIGHT}
        borderRadius={AppSpaces.S16}
        transition={FADE_IN}
        style={styles.picture}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ picture: { backgroundColor: AppColors.tertiary_grey_3 } });
