/*
 * Fills the thread list's place when there are no threads. It takes the same props as the
 * join-or-post button and passes them on whole, so the button acts on the same group and handlers.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { CATE_GROUP_DUSK_LEAF } from '@/models/ForumGroup';
import { AppSpaces, FSize } from '@/theme/sizes';

import { type GroupActions, JoinOrPostButton } from './GroupActionButton';

export function GroupThreadEmpty(actions: GroupActions) {
  // Without data this is false, so the invitation to post and the button show until a sister group
  // is known to be one.
  const isSisterGroup = actions.data?.categoryId === CATE_GROUP_DUSK_LEAF;
  return (
    <View style={styles.container}>
      <Text style={styles.title}>Chưa có bài nào trong hội</Text>
      <Text style={styles.message}>
        {isSisterGroup ? 'Hãy quay lại sau nhé.' : 'Đăng bài đầu tiên để khai trương hội nào.'}
      </Text>
      {!isSisterGroup && <JoinOrPostButton {...actions} />}
    </View>
  );
}

/**
 * Growing to the free height is what lets the text sit in the middle instead of at the top.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', padding: AppSpaces.S32 },
  title: { fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  message: { fontSize: FSize.S12, marginBottom: AppSpaces.S16, marginTop: AppSpaces.S4, textAlign: 'center' },
});
