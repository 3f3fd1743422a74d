/*
 * Shows a loaded group as a card: caption, title and expandable description on top, and below them
 * a row that opens the member list. The card has no state and reads everything from the group it
 * is given. Groups of the sister category get no member row, and so no way from here to the list
 * of members.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, StackUpAvatars, Text } from '@/components/DesignKit';
import { ViewMoreText } from '@/components/text/ViewMoreText';
import { CATE_GROUP_DUSK_LEAF, type ForumGroup } from '@/models/ForumGroup';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

/** The group's name, purpose and members, over the lower edge of its cover. */
export function GroupInfoCard({ data }: { data?: ForumGroup }) {
  // Without a group there is nothing to lay out, and the destructuring below would throw on
  // undefined.
  if (!data) {
    return null;
  }
  // Missing numbers have fallbacks further down: an absent id navigates with 0, and an absent
  // member count reads as 0 members.
  const { id, title, description, categoryId, memberAvatars, memberNumber } = data;
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text style={styles.caption}>Tên hội</Text>
        <Text accessibilityRole="header" numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        <ViewMoreText content={description} numberOfLines={3} />
      </View>
      {categoryId !== CATE_GROUP_DUSK_LEAF && (
        <TouchableDebounce
          style={styles.members}
          onPress={() => NavigationServices.navigate('MemberGroup', { groupId: id || 0 })}
        >
          <StackUpAvatars avatars={memberAvatars} />
          <Text style={styles.count}>{memberNumber ?? 0} thành viên</Text>
          <Icon icon="chevron_right" />
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * The negative top margin pulls the card up by S32, so that it overlaps whatever stands before it
 * in the layout. The count's flex pushes the chevron to the far end of the row.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.12)',
    marginHorizontal: AppSpaces.S16,
    marginTop: -AppSpaces.S32,
  },
  texts: { gap: AppSpaces.S4, padding: AppSpaces.S16 },
  caption: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  title: { fontSize: FSize.S20, fontWeight: '700' },
  members: {
    alignItems: 'center',
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  count: { flex: 1, fontSize: FSize.S12, fontWeight: '600' },
});
