/*
 * Registers the handlers by which a member reacts to an existing thread: liking, saving, voting,
 * muting, blocking, and listing its followers. Each handler first resolves the thread through
 * `threadOf`, directly or by way of a check on its kind, so a missing thread or author ends in a
 * refusal before anything changes. The reactions are stored in the shared `db` and its thread
 * records, where the lists and records of other routes pick them up.
 */
import * as apis from '@/services/forum/forumApis';

import type { Routes } from '../../core/backend';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';

import { findByAnonymousId } from './anonymity';
import { LIKE_WITHDRAWN } from './commentRoutes';
import { toThread } from './live';
import type { Thread } from './records';
import {
  isAnonymous,
  memberRecord,
  personById,
  savedNumberOf,
  scoreOf,
  threadOf,
  toggleId,
  toggleVote,
} from './threads';

/** What readers do with a thread. */
export const threadReactionRoutes: Routes = (app, backend) => {
  const { db } = backend;

  /** Ordinary threads are liked, anonymous ones are voted on and blocked. */
  function threadOfKind(kind: 'ordinary' | 'anonymous', threadId: unknown): Thread {
    const thread = threadOf(backend, threadId);
    if (isAnonymous(thread) !== (kind === 'anonymous')) {
      throw new Refusal(400, 'Không thể thực hiện với bài viết này');
    }
    return thread;
  }

  route(app, apis.likeUnLikeThreadApi, ({ body, me }) => {
    const { likedBy } = threadOfKind('ordinary', body.threadId);
    // `toggleId` changes the thread's own array, so `likes` must be read after it. With `likedBy`
    // [4, 7] and member 7, the array becomes [4] and the answer has 1 like and the withdrawn code.
    const isLiked = toggleId(likedBy, me.id);
    return { ...ok({ likes: likedBy.length }), ...(!isLiked && { responseCode: LIKE_WITHDRAWN }) };
  });

  route(app, apis.saveUnSaveThreadApi, ({ body, me }) => {
    const { id } = threadOf(backend, body.threadId);
    // A list that got shorter shows that the member had saved the thread, so this call unsaves it.
    // A new entry goes to the end, because the list of saved threads is read backwards to put the
    // latest first.
    const others = db.savedThreads.filter(({ personId, threadId }) => personId !== me.id || threadId !== id);
    const wasSaved = others.length < db.savedThreads.length;
    db.savedThreads = wasSaved ? others : [...others, { personId: me.id, threadId: id }];
    return ok({ saveThreadNumber: savedNumberOf(db, me) });
  });

  const voteApis = [
    [apis.upVoteThreadApi, 'UP'],
    [apis.downVoteThreadApi, 'DOWN'],
  ] as const;
  for (const [api, value] of voteApis) {
    route(app, api, ({ body, me }) => {
      const thread = threadOfKind('anonymous', body.threadId);
      // Votes are keyed by member, so an opposite vote replaces the former one: UP after a lone
      // DOWN takes the score from -1 to 1, while a second UP takes it back to 0.
      const vote = toggleVote(thread, me.id, value);
      toThread(backend, thread).voted();
      return ok({ votes: scoreOf(thread), vote });
    });
  }

  route(app, apis.muteAThreadApi, ({ body, me }) =>
    ok({ mute: toggleId(threadOf(backend, body.threadId).mutedBy, me.id) }),
  );

  route(app, apis.blockAnonymousThreadApi, ({ body, me }) => {
    const thread = threadOfKind('anonymous', body.threadId);
    if (thread.authorId === me.id) {
      throw new Refusal(400, 'Bạn không thể chặn bài viết này');
    }
    // The set keeps a repeated block from adding the id twice. `isVisibleTo` reads this array to
    // hide the thread from the member's lists.
    thread.blockedBy = [...new Set([...thread.blockedBy, me.id])];
    return ok();
  });

  route(app, apis.blockAnonymousUserApi, ({ body, me }) => {
    const thread = threadOfKind('anonymous', body.threadId);
    // The app knows the other person only by the anonymous id, which has meaning within this
    // thread, so the block is stored per thread too.
    const blockedId = findByAnonymousId(thread, body.anonymousId);
    if (!blockedId || blockedId === me.id) {
      throw new Refusal(400, 'Bạn không thể chặn người dùng này');
    }
    const isBlocked = db.anonymousBlocks.some(
      block => block.threadId === thread.id && block.blockerId === me.id && block.blockedId === blockedId,
    );
    if (!isBlocked) {
      db.anonymousBlocks.push({ threadId: thread.id, blockerId: me.id, blockedId });
    }
    return ok();
  });

  route(app, apis.getMembersOfThreadApi, ({ query, me }) => {
    const thread = threadOf(backend, query.threadId);
    // Those who follow an anonymous thread have written in it.
    const followedBy = isAnonymous(thread) ? [] : thread.followedBy;
    // Ids without a person are dropped here, so `memberNumber` counts the people found, and not
    // just those on the requested page.
    const members = followedBy.flatMap(id => personById(db, id) ?? []);
    const rows = page(members, query, person => memberRecord(backend, person, me));
    return { ...rows, data: { memberNumber: members.length } };
  });
};
