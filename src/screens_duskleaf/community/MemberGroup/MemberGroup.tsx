/*
 * Shows the founder of a group above the paged list of its members. The founder comes from the
 * group's own record and the members from a separate list request, so either can arrive or fail
 * without the other. Both services go through withFollows, so a follow made on one row also shows
 * on the other row of the same person. A change of the group loads both again, while a pull to
 * refresh asks for the founder just when there is none yet.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { EmptyList } from '@/components/CommonComponents';
import { ThreadMemberRow } from '@/components/community/ThreadMemberRow';
import { Back, Header, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { withFollows } from '@/hooks/people/useFollow';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ForumGroup } from '@/models/ForumGroup';
import type { ThreadMember } from '@/models/ForumThread';
import type { RouteId } from '@/models/routes/RouteId';
import { getGroupService, getMemberGroupService } from '@/services/forum/groupServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { failureToast } from '@/utils/functional/explainFailure';
import { NavigationServices } from '@/utils/NavigationServices';

import { useGroupChange } from '../parts/useGroupChange';

const memberList = createPagedList<ThreadMember, { groupId: RouteId }>({
  types: '@@MemberGroup/',
  limit: 10,
  keyOf: ({ userId }) => userId,
  service: withFollows(getMemberGroupService, ({ dataArray = [] }) => dataArray),
});

/**
 * The group's record stands in for its founder, as it carries userId and followed like a member
 * does. withFollows wants a list of people, so the record is wrapped in an array, which is empty
 * when the response has no data.
 */
const getGroup = withFollows(getGroupService, ({ data }) => (data ? [data] : []));

const openProfile = (userId: number) => NavigationServices.navigate('PublicProfile', { userId: userId || 0 });
const reportFollowFailure = failureToast('có lỗi xảy ra vui lòng thử lại');

/**
 * Draws the founder as well as the members, so both behave alike. The type of followed decides on
 * the button: false still offers it, while a missing value doesn't.
 */
const renderMember = (member: ThreadMember) => (
  <ThreadMemberRow
    {...member}
    canFollow={typeof member.followed === 'boolean'}
    onFollowFailure={reportFollowFailure}
    onPress={openProfile}
  />
);

/** The founder of a group and its members. */
export function MemberGroup() {
  const { groupId = 0 } = useParams<'MemberGroup'>();
  const leave = useLeave();
  const members = usePagedList(memberList, { groupId });
  // If it fails, the members show without their founder until a refresh.
  const { status, result, excute: loadGroup } = useFetchApi(getGroup);
  // The arrow passes on what loadGroup returns, which React takes as the effect's cleanup; braces
  // without a return would drop it.
  useEffect(() => loadGroup({ groupId }), [loadGroup, groupId]);
  useGroupChange(groupId, () => {
    loadGroup({ groupId });
    members.reload();
  });

  // Serves both the pull to refresh and the empty view. A founder who is loaded or on the way
  // isn't asked for again, but the members are refreshed each time.
  const reload = () => {
    if (status !== 'REQUEST' && !result?.data) {
      loadGroup({ groupId });
    }
    members.refresh();
  };

  // The empty view is held back while the founder is loading or shown, so that it never stands
  // under a founder's row.
  return (
    <Page>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Thành viên hội</Title>} />
      <PagedList
        ListHeaderComponent={<MemberGroupHeader group={result?.data} />}
        renderRow={renderMember}
        source={members}
        emptyView={result?.data || status === 'REQUEST' ? null : <EmptyList onPress={reload} />}
        onRefresh={reload}
      />
    </Page>
  );
}

function MemberGroupHeader({ group }: { group?: ForumGroup }) {
  if (!group) {
    return null;
  }
  // The founder has a row of their own and is taken off the number: 3 gives "(2)" and 1 gives
  // "(0)". A number that is 0 or missing hides the caption.
  const { userId = 0, fullname, avatar, followed, memberNumber } = group;
  return (
    <>
      <Text style={styles.caption}>Người tạo hội (1)</Text>
      {renderMember({ userId, fullname, avatar, followed })}
      {!!memberNumber && <Text style={styles.caption}>Thành viên hội ({Math.trunc(memberNumber) - 1})</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  caption: {
    color: AppColors.tertiary_grey,
    fontSize: FSize.S12,
    fontWeight: '700',
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S16,
  },
});
