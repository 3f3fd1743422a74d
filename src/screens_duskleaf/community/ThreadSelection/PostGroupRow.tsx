/*
 * Draws one group that can be chosen: its cover, title, members and a radio mark. The row as a
 * whole takes the press and hands the full group to `onSelect`, while the mark just mirrors
 * `selected`, which the parent owns.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { RowMark } from '@/components/choices/RowMark';
import { TouchableDebounce } from '@/components/CommonComponents';
import { RadioButton, Row, StackUpAvatars, Text, Thumbnail } from '@/components/DesignKit';
import { listRow } from '@/components/lists/listRow';
import type { ForumGroup } from '@/models/ForumGroup';
import { AppSpaces, FSize } from '@/theme/sizes';
import { numberToK } from '@/utils/formatting';

interface PostGroupRowProps {
  data: ForumGroup;
  selected: boolean;
  onSelect: (group: ForumGroup) => void;
}

/**
 * `memo` skips a redraw only while all three props are identical, so the parent has to pass the
 * same `onSelect` on each render, as `ThreadSelection` does.
 */
export const PostGroupRow = memo(function PostGroupRow({ data, selected, onSelect }: PostGroupRowProps) {
  // A missing title becomes an empty text. Without `memberAvatars` the whole member line is left
  // out, even if there is a number; a number of 0 leaves the avatars alone.
  const { title = '', cover, memberAvatars, memberNumber } = data;
  return (
    <TouchableDebounce
      accessibilityRole="radio"
      aria-checked={selected}
      style={styles.row}
      onPress={() => onSelect(data)}
    >
      <Thumbnail height={AppSpaces.S70} source={{ uri: cover }} width={AppSpaces.S56} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {memberAvatars && (
          <Row style={styles.members}>
            <StackUpAvatars avatars={memberAvatars} />
            {!!memberNumber && <Text style={styles.count}>{numberToK(memberNumber)} thành viên</Text>}
          </Row>
        )}
      </View>
      <RowMark>
        <RadioButton accessibilityLabel={title} checked={selected} />
      </RowMark>
    </TouchableDebounce>
  );
});

/**
 * The margin and padding come after `...listRow`, so they win over the same keys there.
 */
const styles = StyleSheet.create({
  row: {
    ...listRow,
    marginHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  texts: { flex: 1, gap: AppSpaces.S8 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  members: { gap: AppSpaces.S8 },
  count: { fontSize: FSize.S12 },
});
