/*
 * Takes feedback from users and shows them the answers. A sent message is appended to db.feedback,
 * and the history, mark-as-read and unread-count routes all go through feedbackOf, so callers
 * reach only their own records. An answer and readAt together decide whether a record counts as
 * unread.
 */
import { resolve } from 'node:path';

import {
  type FeedbackLogItem,
  getFeedbackHistoryApi,
  markReadFeedbackApi,
  sendFeedbackApi,
} from '@/services/feedback/feedbackApis';
import { getUnReadFeedbackNumberApi } from '@/services/profile/profileApis';

import type { Routes } from '../../core/backend';
import { nextId } from '../../core/db';
import { sendFile } from '../../core/files';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';

import type { Feedback } from './records';

/**
 * Three levels up from this folder is the project root, so moving this file breaks the path.
 */
const ICON_FOLDER = resolve(__dirname, '../../../src/assets/app');
const MAX_MESSAGE_LENGTH = 250;

/** An answer makes a feedback unread again. */
const isRead = ({ readAt, answer }: Feedback) => !!readAt && (!answer || readAt >= answer.at);

export const feedbackRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const feedbackOf = (personId: number) => db.feedback.filter(feedback => feedback.personId === personId);

  const recordOf = (feedback: Feedback): FeedbackLogItem => ({
    id: feedback.id,
    feedbackContent: feedback.message,
    feedbackAt: feedback.sentAt.toISOString(),
    image: feedback.image ?? '',
    responseFeedbackContent: feedback.answer?.text ?? '',
    responseFeedbackAt: feedback.answer?.at.toISOString(),
    userReadFeedbackAt: isRead(feedback) ? feedback.readAt!.toISOString().slice(0, 10) : undefined,
    morvaniLogo: `${backend.url}/logo.png`,
  });

  // filter has made a new array, so reversing it puts the newest first without disturbing
  // db.feedback.
  route(app, getFeedbackHistoryApi, ({ query, me }) => page(feedbackOf(me.id).reverse(), query, recordOf));

  route(app, sendFeedbackApi, ({ body: { message, image }, me }) => {
    // Blankness is tested on the trimmed text, but the limit counts surrounding spaces too, and
    // the message is stored untrimmed.
    if (typeof message !== 'string' || !message.trim() || message.length > MAX_MESSAGE_LENGTH) {
      throw new Refusal(400, 'Nội dung phản hồi không hợp lệ');
    }
    if (image && !String(image).startsWith(`${backend.url}/pictures/`)) {
      throw new Refusal(400, 'Hình ảnh không hợp lệ');
    }
    db.feedback.push({ id: nextId(db.feedback), personId: me.id, message, image, sentAt: new Date() });
    return ok();
  });

  route(app, markReadFeedbackApi, ({ body: { feedbackId }, me }) => {
    // Searching only the caller's records makes another person's id end in the same 404 as an
    // unknown one.
    const feedback = feedbackOf(me.id).find(({ id }) => id === feedbackId);
    if (!feedback) {
      throw new Refusal(404, 'Không tìm thấy phản hồi này');
    }
    feedback.readAt = new Date();
    return ok();
  });

  route(app, getUnReadFeedbackNumberApi, ({ me }) =>
    ok({ feedbackNumber: feedbackOf(me.id).filter(feedback => feedback.answer && !isRead(feedback)).length }),
  );

  // Serves the address that recordOf puts in morvaniLogo, so the two must change together.
  app.get('/logo.png', (_request, reply) => sendFile(reply, ICON_FOLDER, 'icon.png'));
};
