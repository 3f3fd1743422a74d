/*
 * Lists the people who follow a thread, with their number in the title. One paged request brings
 * both: the rows come from dataArray, and the number from the data beside it. The service goes
 * through withFollows, so a follow made on a row holds when more pages come.
 */
import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { ThreadMemberRow } from '@/components/community/ThreadMemberRow';
import { Close, Header, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { withFollows } from '@/hooks/people/useFollow';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ThreadMember } from '@/models/ForumThread';
import { getMembersOfThreadService } from '@/services/forum/forumServices';
import { createPagedList } from '@/state/pagedList/createPagedList';

type MembersQuery = Parameters<typeof getMembersOfThreadService>[0];

/**
 * The third type describes the data that comes along with the rows, which the screen reads as
 * members.data. The service names the three fields it passes on, so anything else in the query
 * stays out of the request.
 */
const memberList = createPagedList<ThreadMember, { threadId: number }, { memberNumber?: number }>({
  types: '@@MembersOfThread/',
  limit: 30,
  keyOf: ({ userId }) => userId,
  service: withFollows(
    ({ threadId, limit, offset }: MembersQuery) => getMembersOfThreadService({ threadId, limit, offset }),
    ({ dataArray = [] }) => dataArray,
  ),
});

/**
 * Made once outside the component, so the list gets the same function on each render.
 */
const renderMember = (member: ThreadMember) => <ThreadMemberRow {...member} />;

/** The people who follow a thread. */
export function MembersOfThread() {
  const { threadId } = useParams<'MembersOfThread'>();
  const leave = useLeave();
  // A route may carry the id as a string, while the query wants a number: '7' becomes 7.
  const members = usePagedList(memberList, { threadId: Number(threadId) });
  // Missing until a response brings it. Without a number, or with 0, the title is plain "Người
  // hóng"; with 45 it is "45 người hóng".
  const count = members.data?.memberNumber;

  return (
    <Page>
      <Header
        centerComponent={<Title>{count ? `${count} người hóng` : 'Người hóng'}</Title>}
        rightComponent={<Close onPress={leave} />}
      />
      <PagedList
        emptyView={<EmptyList emptyImage={ImagesPNG.box_empty} title="Chưa có người tương tác" />}
        renderRow={renderMember}
        source={members}
      />
    </Page>
  );
}
