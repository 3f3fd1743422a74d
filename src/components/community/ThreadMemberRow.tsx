import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Button } from '@/components/buttons/Button';
import { Avatar } from '@/components/people/Avatar';
import { Text } from '@/components/text/Text';
import { useFollow } from '@/hooks/people/useFollow';
import type { ThreadMember } from '@/models/ForumThread';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** Somebody who follows a thread or belongs to a group. */
export const ThreadMemberRow = memo(function ThreadMemberRow({ userId, fullname, avatar, followed }: ThreadMember) {
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const follow = useFollow(userId, { initial: followed, silent: true });
  return (
    <View style={styles.row}>
      <Avatar source={{ uri: avatar }} />
      <Text numberOfLines={1} style={styles.name}>
        {fullname}
      </Text>
      {String(userId) !== String(viewerId) && (
        <Button
          height="32"
          loading={follow.loading}
          title={follow.followed ? 'Bỏ quan tâm' : 'Quan tâm'}
          type={follow.followed ? 'outline' : 'solid'}
          buttonStyle={styles.button}
          onPress={follow.toggle}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  name: { flex: 1, fontSize: FSize.S12, fontWeight: '700' },
  button: { minWidth: AppSpaces.S110 },
});
