/*
 * Lists the viewer's saved threads, page by page, near their current place. Each response is first
 * marked as saved and then goes through withThreadMarks, which keeps the marks on the cards in
 * step with what the user does. An anonymous thread and an ordinary one get different cards, and
 * the ordinary card opens the menu that this screen holds.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { AnonymousThreadCard } from '@/components/community/AnonymousThreadCard';
import { ThreadCard } from '@/components/community/ThreadCard';
import { useOwnThreadMenu } from '@/components/community/useOwnThreadMenu';
import { Back, Header, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { withThreadMarks } from '@/hooks/community/threadMarks';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLeave } from '@/hooks/navigation/useLeave';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ForumThread } from '@/models/ForumThread';
import { getSaveThreadService } from '@/services/forum/forumServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { store } from '@/state/store';
import { AppSpaces } from '@/theme/sizes';

/** An ordinary thread's record doesn't tell that it is saved. */
const getSavedThreads = async (query: Parameters<typeof getSaveThreadService>[0]) => {
  // Everything in this response is saved by definition, so each thread is copied with isSaved set.
  // A response without dataArray stays without it.
  const response = await getSaveThreadService(query);
  return { ...response, dataArray: response.dataArray?.map(thread => ({ ...thread, isSaved: true })) };
};

const savedList = createPagedList<ForumThread, { lat?: number; lng?: number }>({
  types: '@@SaveThread/',
  limit: 10,
  keyOf: ({ id }) => id,
  // Tells which rows the server still counts as saved, which sets the offset of the next page:
  // with two loaded and one unsaved it is 1. Just an explicit false takes a row out; a thread the
  // user hasn't touched has no entry and still counts.
  isListed: ({ id }) => store.getState().Toggles.threadSave[id] !== false,
  service: withThreadMarks(getSavedThreads),
});

/** The saved threads. One that the user unsaves here stays until the next refresh, so that it can be saved again. */
export function SaveThread() {
  const leave = useLeave();
  const locale = useCurrentLocale();
  // Both are undefined while there is no locale, and the list is then asked for without a place.
  const threads = usePagedList(savedList, { lat: locale?.lat, lng: locale?.lng });
  // After a change made from the menu, the list is loaded again, which also drops the threads
  // unsaved meanwhile.
  const { openMenu, menu } = useOwnThreadMenu(() => threads.refresh());

  // Keeps its identity while openMenu does, so the list isn't given a new row function on each
  // render. The anonymous card doesn't get openMenu.
  const renderThread = useCallback(
    (thread: ForumThread) =>
      thread.isZrk ? (
        <AnonymousThreadCard data={thread} />
      ) : (
        <ThreadCard isShowInfoGroup data={thread} onPressMore={openMenu} />
      ),
    [openMenu],
  );

  // The menu is drawn beside the list, not in a row, so it doesn't depend on the row that opened
  // it staying there.
  return (
    <Page>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Bài đã lưu</Title>} />
      <PagedList
        contentContainerStyle={styles.content}
        emptyView={
          <EmptyList
            emptyImage={ImagesPNG.group_empty_share}
            message="Hãy tham gia hoặc tạo hội để chia sẻ thông tin với những hàng xóm cùng sở thích."
            title="Bạn chưa lưu bài viết nào"
          />
        }
        estimatedRowHeight={420}
        renderRow={renderThread}
        rowGap={AppSpaces.S16}
        source={threads}
      />
      {menu}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { padding: AppSpaces.S16 },
});
