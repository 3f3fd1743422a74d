/*
 * Shows the user's groups in one flat list, where section titles and groups are rows of different
 * types. A single request brings both sections; the list's service flattens them, and the row
 * renderer picks a component by type. Focus and three group events all lead to the same reload, so
 * this screen never edits its rows itself.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { Back, Button, Header, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useLeave } from '@/hooks/navigation/useLeave';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ForumGroup } from '@/models/ForumGroup';
import { getGroupManagementService } from '@/services/forum/groupServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { CreatedGroupRow, JoinedGroupRow } from './GroupRows';

/**
 * The type decides what data holds, a string for a title or a group for the rest, and checking it
 * narrows the type in the key and render functions.
 */
type GroupRow = { type: 'SECTION_TITLE'; data: string } | { type: 'AUTHOR' | 'JOINED'; data: ForumGroup };

/**
 * One group with the title "A" gives two rows, the title and the group. Null, undefined or an
 * empty array gives none, so no title stands alone, and two empty sections leave the list empty
 * for its empty view.
 */
const section = (title: string, type: 'AUTHOR' | 'JOINED', groups?: ForumGroup[] | null): GroupRow[] =>
  groups?.length ? [{ type: 'SECTION_TITLE', data: title }, ...groups.map(data => ({ type, data }))] : [];

const groupList = createPagedList<GroupRow>({
  types: '@@GroupManagement/',
  limit: Infinity,
  // Titles have no id, so their text identifies them; the two titles must therefore stay
  // different.
  keyOf: row => (row.type === 'SECTION_TITLE' ? row.data : row.data.id),
  // Takes no paging arguments: the backend's answer is the whole list, which is why the limit is
  // infinite.
  async service() {
    const { data } = await getGroupManagementService();
    return {
      dataArray: [
        ...section('Hội đã tạo', 'AUTHOR', data?.createdGroups),
        ...section('Hội đã tham gia', 'JOINED', data?.joinedGroups),
      ],
    };
  },
});

/**
 * A group without an id, or with id 0, ignores the press. Being at module level, the function
 * keeps its identity, which the memoised rows rely on to skip renders.
 */
const openGroup = ({ id }: ForumGroup) => void (id && NavigationServices.navigate('GroupDetail', { groupId: id }));

function renderRow(row: GroupRow) {
  if (row.type === 'SECTION_TITLE') {
    return (
      <Text accessibilityRole="header" style={styles.section}>
        {row.data}
      </Text>
    );
  }
  // Both components take the same props, so one element serves either type.
  const Group = row.type === 'AUTHOR' ? CreatedGroupRow : JoinedGroupRow;
  return <Group data={row.data} onPress={openGroup} />;
}

/** The groups that the user has founded or joined. */
export function GroupManagement() {
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const groups = usePagedList(groupList);
  const { reload } = groups;
  // Must keep its identity between renders: useFocusEffect runs its effect again whenever the
  // callback changes while the screen is focused. It also takes no arguments, so an event's
  // payload can't end up in the reload.
  const reloadAll = useCallback(() => reload({}), [reload]);
  // The screens opened from here found, join and leave groups, and may have closed before the backend has answered.
  useFocusEffect(reloadAll);
  // Focus alone would miss a change that is confirmed after the user is back on this screen.
  useAppEvent(AppEvents.GROUP_CREATE, reloadAll);
  useAppEvent(AppEvents.GROUP_UPDATE, reloadAll);
  useAppEvent(AppEvents.GROUP_DELETE, reloadAll);

  return (
    <Page reachesBottom>
      <Header
        isEven={false}
        leftComponent={<Back onPress={leave} />}
        leftComponentFlex="free"
        centerComponent={<Title style={styles.title}>Hội của tôi</Title>}
        centerCustomViewStyle={styles.center}
        rightComponent={
          <Button height="32" title="Tạo hội" onPress={() => NavigationServices.navigate('CreateGroup')} />
        }
        rightCustomViewStyle={styles.right}
      />
      <PagedList
        contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
        emptyView={
          <EmptyList
            emptyImage={ImagesPNG.group_empty_share}
            message="Hãy tham gia hoặc tạo hội để chia sẻ thông tin với những hàng xóm cùng sở thích."
            title="Bạn chưa tham gia hội nào"
          />
        }
        estimatedRowHeight={100}
        renderRow={renderRow}
        source={groups}
      />
    </Page>
  );
}

/**
 * The centre takes the free width so that the title can align left beside the back button.
 */
const styles = StyleSheet.create({
  center: { flex: 1 },
  right: { paddingRight: AppSpaces.S16 },
  title: { fontSize: FSize.S24, textAlign: 'left' },
  content: { paddingHorizontal: AppSpaces.S16 },
  section: { color: AppColors.tertiary_grey, fontWeight: '700', paddingVertical: AppSpaces.S16 },
});
