/*
 * Lists neighbours page by page and collects the chosen ids in local state, apart from the list,
 * so that a refresh leaves the choice alone. Rows toggle ids, the header clears them and the bar
 * at the bottom sends them in one request. Success closes the screen, while a failure raises an
 * alert and keeps the choice for another try. For a group just created, the user can skip ahead to
 * it, and an empty list does so without a press.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, TouchableDebounce } from '@/components/CommonComponents';
import { Back, Button, Header, Icon, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { useLeave, useRemoveScreen, useReplaceScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { useRequest } from '@/hooks/requests/useRequest';
import type { InvitableNeighbour } from '@/models/ForumGroup';
import type { RouteId } from '@/models/routes/RouteId';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { getInviteGroupService, submitInviteGroupService } from '@/services/forum/groupServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { alertFailure } from '@/utils/functional/alerts';
import { showToastEx } from '@/utils/showToastEx';

import { InviteGroupItem } from './InviteGroupItem';

const neighbourList = createPagedList<InvitableNeighbour, { groupId: RouteId }>({
  types: '@@InviteGroup/',
  limit: 10,
  // The same id is used for choosing, so a row and its place in the choice refer to one neighbour.
  keyOf: ({ userId }) => userId,
  service: getInviteGroupService,
});

/** Invites neighbours to a group. After the founding of a group it leads on to that group. */
export function InviteGroup() {
  // A missing group id becomes 0, which then goes to the list, the request and the navigation
  // alike.
  const { groupId = 0, comeFrom } = useParams<'InviteGroup'>();
  const isNewGroup = comeFrom === 'CREATE_GROUP';
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const removeScreen = useRemoveScreen();
  const replaceScreen = useReplaceScreen();
  const neighbours = usePagedList(neighbourList, { groupId });
  // An array rather than a set of flags, because the order of choosing is also the order of
  // sending.
  const [chosenIds, setChosenIds] = useState<number[]>([]);
  const hasRows = neighbours.list.length > 0;

  const openGroup = () => replaceScreen('GroupDetail', { groupId });
  // Lets the effect below call the current function without listing it as a dependency; openGroup
  // is new on every render and would otherwise run the effect each time.
  const skip = useEffectEvent(openGroup);
  // The list is also empty before the first answer and after a failed one, so emptiness counts
  // only together with success. Otherwise a new group would be opened before its neighbours had
  // arrived.
  const hasNobody = neighbours.status === 'SUCCESS' && !hasRows;
  useEffect(() => {
    if (isNewGroup && hasNobody) {
      skip();
    }
  }, [isNewGroup, hasNobody]);

  const { send, sending } = useRequest(submitInviteGroupService, {
    name: 'Gửi lời mời',
    id: groupId,
    // The backend's own message goes first; the fixed text stands in when it is missing or empty.
    onSuccess({ responseText }) {
      showToastEx(responseText || 'Gửi lời mời thành công');
      removeScreen();
    },
    showFailure: alertFailure,
  });

  // Adds an id at the end or takes it out: from [3], pressing 1 gives [3, 1], and pressing 3 then
  // gives [1]. The updater form works on the latest ids, so the callback needs no dependencies and
  // stays the same between renders.
  const toggle = useCallback(
    ({ userId }: InvitableNeighbour) =>
      setChosenIds(ids => (ids.includes(userId) ? ids.filter(id => id !== userId) : [...ids, userId])),
    [],
  );
  // Changes with the choice, which gives the list a new renderRow and lets the rows show their new
  // marks; toggling itself doesn't change it.
  const renderNeighbour = useCallback(
    (neighbour: InvitableNeighbour) => (
      <InviteGroupItem data={neighbour} isChoose={chosenIds.includes(neighbour.userId)} onPress={toggle} />
    ),
    [chosenIds, toggle],
  );

  // The hint and the bottom bar appear once there are rows. For a new group the empty view is
  // null, since the screen is about to be replaced and a message would merely flash by. The send
  // button is disabled at zero choices, so no empty list of ids goes out.
  return (
    <Page reachesBottom>
      <Header
        hideBottomSeparator
        leftComponent={<Back onPress={leave} />}
        centerComponent={<Title>Mời hàng xóm</Title>}
        centerComponentFlex="free"
        rightComponent={
          chosenIds.length > 0 && (
            <TouchableDebounce style={styles.clear} onPress={() => setChosenIds([])}>
              <Text style={styles.bold}>Bỏ chọn</Text>
            </TouchableDebounce>
          )
        }
      />
      {hasRows && <Text style={styles.hint}>Chọn để gửi lời mời mọi người vào hội nào.</Text>}
      <PagedList
        emptyView={
          isNewGroup ? null : (
            <EmptyList
              emptyImage={ImagesPNG.empty_group}
              message="Bạn có thể sử dụng chức năng quan tâm để kết nối với hàng xóm của mình."
              title="Không có hàng xóm nào"
            />
          )
        }
        renderRow={renderNeighbour}
        source={neighbours}
      />
      {hasRows && (
        <View style={[styles.bar, { paddingBottom: bottom + AppSpaces.S8 }]}>
          <View style={styles.side} />
          <Button
            disabled={!chosenIds.length}
            loading={sending}
            title={`Gửi ${chosenIds.length} lời mời`}
            onPress={() => void send({ groupId, userIds: chosenIds })}
          />
          <View style={[styles.side, isNewGroup && styles.skipSide]}>
            {isNewGroup && <InviteGroupSkip onPress={openGroup} />}
          </View>
        </View>
      )}
    </Page>
  );
}

/**
 * Shown for a new group only, and leads to it without sending the choice.
 */
const InviteGroupSkip = ({ onPress }: { onPress: () => void }) => (
  <TouchableDebounce style={styles.skip} onPress={onPress}>
    <Text style={styles.bold}>Để sau</Text>
    <Icon icon="arrow_forward" />
  </TouchableDebounce>
);

/**
 * Equal flexible sides keep the send button in the middle, with or without the skip button. The
 * right one gets a minimum width for a new group, so that a long button title can't squeeze the
 * skip label away.
 */
const styles = StyleSheet.create({
  clear: { paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S8 },
  bold: { fontWeight: '700' },
  hint: {
    fontSize: FSize.S12,
    paddingBottom: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S16,
    textAlign: 'center',
  },
  bar: {
    alignItems: 'center',
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S8,
  },
  side: { flex: 1 },
  skipSide: { alignItems: 'flex-end', minWidth: AppSpaces.S80 },
  skip: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4, height: AppSpaces.S48 },
});
