/*
 * Shows a person with an optional follow button. The follow state starts from the member's data
 * and is then kept by useFollow, which also supplies the button's loading flag and its toggle. The
 * person and the button are separate press targets, side by side.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Button } from '@/components/buttons/Button';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { listRow } from '@/components/lists/listRow';
import { Avatar } from '@/components/people/Avatar';
import { Text } from '@/components/text/Text';
import { useFollow } from '@/hooks/people/useFollow';
import type { ThreadMember } from '@/models/ForumThread';
import { userProfileIdSelector } from '@/state/selectors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface ThreadMemberRowProps extends ThreadMember {
  /** By default, everybody but the viewer can be followed. */
  canFollow?: boolean;
  /** A press beside the follow button. */
  onPress?: (userId: number) => void;
  onFollowFailure?: () => void;
}

/** Somebody who follows a thread or belongs to a group. */
export const ThreadMemberRow = memo(function ThreadMemberRow(props: ThreadMemberRowProps) {
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Taken from props in two steps, since the default of canFollow depends on userId and viewerId.
  // Both are compared as strings, so 7 and '7' are the same person. An explicit true or false from
  // the caller wins over the comparison.
  const { userId, fullname, avatar, followed, onPress, onFollowFailure } = props;
  const { canFollow = String(userId) !== String(viewerId) } = props;
  // Runs even if the button is hidden, as hooks can't be conditional.
  const follow = useFollow(userId, { initial: followed, silent: true, onFailure: onFollowFailure });
  return (
    <View style={styles.row}>
      <TouchableDebounce
        activeOpacity={1}
        disabled={!onPress}
        hitSlop={rowPadding}
        style={styles.person}
        onPress={() => onPress?.(userId)}
      >
        <Avatar source={{ uri: avatar }} />
        <Text numberOfLines={2} style={styles.name}>
          {fullname}
        </Text>
      </TouchableDebounce>
      {canFollow && (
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

/**
 * Extends the person's press area over the row's padding, with the same sizes as in the row style.
 * The right side is left out because the follow button is there.
 */
const rowPadding = { bottom: AppSpaces.S12, left: AppSpaces.S16, top: AppSpaces.S12 };

/**
 * The shared listRow comes first, so the paddings given here win over any it may set.
 */
const styles = StyleSheet.create({
  row: {
    ...listRow,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  person: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S16 },
  name: { flex: 1, fontSize: FSize.S12, fontWeight: '700' },
  button: { minWidth: AppSpaces.S110 },
});
