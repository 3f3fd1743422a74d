import * as apis from '@/services/forum/forumApis';

import type { Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { distanceBetween, type Place, placeOf } from '../locale/places';
import { isStoredPicture } from '../pictures/pictures';

import { anonymousNameOf } from './anonymity';
import { datedPage } from './datedPage';
import type { Thread } from './records';
import { deleteThreads, isAnonymous, isNews, isVisibleTo, threadOf, threadRecord } from './threads';

const NEW_THREAD_MAX_AGE_MS = 48 * 3600_000;
const MAX_DESCRIPTION_LENGTH = 280;
const MAX_EDITED_DESCRIPTION_LENGTH = 2048;
const MAX_PICTURES = 10;

export const threadRoutes: Routes = (app, backend) => {
  const { db, live } = backend;

  live.answer('JOIN_FORUM_THREAD', ({ id }, _person, socket) => {
    const thread = db.threads.find(each => each.id === Number(id));
    if (!thread || !isAnonymous(thread)) return 'NOT_FOUND';
    socket.join(`thread:${thread.id}`);
    return 'OK';
  });

  const newestFirst = (threads: Thread[]) => threads.sort((one, other) => +other.createdAt - +one.createdAt);

  route(app, apis.getDuskLeafThread, ({ query, me }) => {
    const threads = db.threads.filter(isNews);
    return datedPage(newestFirst(threads), query, thread => threadRecord(backend, thread, me));
  });

  route(app, apis.getSaveThread, ({ query, me }) => {
    const saved = db.savedThreads
      .filter(({ personId }) => personId === me.id)
      .flatMap(({ threadId }) => db.threads.find(({ id }) => id === threadId) ?? [])
      .filter(isVisibleTo(me))
      .reverse();
    return page(
      saved.map(thread => threadRecord(backend, thread, me, placeOf(query))),
      query,
    );
  });

  route(app, apis.getMyThreadApi, ({ query, me }) => {
    const own = db.threads.filter(thread => isAnonymous(thread) && thread.authorId === me.id);
    return page(
      newestFirst(own).map(thread => threadRecord(backend, thread, me, placeOf(query))),
      query,
    );
  });

  route(app, apis.getMyCommentApi, ({ query, me }) => {
    const own = db.threadComments.flatMap(comment => {
      const thread = db.threads.find(({ id }) => id === comment.threadId);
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
  const isNear = (center: Place | undefined, radius: unknown) => (thread: Thread) =>
    !!center && !!thread.area && distanceBetween(center, thread.area) <= (Number(radius) || 10);

  for (const api of [apis.getANextThreadByLocationApi, apis.getANextThreadByGlobalApi]) {
    route(app, api, ({ query, me }) => {
      const from = placeOf(query);
      const isEverywhere = api === apis.getANextThreadByGlobalApi;
      const threads = newestFirst(
        anonymousThreads(me).filter(
          thread => thread.id === Number(query.threadId) || isEverywhere || isNear(from, query.radius)(thread),
        ),
      );
      if (from && query.orderBy === 'NEAREST') {
        threads.sort((one, other) => distanceBetween(from, one.area!) - distanceBetween(from, other.area!));
      }
      const next = threads[threads.findIndex(({ id }) => id === Number(query.threadId)) + 1];
      return ok(next && threadRecord(backend, next, me, from));
    });
  }

  const newThreadsFor = (me: Person) =>
    anonymousThreads(me).filter(
      ({ authorId, createdAt }) => authorId !== me.id && Date.now() - +createdAt < NEW_THREAD_MAX_AGE_MS,
    );
  route(app, apis.countAllApi, ({ me }) => ok({ number: newThreadsFor(me).length }));
  route(app, apis.countNearbyApi, ({ me, query }) =>
    ok({ number: newThreadsFor(me).filter(isNear(placeOf(query), query.radius)).length }),
  );

  route(app, apis.getAThreadApi, ({ query, me }) =>
    ok(threadRecord(backend, threadOf(backend, query.threadId), me, placeOf(query))),
  );

  function checkContent(description: unknown, imageNames: unknown, maxLength: number) {
    if (typeof description !== 'string' || description.length > maxLength) {
      throw new Refusal(400, 'Nội dung bài viết không hợp lệ');
    }
    if (!Array.isArray(imageNames) || imageNames.length > MAX_PICTURES || !imageNames.every(isStoredPicture)) {
      throw new Refusal(400, 'Không tìm thấy hình ảnh này');
    }
    if (!description.trim() && !imageNames.length) {
      throw new Refusal(400, 'Bài viết chưa có nội dung');
    }
    return { description, imageNames };
  }

  route(app, apis.createAThreadApi, ({ body, me }) => {
    const content = checkContent(body.description ?? '', body.imageNames ?? [], MAX_DESCRIPTION_LENGTH);
    const home = db.districts.find(({ id }) => id === me.districts.find(({ isCurrent }) => isCurrent)?.districtId);
    const place = placeOf(body) ?? home;
    if (!place) {
      throw new Refusal(400, 'Bạn cần chọn khu vực trước khi đăng bài');
    }
    const [district] = [...db.districts].sort(
      (one, other) => distanceBetween(place, one) - distanceBetween(place, other),
    );
    db.threads.push({
      ...content,
      id: nextId(db.threads),
      authorId: me.id,
      area: { districtId: district!.id, lat: place.lat, lng: place.lng },
      anonymousIds: [me.id],
      followedBy: [],
      likedBy: [],
      votes: {},
      mutedBy: [],
      blockedBy: [],
      createdAt: new Date(),
    });
    return ok();
  });

  function ownThreadOf(threadId: unknown, me: Person): Thread {
    const thread = threadOf(backend, threadId);
    if (thread.authorId !== me.id) {
      throw new Refusal(403, 'Đây không phải là bài viết của bạn');
    }
    return thread;
  }

  route(app, apis.updateAThreadApi, ({ body, me }) => {
    const thread = ownThreadOf(body.threadId, me);
    Object.assign(thread, checkContent(body.description, body.imageNames, MAX_EDITED_DESCRIPTION_LENGTH));
    return ok();
  });

  route(app, apis.deleteAThreadApi, ({ body, me }) => {
    deleteThreads(db, [ownThreadOf(body.threadId, me)]);
    return ok();
  });
};
