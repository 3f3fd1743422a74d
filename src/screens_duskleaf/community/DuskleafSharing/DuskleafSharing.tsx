/*
 * Shows the threads from the community's groups as a paged feed, with a row of those groups as its
 * header. Threads come through a paged list defined once for the module, while the groups are
 * fetched separately when the screen mounts. Pulling to refresh always reloads the threads, but
 * asks for the groups again just when their last load failed. Pressing the Community tab again
 * scrolls the feed to its top.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { ThreadCard } from '@/components/community/ThreadCard';
import { PagedList, type PagedListRef } from '@/components/lists/PagedList';
import { withThreadMarks } from '@/hooks/community/threadMarks';
import { useTabPressAgain } from '@/hooks/navigation/useTabPressAgain';
import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ForumThread } from '@/models/ForumThread';
import { getDuskLeafThreadService } from '@/services/forum/forumServices';
import { getDuskLeafGroupService } from '@/services/forum/groupServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { GroupCarousel } from './GroupCarousel';

const threadList = createPagedList<ForumThread, { atDate?: string }>({
  types: '@@DuskleafSharing/',
  limit: 10,
  sendsAtDate: true,
  keyOf: ({ id }) => id,
  service: withThreadMarks(getDuskLeafThreadService),
});

/**
 * Defined outside the component so that the hook gets the same function on each render; the effect
 * below depends on the loadGroups made from it.
 */
const getGroups = () => getDuskLeafGroupService();
/**
 * Also kept outside the component, so the list sees an unchanged row renderer when the screen
 * renders again.
 */
const renderThread = (thread: ForumThread) => <ThreadCard isShowInfoGroup data={thread} style={styles.card} />;

/** The news feed of the community's groups. */
export function DuskleafSharing() {
  const list = useRef<PagedListRef>(null);
  const threads = usePagedList(threadList, {});
  const { list: groups, status: groupsStatus, excute: loadGroups } = useFetchListingApi(getGroups);
  useEffect(() => loadGroups(), [loadGroups]);
  useTabPressAgain('Community', () => list.current?.scrollToTop());

  // Passes on the atDate the list currently holds. Groups that have loaded stay as they are, so a
  // pull costs one request in the usual case and two after the groups have failed.
  function refresh() {
    threads.refresh({ atDate: threads.pageable.atDate });
    if (groupsStatus === 'FAILURE') {
      loadGroups();
    }
  }

  return (
    <PagedList
      ref={list}
      ListHeaderComponent={<GroupCarousel groups={groups} />}
      contentContainerStyle={styles.content}
      emptyView={
        <EmptyList
          emptyImage={ImagesPNG.empty_group}
          imageStyle={styles.emptyImage}
          message={'Không có bài đăng nào từ các hội mà bạn tham gia. \nĐăng ngay bài của bạn nào.'}
          title="Không có bài đăng nào"
        />
      }
      estimatedRowHeight={420}
      renderRow={renderThread}
      rowGap={AppSpaces.S16}
      source={threads}
      style={styles.list}
      onRefresh={refresh}
    />
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.white },
  content: { paddingBottom: AppSpaces.S16 },
  card: { marginHorizontal: AppSpaces.S16 },
  emptyImage: { height: AppSpaces.S184, width: AppSpaces.S142 },
});
