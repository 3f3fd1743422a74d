import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FloatingButton, type FloatingButtonHandle } from '@/components/buttons/FloatingButton';
import { Button } from '@/components/DesignKit';
import { CATE_GROUP_DUSK_LEAF, type ForumGroup } from '@/models/ForumGroup';
import { AppSpaces } from '@/theme/sizes';

export interface GroupActions {
  data?: ForumGroup;
  joining: boolean;
  onPressCreatePost: () => void;
  onPressJoin: () => void;
}

/** Lets a stranger join and a member post. It slides in once the threads have loaded. */
export function GroupActionButton({ ref, ...actions }: GroupActions & { ref?: Ref<FloatingButtonHandle> }) {
  const bottom = useSafeAreaInsets().bottom + AppSpaces.S16;
  return (
    actions.data?.categoryId !== CATE_GROUP_DUSK_LEAF && (
      <FloatingButton ref={ref} bottom={bottom} sinksBy={bottom + AppSpaces.S40}>
        <JoinOrPostButton {...actions} />
      </FloatingButton>
    )
  );
}

export const JoinOrPostButton = ({ data, joining, onPressCreatePost, onPressJoin }: GroupActions) =>
  data?.isMember ? (
    <Button iconName="add" title="Đăng bài" onPress={onPressCreatePost} />
  ) : (
    <Button buttonStyle={styles.join} loading={joining} title="Tham gia hội" onPress={onPressJoin} />
  );

const styles = StyleSheet.create({
  // As wide as its title, also while it shows a spinner.
  join: { minWidth: AppSpaces.S128 },
});
