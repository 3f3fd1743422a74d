/*
 * Draws the two kinds of row for the list of groups: a tall card with the founding date for groups
 * the user created, and a slimmer line for joined ones. Both hand the whole group back on a press
 * and share the avatars and member count at their foot.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, StackUpAvatars, Text, Thumbnail } from '@/components/DesignKit';
import type { ForumGroup } from '@/models/ForumGroup';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatDate } from '@/utils/formatDate';
import { numberToK } from '@/utils/formatting';

interface GroupRowProps {
  data: ForumGroup;
  /**
   * Should be a stable function: both rows are memoised, and a new one on each render would make
   * them all render again.
   */
  onPress: (group: ForumGroup) => void;
}

export const CreatedGroupRow = memo(function CreatedGroupRow({ data, onPress }: GroupRowProps) {
  const { title, cover, createdAt } = data;
  // Brackets keep the Vietnamese words literal in the format, so that their letters aren't read as
  // date parts. The result is turned into a boolean below because an empty string directly inside
  // a View is an error in React Native.
  const created = formatDate(createdAt, '[Ngày tạo] DD.MM.YY');
  return (
    <TouchableDebounce style={[styles.row, styles.card]} onPress={() => onPress(data)}>
      <Thumbnail height={AppSpaces.S125} source={{ uri: cover }} width={AppSpaces.S100} />
      <View style={[styles.texts, styles.spread]}>
        <View style={styles.heading}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {!!created && <Text style={styles.date}>{created}</Text>}
        </View>
        <Members {...data} />
      </View>
    </TouchableDebounce>
  );
});

/**
 * Has no date and cuts the title after one line, where the card allows two.
 */
export const JoinedGroupRow = memo(function JoinedGroupRow({ data, onPress }: GroupRowProps) {
  const { title, cover } = data;
  return (
    <TouchableDebounce style={[styles.row, styles.line]} onPress={() => onPress(data)}>
      <Thumbnail height={AppSpaces.S70} source={{ uri: cover }} width={AppSpaces.S56} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Members {...data} />
      </View>
    </TouchableDebounce>
  );
});

/**
 * Gets the group's fields spread as props, and counts a missing number as 0. Large counts are
 * shortened, as 1500 becomes 1.5K.
 */
const Members = ({ memberAvatars, memberNumber }: ForumGroup) => (
  <Row style={styles.members}>
    <StackUpAvatars avatars={memberAvatars} />
    <Text style={styles.count}>{numberToK(memberNumber ?? 0)} thành viên</Text>
  </Row>
);

/**
 * The card's text column stretches to the row's full height, against the row's centring, so that
 * the space between can hold the heading at the top and the members at the bottom.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16 },
  card: {
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    marginBottom: AppSpaces.S16,
    padding: AppSpaces.S8,
  },
  line: {
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    marginBottom: AppSpaces.S16,
    paddingBottom: AppSpaces.S16,
  },
  texts: { flex: 1, gap: AppSpaces.S8 },
  spread: { alignSelf: 'stretch', justifyContent: 'space-between', paddingVertical: AppSpaces.S4 },
  heading: { gap: AppSpaces.S4 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  date: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  members: { gap: AppSpaces.S8 },
  count: { fontSize: FSize.S12 },
});
