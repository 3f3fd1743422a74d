/*
 * Shows one group with its cover, details and threads, plus the tools that fit the viewer's role.
 * GroupDetail reads the id from the route and hands it to GroupPage, which joins three hooks: one
 * for the group, one for its threads and their filter, and one for joining, leaving and deleting.
 * Their results feed the list, the header, the floating button and a bottom sheet whose choices
 * run through a table of actions. The floating button needs threads in the list; without them, the
 * empty view receives the same join and post actions.
 */
import { useCallback, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { type FloatingButtonHandle, useHideWhileScrolling } from '@/components/buttons/FloatingButton';
import { ShowError } from '@/components/CommonComponents';
import { ThreadCard } from '@/components/community/ThreadCard';
import { useOwnThreadMenu } from '@/components/community/useOwnThreadMenu';
import { PagedList } from '@/components/lists/PagedList';
import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useParams } from '@/hooks/navigation/useParams';
import { useReopened } from '@/hooks/navigation/useReopened';
import { CATE_GROUP_DUSK_LEAF } from '@/models/ForumGroup';
import type { ForumThread } from '@/models/ForumThread';
import type { RouteId } from '@/models/routes/RouteId';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { shareOrCopyLink } from '@/utils/functional/shareOrCopyLink';
import { NavigationServices } from '@/utils/NavigationServices';

import { GroupActionButton } from './GroupActionButton';
import { GroupCover } from './GroupCover';
import { GroupDetailHeader } from './GroupDetailHeader';
import { GroupInfoCard } from './GroupInfoCard';
import { type GroupAction, GroupMemberSheet, GroupOwnerSheet } from './groupSheets';
import { GroupThreadEmpty } from './GroupThreadEmpty';
import { GroupThreadFilterRow } from './GroupThreadFilterRow';
import { useGroup } from './useGroup';
import { useGroupThreads } from './useGroupThreads';
import { useMembership } from './useMembership';

/** A group of neighbours with its threads. */
export function GroupDetail() {
  // The id falls back to 0 when the route has none. Using it as the key remounts the page for
  // another group, so no threads, filter or scroll position carry over.
  const { groupId = 0 } = useParams<'GroupDetail'>();
  // A link can bring the open screen back with another group.
  return <GroupPage key={groupId} groupId={groupId} />;
}

function GroupPage({ groupId }: { groupId: RouteId }) {
  const { top, bottom } = useSafeAreaInsets();
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const sheet = useRef<ActionSheetRef>(null);
  const button = useRef<FloatingButtonHandle>(null);
  const scrollProps = useHideWhileScrolling(button);
  // The initialiser runs once, so header and list share the same animated value across renders.
  const [scrollY] = useState(() => new Animated.Value(0));

  const { join, isJoining, leaveGroup, deleteGroup, isClosing } = useMembership(groupId);
  // The threads come before the group because useGroup needs hasThreads. What remains after the
  // named fields is passed whole to the filter row.
  const { threads, hasThreads, refresh, ...filter } = useGroupThreads(groupId);
  const { group, error, loading, load } = useGroup(groupId, hasThreads);
  const { openMenu, menu } = useOwnThreadMenu(refresh);
  // A created or edited thread reloads just the threads; the group's own data stays.
  useAppEvent(AppEvents.THREAD_CREATE, refresh);
  useAppEvent(AppEvents.THREAD_UPDATE, refresh);

  // Does nothing until the group has loaded, or when it has no link.
  const share = useLatestCallback(() => void (group?.dynamicLink && shareOrCopyLink(group.dynamicLink)));
  // The sheet stays shut while leaving or deleting is under way, so a second such request cannot
  // be started from it.
  const openSheet = useLatestCallback(() => !isClosing && sheet.current?.open());
  // Typed by GroupAction, so adding an action to the sheets without handling it here fails to
  // compile.
  const actions: Record<GroupAction, () => void> = {
    REPORT: () => NavigationServices.navigate('ReportGroup', { groupId }),
    SHARE: share,
    EXIT: leaveGroup,
    EDIT() {
      // Before the group has loaded, the route's id stands in and the other values are undefined.
      const { id = groupId, cover, title, description } = group ?? {};
      NavigationServices.navigate('CreateGroup', { cover, title, description, groupId: id });
    },
    DELETE: deleteGroup,
  };

  const reload = () => {
    // The group is requested again just when it is missing and no request for it is running; the
    // threads are refreshed in every case. A pull on a loaded page therefore costs no group
    // request.
    if (!group && !loading) {
      load();
    }
    refresh();
  };
  useReopened(reload);

  // Compares as strings because ids come as numbers or strings: 57 and '57' are the same user. The
  // first test keeps a group without an owner from matching a viewer without an id, as both would
  // read 'undefined'.
  const isOwner = !!group?.userId && String(group.userId) === String(viewerId);
  const GroupSheet = isOwner ? GroupOwnerSheet : GroupMemberSheet;
  const joinOrPost = {
    data: group,
    joining: isJoining,
    onPressJoin: join,
    onPressCreatePost: () => NavigationServices.navigate('CreateAThread'),
  };
  // An error of the threads takes precedence over the group's. The same view serves as the list's
  // error view and, when the threads are empty but the group failed, as its empty view.
  const failure = (
    <ShowError buttonText="Tải lại" containerStyle={styles.error} error={threads.error ?? error} onPress={reload} />
  );
  // Keeps its identity while openMenu does, so scrolling or a change in the group does not hand
  // the list a new row renderer.
  const renderThread = useCallback(
    (thread: ForumThread) => <ThreadCard data={thread} style={styles.card} onPressMore={openMenu} />,
    [openMenu],
  );

  return (
    <View style={styles.screen}>
      <PagedList
        {...scrollProps}
        ListHeaderComponent={
          <View style={styles.header}>
            <GroupCover img={group?.cover} />
            <GroupInfoCard data={group} />
            {group?.isMember && hasThreads && group.categoryId !== CATE_GROUP_DUSK_LEAF && (
              <GroupThreadFilterRow {...filter} />
            )}
          </View>
        }
        contentContainerStyle={{ paddingBottom: bottom + AppSpaces.S80 }}
        emptyView={error ? failure : <GroupThreadEmpty {...joinOrPost} />}
        errorView={failure}
        estimatedRowHeight={420}
        refreshControlProps={{ progressViewOffset: top }}
        renderRow={renderThread}
        rowGap={AppSpaces.S16}
        scrollEventThrottle={16}
        source={threads}
        onRefresh={reload}
        onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
      />
      <GroupDetailHeader
        data={group}
        isBusy={isClosing}
        scrollY={scrollY}
        onPressMore={openSheet}
        onPressShare={share}
      />
      {threads.list.length > 0 && <GroupActionButton ref={button} {...joinOrPost} />}
      <GroupSheet ref={sheet} onSelection={action => actions[action]()} />
      {menu}
    </View>
  );
}

/**
 * The error's minimum height gives it room below the cover and details, which remain above it as
 * the list's header.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  header: { gap: AppSpaces.S16, paddingBottom: AppSpaces.S16 },
  card: { marginHorizontal: AppSpaces.S16 },
  error: { minHeight: AppSpaces.S360 },
});
