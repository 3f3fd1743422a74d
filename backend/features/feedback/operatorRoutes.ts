import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { notify } from '../notifications/notify';

const ANSWER = 'Cảm ơn bạn đã góp ý! Morvani đã ghi nhận và sẽ cải thiện trong bản cập nhật tới.';

/** The desk page's buttons that answer feedback. */
export const operatorRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const senderOf = (personId: number) => db.people.find(({ id }) => id === personId);
  const unanswered = () => db.feedback.filter(({ answer }) => !answer);

  app.get('/desk/feedback', () =>
    unanswered().map(({ id, personId, message }) => ({
      id,
      about: `Feedback ${id} · ${senderOf(personId)?.fullname}`,
      text: message,
      actions: ['Answer'],
    })),
  );

  app.post<{ Params: { id: string } }>('/desk/feedback/:id', ({ params }) => {
    const feedback = unanswered().find(({ id }) => id === Number(params.id));
    if (!feedback) {
      throw new Refusal(409, 'The feedback has been answered.');
    }
    feedback.answer = { text: ANSWER, at: new Date() };
    notify(backend, feedback.personId, {
      kind: 'RESPONSE_FEEDBACK',
      title: 'Morvani đã trả lời phản hồi của bạn',
      text: ANSWER,
    });
    return ok();
  });
};
