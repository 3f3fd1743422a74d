/*
 * Draws the preview of a thread inside the shared thumbnail box: author and age on top, up to
 * three lines of description, then member avatars with a count.
 */
import { StyleSheet } from 'react-native';

import { StackUpAvatars } from '@/components/people/StackUpAvatars';
import { UserNameCard } from '@/components/people/UserNameCard';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';

import { Line, Note, ThumbnailBox } from './cardParts';
import type { ThreadPost } from './cardRecords';

/**
 * Takes the fields of a `ThreadPost` as props, except `groupName`, which belongs to the card's
 * heading. A `lieInWait` of 5 gives "5 người hóng", while 0 or undefined gives the fallback text.
 */
export function ThreadPreviewBox({ thumbnail, name, avatar, avatars, createdAt, description, lieInWait }: ThreadPost) {
  return (
    <ThumbnailBox thumbnail={thumbnail}>
      <Line>
        <UserNameCard size="small" avatar={avatar} name={name} containerStyle={styles.author} />
        {!!createdAt && <Text style={styles.time}>{fromNow(createdAt)}</Text>}
      </Line>
      <Text numberOfLines={3} style={styles.description}>
        {description}
      </Text>
      <Line>
        <StackUpAvatars avatars={avatars} />
        <Note>{lieInWait ? `${lieInWait} người hóng` : 'Chưa có người hóng'}</Note>
      </Line>
    </ThumbnailBox>
  );
}

/**
 * `author` takes the free width, which pushes the time to the end of the row.
 */
const styles = StyleSheet.create({
  author: { flex: 1 },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  description: { fontSize: FSize.S12 },
});
