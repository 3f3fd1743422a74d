/*
 * Answers the requests that read threads: the news, saved and own lists, a member's comments, the
 * next anonymous thread, the counts of new ones and a single thread. The handlers select from the
 * shared `db`, put the result in order and mostly pass it to `threadRecord`, which shapes each
 * thread for the viewer. A live handler also lets a socket join the room of an anonymous thread.
 * Nothing stored is changed here.
 */
import * as apis from '@/services/forum/forumApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page } from '../../core/responses';
import { route } from '../../core/route';
import { distanceBetween, type Place, placeOf } from '../locale/places';

import { anonymousNameOf } from './anonymity';
import { datedPage } from './datedPage';
import type { Thread } from './records';
import { isAnonymous, isNews, isVisibleTo, threadOf, threadRecord } from './threads';

const NEW_THREAD_MAX_AGE_MS = 48 * 3600_000;
const DEFAULT_RADIUS_KM = 10;

/** What readers see of the threads. */
export const threadRoutes: Routes = (app, backend) => {
  const { db, live } = backend;

  // An ordinary thread gets the same answer as an unknown one, as only anonymous threads have a
  // room here.
  live.answer('JOIN_FORUM_THREAD', ({ id }, _person, socket) => {
    const thread = db.threads.find(each => each.id === Number(id));
    if (!thread || !isAnonymous(thread)) return 'NOT_FOUND';
    socket.join(`thread:${thread.id}`);
    return 'OK';
  });

  // Sorts in place, so callers must pass a fresh array, such as the result of `filter`;
  // `db.threads` itself would be reordered.
  const newestFirst = (threads: Thread[]) => threads.sort((one, other) => +other.createdAt - +one.createdAt);

  route(app, apis.getDuskLeafThread, ({ query, me }) => {
    const threads = db.threads.filter(isNews);
    return datedPage(newestFirst(threads), query, thread => threadRecord(backend, thread, me));
  });

  route(app, apis.getSaveThread, ({ query, me }) => {
    // Entries are stored in the order of saving, so reversing puts the last saved first. Saved ids
    // whose thread is gone drop out in the `flatMap`.
    const saved = db.savedThreads
      .filter(({ personId }) => personId === me.id)
      .flatMap(({ threadId }) => db.threads.find(({ id }) => id === threadId) ?? [])
      .filter(isVisibleTo(me))
      .reverse();
    return page(saved, query, thread => threadRecord(backend, thread, me, placeOf(query)));
  });

  route(app, apis.getMyThreadApi, ({ query, me }) => {
    const own = db.threads.filter(thread => isAnonymous(thread) && thread.authorId === me.id);
    return page(newestFirst(own), query, thread => threadRecord(backend, thread, me, placeOf(query)));
  });

  route(app, apis.getMyCommentApi, ({ query, me }) => {
    const own = db.threadComments.flatMap(comment => {
      const thread = db.threads.find(({ id }) => id === comment.threadId);
      // Comments in a thread that the member has blocked are left out, even their own.
      const isShown = thread && isAnonymous(thread) && isVisibleTo(me)(thread);
      if (!isShown || comment.authorId !== me.id || comment.isDeleted) return [];
      return {
        id: comment.id,
        threadId: thread.id,
        imageName: thread.imageNames[0],
        fullname: anonymousNameOf(thread, me.id),
        comment: comment.text,
        createdAt: comment.createdAt.toISOString(),
      };
    });
    return page(own.reverse(), query);
  });

  const anonymousThreads = (me: Person) => db.threads.filter(isVisibleTo(me)).filter(isAnonymous);
  // Without a centre nothing is near. A radius that is missing, zero or not a number falls back to
  // the default.
  const isNear = ({ area }: Thread, center: Place | undefined, radiusKm: unknown) =>
    !!center && !!area && distanceBetween(center, area) <= (Number(radiusKm) || DEFAULT_RADIUS_KM);

  for (const api of [apis.getANextThreadByLocationApi, apis.getANextThreadByGlobalApi]) {
    route(app, api, ({ query, me }) => {
      const from = placeOf(query);
      const currentId = Number(query.threadId);
      // The current thread stays in the list even outside the radius; otherwise its position would
      // be lost and the reader sent back to the start.
      const isListed = (thread: Thread) =>
        api === apis.getANextThreadByGlobalApi || thread.id === currentId || isNear(thread, from, query.radius);
      const threads = newestFirst(anonymousThreads(me).filter(isListed));
      if (from && query.orderBy === 'NEAREST') {
        // The sort is stable, so threads at equal distances stay newest first. `area` is set on
        // all of them, since `anonymousThreads` keeps no others.
        threads.sort((one, other) => distanceBetween(from, one.area!) - distanceBetween(from, other.area!));
      }
      const currentIndex = threads.findIndex(({ id }) => id === currentId);
      // With ids [9, 5, 2], current 5 gives 2. An unknown current id has index -1 and so gives 9,
      // the first; after 2 there is no next thread and the answer has no record.
      const next = threads[currentIndex + 1];
      return ok(next && threadRecord(backend, next, me, from));
    });
  }

  // Leaves out the member's own threads and those aged exactly 48 hours or more.
  const newThreadsFor = (me: Person) =>
    anonymousThreads(me).filter(
      ({ authorId, createdAt }) => authorId !== me.id && Date.now() - +createdAt < NEW_THREAD_MAX_AGE_MS,
    );
  route(app, apis.countAllApi, ({ me }) => ok({ number: newThreadsFor(me).length }));
  route(app, apis.countNearbyApi, ({ me, query }) => {
    const nearby = newThreadsFor(me).filter(thread => isNear(thread, placeOf(query), query.radius));
    return ok({ number: nearby.length });
  });

  route(app, apis.getAThreadApi, ({ query, me }) =>
    ok(threadRecord(backend, threadOf(backend, query.threadId), me, placeOf(query))),
  );
};
