/*
 * Lets a member post an anonymous thread and edit or delete their own threads. Posting and editing
 * share one content check, with different length limits, while editing and deleting share one
 * ownership check. Both checks throw a refusal before `db` is touched, so a rejected request
 * leaves the stored threads as they were.
 */
import * as apis from '@/services/forum/forumApis';

import type { Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { distanceBetween, placeOf } from '../locale/places';
import { isStoredPicture } from '../pictures/pictures';

import type { Thread } from './records';
import { deleteThreads, threadOf } from './threads';

const MAX_DESCRIPTION_LENGTH = 280;
const MAX_EDITED_DESCRIPTION_LENGTH = 2048;
const MAX_PICTURES = 10;

/**
 * Returns just these two fields, so spreading or assigning the result cannot overwrite other
 * fields of a thread with values from the request.
 */
function checkContent(description: unknown, imageNames: unknown, maxLength: number) {
  if (typeof description !== 'string' || description.length > maxLength) {
    throw new Refusal(400, 'Nội dung bài viết không hợp lệ');
  }
  if (!Array.isArray(imageNames) || imageNames.length > MAX_PICTURES || !imageNames.every(isStoredPicture)) {
    throw new Refusal(400, 'Không tìm thấy hình ảnh này');
  }
  // Pictures alone are enough, but a text of spaces without pictures is refused. The text is
  // returned untrimmed.
  if (!description.trim() && !imageNames.length) {
    throw new Refusal(400, 'Bài viết chưa có nội dung');
  }
  return { description, imageNames };
}

/** Posting an anonymous thread, and changing and deleting one's own. */
export const threadWritingRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, apis.createAThreadApi, ({ body, me }) => {
    const content = checkContent(body.description ?? '', body.imageNames ?? [], MAX_DESCRIPTION_LENGTH);
    const currentId = me.districts.find(({ isCurrent }) => isCurrent)?.districtId;
    // The position sent with the request wins; the member's current district is the fallback.
    const place = placeOf(body) ?? db.districts.find(({ id }) => id === currentId);
    if (!place) {
      throw new Refusal(400, 'Bạn cần chọn khu vực trước khi đăng bài');
    }
    // Sorts a copy, as sorting `db.districts` directly would reorder the stored list.
    const [nearestDistrict] = [...db.districts].sort(
      (one, other) => distanceBetween(place, one) - distanceBetween(place, other),
    );
    // Setting `area` is what makes the thread anonymous for `isAnonymous`. The author's id opens
    // `anonymousIds`.
    db.threads.push({
      ...content,
      id: nextId(db.threads),
      authorId: me.id,
      area: { districtId: nearestDistrict!.id, lat: place.lat, lng: place.lng },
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
    // Unlike posting, editing has no defaults: both the text and the picture list must be sent,
    // even if only one changes.
    Object.assign(thread, checkContent(body.description, body.imageNames, MAX_EDITED_DESCRIPTION_LENGTH));
    return ok();
  });

  route(app, apis.deleteAThreadApi, ({ body, me }) => {
    deleteThreads(db, [ownThreadOf(body.threadId, me)]);
    return ok();
  });
};
