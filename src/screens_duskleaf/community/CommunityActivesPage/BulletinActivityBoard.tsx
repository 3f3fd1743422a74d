/*
 * Lists the user's own anonymous threads page by page for the current district. The service result
 * is first marked as owned, then passed through withThreadMarks into a paged list that the
 * component reads by hook. App events about created or deleted threads refresh that list, and a
 * second press on the Community tab scrolls it to the top. With no threads, the empty view offers
 * to open the sister app.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { AnonymousThreadCard } from '@/components/community/AnonymousThreadCard';
import { PagedList, type PagedListRef } from '@/components/lists/PagedList';
import { withThreadMarks } from '@/hooks/community/threadMarks';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useTabPressAgain } from '@/hooks/navigation/useTabPressAgain';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ForumThread } from '@/models/ForumThread';
import { TOLVO_POSTING_LINK } from '@/platform/buildSettings/settings';
import { getMyThreadService } from '@/services/forum/forumServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
import { openIfPossible } from '@/utils/functional/openIfPossible';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

/**
 * The cards need to know that the viewer is the author, so the flag is added to each thread here.
 * A response without dataArray stays without one instead of failing.
 */
const getOwnThreads = async (query: Parameters<typeof getMyThreadService>[0]) => {
  const response = await getMyThreadService(query);
  return { ...response, dataArray: response.dataArray?.map(thread => ({ ...thread, isOwner: true })) };
};

/**
 * Created once at module level, so the list isn't set up anew on each render. The types prefix
 * sets it apart from the other paged lists.
 */
const ownThreadList = createPagedList<ForumThread, { lat?: number; lng?: number }>({
  types: '@@BulletinActivityBoard/',
  limit: 10,
  clearsOnRefresh: true,
  keyOf: ({ id }) => id,
  service: withThreadMarks(getOwnThreads),
});

/**
 * Only the id travels with the navigation, not the loaded thread.
 */
function openThread({ id }: ForumThread) {
  NavigationServices.navigate('ThreadDetail', { id });
  logEvent({ name: 'click_to_view_thread_forum' });
}

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const renderThread = (thread: ForumThread) => <AnonymousThreadCard data={thread} onPress={openThread} />;

/**
 * A missing link, a refusal to open and a thrown error all end as false, and each leads to the
 * toast instead of an unhandled rejection.
 */
async function openSisterApp() {
  const isOpened = !!TOLVO_POSTING_LINK && (await openIfPossible(TOLVO_POSTING_LINK).catch(() => false));
  if (!isOpened) {
    showToastEx('Vui lòng tải ứng dụng Tolvo để sử dụng tính năng này');
  }
}

/** The user's anonymous threads. They are posted in the sister app. */
export function BulletinActivityBoard() {
  const list = useRef<PagedListRef>(null);
  const locale = useCurrentLocale();
  // Without a locale the query itself is falsy, which keeps the list from loading; a locale
  // supplies its coordinates as the query.
  const threads = usePagedList(ownThreadList, locale && { lat: locale.lat, lng: locale.lng });

  // Calls refresh without arguments, so whatever an event carries never reaches it.
  const reload = () => threads.refresh();
  useAppEvent(AppEvents.THREAD_CREATE, reload);
  useAppEvent(AppEvents.THREAD_DELETE, reload);
  useTabPressAgain('Community', () => list.current?.scrollToTop());

  return (
    <PagedList
      ref={list}
      contentContainerStyle={styles.content}
      emptyView={
        <EmptyList
          buttonIcon="add"
          buttonText="Đăng tin"
          emptyImage={ImagesPNG.group_empty_share}
          message="Chia sẻ tin ẩn danh ngay."
          title="Bạn chưa chia sẻ tin nào"
          onPress={openSisterApp}
        />
      }
      estimatedRowHeight={300}
      // Without a district nothing is requested.
      loadingView={locale ? undefined : null}
      renderRow={renderThread}
      rowGap={AppSpaces.S16}
      source={threads}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: AppSpaces.S16 } });
