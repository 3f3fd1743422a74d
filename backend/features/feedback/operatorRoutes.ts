/*
 * Lists unanswered feedback on the desk page and lets an operator reply with a fixed text.
 * Answering stores the reply on the record and notifies the sender.
 */
import type { Routes } from '../../core/backend';
import { operatorTasks } from '../../desk/operatorTasks';
import { officialAccount } from '../community/samples/official';
import { notify } from '../notifications/notify';

import type { Feedback } from './records';

const ANSWER = 'Cảm ơn bạn đã góp ý! Morvani đã ghi nhận và sẽ cải thiện trong bản cập nhật tới.';

/** The desk page's buttons that answer feedback. */
export const operatorRoutes: Routes = (app, backend) => {
  const { db } = backend;

  function answer(feedback: Feedback) {
    // Setting the answer also takes the feedback off the desk list, whose filter keeps only
    // records without one. Answering again would replace the text and time.
    feedback.answer = { text: ANSWER, at: new Date() };
    notify(backend, feedback.personId, {
      kind: 'RESPONSE_FEEDBACK',
      title: 'Morvani đã trả lời phản hồi của bạn',
      text: ANSWER,
      image: officialAccount(db).avatar,
    });
  }

  operatorTasks(app, '/desk/feedback', () =>
    db.feedback
      .filter(feedback => !feedback.answer)
      .map(feedback => ({
        id: feedback.id,
        about: `Feedback ${feedback.id} · ${db.people.find(({ id }) => id === feedback.personId)?.fullname}`,
        text: feedback.message,
        actions: { Answer: () => answer(feedback) },
      })),
  );
};
