/*
 * Renders a suggested group as a heading, a box with the group's own details and, when friend
 * avatars are present, a row about the neighbours who are members. `SuggestedGroupCard` splits the
 * post made by `toGroupPost`: the friend fields stay with the card and the rest goes on to
 * `GroupInfoBox`.
 */
import { StyleSheet, View } from 'react-native';

import { StackUpAvatars } from '@/components/people/StackUpAvatars';
import { Text } from '@/components/text/Text';
import { FSize } from '@/theme/sizes';
import { formatDate } from '@/utils/formatDate';

import { Card, GreyHeading, Line, Note, ThumbnailBox } from './cardParts';
import type { GroupPost } from './cardRecords';

export function SuggestedGroupCard({ post, onPress }: { post: GroupPost; onPress: () => void }) {
  // `group` holds what is left: thumbnail, avatars, creation date and member count. A field added
  // to `GroupPost` would end up in it as well.
  const { groupName, friendAvatars, relativeText, ...group } = post;
  return (
    <Card onPress={onPress}>
      <GreyHeading numberOfLines={2}>Hội mới nổi dành cho bạn</GreyHeading>
      <GroupInfoBox {...group} name={groupName} />
      {friendAvatars && (
        <Line>
          <StackUpAvatars avatars={friendAvatars} />
          <Note numberOfLines={2}>{relativeText}</Note>
        </Line>
      )}
    </Card>
  );
}

/**
 * `name` is added by hand because the post calls it `groupName`.
 */
type GroupInfoBoxProps = Pick<GroupPost, 'thumbnail' | 'avatars' | 'createdAt' | 'totalMembers'> & { name?: string };

function GroupInfoBox({ thumbnail, avatars, createdAt, name, totalMembers }: GroupInfoBoxProps) {
  // An empty result hides the line below the name.
  const created = formatDate(createdAt, '[Tạo ngày] DD.MM.YY');
  return (
    <ThumbnailBox thumbnail={thumbnail}>
      <View>
        <Text numberOfLines={3} style={styles.name}>
          {name}
        </Text>
        {!!created && <Note>{created}</Note>}
      </View>
      {avatars && (
        <Line>
          <StackUpAvatars avatars={avatars} />
          <Note>{totalMembers ?? 0} thành viên</Note>
        </Line>
      )}
    </ThumbnailBox>
  );
}

const styles = StyleSheet.create({ name: { fontSize: FSize.S16, fontWeight: '700' } });
