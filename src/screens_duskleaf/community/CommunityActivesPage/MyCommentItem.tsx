/*
 * Draws one comment as a row with a picture, a name, the text and its age. Each press, wherever it
 * lands in the row, goes to the single onPress with the whole comment.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text, Thumbnail } from '@/components/DesignKit';
import { ParsedContentText } from '@/components/text/ParsedContentText';
import type { MyCommentEntry } from '@/models/ForumComment';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

interface MyCommentItemProps {
  data: MyCommentEntry;
  /**
   * Gets the comment as an argument, so a list can share one function among its rows. With memo, a
   * row then renders again only when its data or this function changes.
   */
  onPress: (comment: MyCommentEntry) => void;
}

/** One of the user's comments. */
export const MyCommentItem = memo(function MyCommentItem({ data, onPress }: MyCommentItemProps) {
  const { imageName, fullname, comment, createdAt } = data;
  // The parsed text handles touches itself, so it needs this handler as well as the row does.
  const open = () => onPress(data);
  // Without an image name the logo takes the same square, which keeps the texts aligned from row
  // to row. Empty text and a missing date are left out.
  return (
    <TouchableDebounce style={styles.row} onPress={open}>
      {imageName ? (
        <Thumbnail
          height={AppSpaces.S56}
          source={{ uri: convertImageNameToLinkImage(imageName) }}
          width={AppSpaces.S56}
        />
      ) : (
        <Icon color={null} icon="logo_disable" size={AppSpaces.S56} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {fullname}
        </Text>
        {/* An anonymous author has no profile. */}
        {!!comment && <ParsedContentText content={comment} onClickMention={open} onPress={open} />}
      </View>
      {!!createdAt && <Text style={styles.time}>{fromNow(createdAt)}</Text>}
    </TouchableDebounce>
  );
});

/**
 * The texts take the width between the picture and the time, so a long name is cut to one line and
 * can't push the time out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppSpaces.S16 },
  texts: { flex: 1, gap: AppSpaces.S2 },
  name: { color: AppColors.tertiary_grey, fontSize: FSize.S12, fontWeight: '700' },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
