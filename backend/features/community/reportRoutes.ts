/*
 * Serves the lists of reasons for reporting threads, comments and groups, and stores the reports
 * themselves. The three report routes first look up what is reported, then pass its id to a shared
 * function that checks the description and appends an entry to db.communityReports. The reason
 * lists are only offered to the client: a stored report holds the description text, not the id of
 * a reason.
 */
import * as commentApis from '@/services/forum/commentApis';
import * as threadApis from '@/services/forum/forumApis';
import * as groupApis from '@/services/forum/groupApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { list, ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';

import { commentOf } from './comments';
import { groupOf } from './groups';
import type { CommunityReport } from './records';
import { threadOf } from './threads';

/**
 * Compared with the string's length, which counts UTF-16 units, so many emojis use up two or more.
 * Exactly 1024 is still accepted.
 */
const MAX_DESCRIPTION_LENGTH = 1024;

/**
 * Puts the special reasons before the four common ones and numbers them by position from 1. With
 * two special reasons, the first common one gets id 3 and the last one id 6 with isOther set. The
 * open-ended reason must therefore stay last, and another special reason shifts the ids of the
 * common ones.
 */
const reasonsWith = (...special: string[]) =>
  [...special, 'Spam hoặc quảng cáo', 'Quấy rối, xúc phạm người khác', 'Thông tin sai sự thật', 'Lý do khác'].map(
    (name, index, { length }) => ({ id: index + 1, name, isOther: index === length - 1 }),
  );

export const reportRoutes: Routes = (app, backend) => {
  const { db } = backend;
  // Threads and comments share this list; groups get one with their own special reasons.
  const reasons = reasonsWith('Nội dung phản cảm', 'Có dấu hiệu lừa đảo');
  route(app, threadApis.getReportThreadRecordsApi, () => list(reasons));
  route(app, commentApis.getReportCommentRecordsApi, () => list(reasons));
  route(app, groupApis.getListReasonReportGroupApi, () =>
    list(reasonsWith('Hội giả mạo tổ chức hoặc cá nhân', 'Hội mua bán hàng cấm')),
  );

  // `id` is the id of the reported thread, comment or group, so it identifies something only
  // together with `about`. Reporting the same thing again adds another entry.
  function store(about: CommunityReport['about'], id: number, { id: personId }: Person, description: unknown) {
    // The description arrives unchecked from the request body, hence the type test before trim.
    // Trimming only detects blank text; the length is measured on the untrimmed text, which is
    // also what gets stored.
    if (typeof description !== 'string' || !description.trim() || description.length > MAX_DESCRIPTION_LENGTH) {
      throw new Refusal(400, 'Nội dung báo cáo không hợp lệ');
    }
    db.communityReports.push({ about, id, personId, description, createdAt: new Date() });
    return ok();
  }

  // The lookup runs before the description is checked. Storing the id of the found record, not the
  // value from the body, keeps the stored id in the record's own form.
  route(app, threadApis.reportAThreadApi, ({ body, me }) =>
    store('thread', threadOf(backend, body.threadId).id, me, body.description),
  );
  route(app, commentApis.reportACommentApi, ({ body, me }) =>
    store('comment', commentOf(backend, body.commentId).id, me, body.description),
  );
  route(app, groupApis.reportGroupApi, ({ body, me }) =>
    store('group', groupOf(db, body.groupId).id, me, body.description),
  );
};
