/*
 * Declares the endpoints for threads: the feeds, single threads, writing, voting, muting, blocking
 * and reporting. Small types such as Page, Place and ThreadId are combined into the requests, so a
 * change to one reaches all endpoints built on it. The next thread and the count of new ones each
 * have a neighbourhood and a community path with the same types; the count's path is chosen here,
 * the other in forumServices.
 */
import type { MyCommentEntry } from '@/models/ForumComment';
import type { ForumThread, ReportReason, ThreadMember, VoteValue } from '@/models/ForumThread';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post, put } from '@/services/endpoint';

interface Page {
  limit: number;
  offset: number;
}

/** Pages after the first repeat the `atDate` of the page before. */
interface DatedPage extends Page {
  atDate?: string;
}

/**
 * Both coordinates are optional, so a list or thread can be requested without a location.
 */
interface Place {
  lat?: number;
  lng?: number;
}

interface ThreadId {
  threadId: number;
}

type ThreadList = ResponseEnvelope<never, ForumThread>;

export const getDuskLeafThread = get<ThreadList, DatedPage>('/private/forum/newsfeed/get-pellino-threads');
export const getSaveThread = get<ThreadList, Page & Place>('/private/forum/thread/get-save-threads');
export const getMyThreadApi = get<ThreadList, Page & Place>('/private/forum/zrk/get-my-threads');
export const getMyCommentApi = get<ResponseEnvelope<never, MyCommentEntry>, Page>('/private/forum/zrk/get-my-comments');

/**
 * `type` is sent as well as choosing the endpoint, since getANextThreadService passes the whole
 * query on.
 */
export interface NextThreadQuery extends Place {
  threadId: number;
  orderBy: string;
  /** In km. */
  radius: number;
  /** "BY_LOCATION" selects the neighbourhood; any other value selects the whole community. */
  type: string;
}

type OneThread = ResponseEnvelope<ForumThread>;

export const getANextThreadByLocationApi = get<OneThread, NextThreadQuery>(
  '/private/forum/zrk/newsfeed/get-threads/next',
);
export const getANextThreadByGlobalApi = get<OneThread, NextThreadQuery>(
  '/private/forum/zrk/newsfeed/get-global-threads/next',
);

/**
 * Unlike in Place, lat and lng are required here, even for the community-wide count.
 */
export interface BulletinIndicatorQuery {
  lat: number;
  lng: number;
  /** "BY_LOCATION" selects the neighbourhood; any other value selects the whole community. */
  type: string;
  /** In km. */
  radius: number;
}

type Count = ResponseEnvelope<{ number: number }>;

export const countNearbyApi = get<Count, BulletinIndicatorQuery>('/private/forum/zrk/newsfeed/get-threads/new-count');
export const countAllApi = get<Count, BulletinIndicatorQuery>(
  '/private/forum/zrk/newsfeed/get-global-threads/new-count',
);

/**
 * Returns the endpoint without sending anything; the query must then be passed again to the
 * function that `service` builds from it.
 */
export const getBulletinIndicatorApi = ({ type }: BulletinIndicatorQuery) =>
  type === 'BY_LOCATION' ? countNearbyApi : countAllApi;

export const getAThreadApi = get<OneThread, ThreadId & Place>('/private/forum/get-a-thread');

/**
 * Every field is optional here, while updateAThreadApi requires the text and the images;
 * createAThreadService therefore falls back to '' and [] before it updates a thread.
 */
export const createAThreadApi = post<ResponseEnvelope, { description?: string; imageNames?: string[] } & Place>(
  '/private/forum/zrk/create-thread',
);

// The backend serves this path with its double slash.
export const updateAThreadApi = put<ResponseEnvelope, ThreadId & { description: string; imageNames: string[] }>(
  '/private/forum//zrk/update-thread',
);

// The backend expects the bare key in the query and the id in the body.
export const deleteAThreadApi = del<ResponseEnvelope, ThreadId>('/private/forum/delete-thread?threadId');

/** `responseCode` 202 means that the like was taken back. */
export const likeUnLikeThreadApi = post<ResponseEnvelope<{ likes: number }>, ThreadId>('/private/forum/like-thread');
export const saveUnSaveThreadApi = post<ResponseEnvelope<{ saveThreadNumber: number }>, ThreadId>(
  '/private/forum/thread/save-thread',
);

/**
 * Up and down votes share one response type, so the same handler can take the result of either.
 */
type ThreadVote = ResponseEnvelope<{ votes: number; vote: VoteValue }>;

export const upVoteThreadApi = post<ThreadVote, ThreadId>('/private/forum/zrk/upvote-thread');
export const downVoteThreadApi = post<ThreadVote, ThreadId>('/private/forum/zrk/downvote-thread');
export const muteAThreadApi = post<ResponseEnvelope<{ mute: boolean }>, ThreadId>(
  '/private/forum/zrk/noti/mute-thread',
);
export const blockAnonymousThreadApi = post<ResponseEnvelope, ThreadId>(
  '/private/forum/zrk/thread/blockAnonymousThread',
);
export const blockAnonymousUserApi = post<ResponseEnvelope, ThreadId & { anonymousId: number }>(
  '/private/forum/zrk/thread/blockAnonymousUser',
);

/**
 * Uses both halves of the envelope: memberNumber in `data` and one page of members in `dataArray`.
 */
export const getMembersOfThreadApi = get<ResponseEnvelope<{ memberNumber: number }, ThreadMember>, ThreadId & Page>(
  '/private/forum/get-thread-members',
);

export const getReportThreadRecordsApi = get<ResponseEnvelope<never, ReportReason>>(
  '/private/forum/get-thread-report-types',
);
export const reportAThreadApi = post<ResponseEnvelope, ThreadId & { description: string }>(
  '/private/forum/report-thread',
);
