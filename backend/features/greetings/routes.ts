/*
 * Stores greetings and hands out links to them. Creating one returns a link that holds its random
 * id; the other two routes take that id, find the greeting through greetingOf, and either show it
 * or record the caller's answer.
 */
import { createInviteLink, getInviteLinkInfoApi, submitInviteStatus } from '@/services/event/eventApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { randomToken } from '../../core/sessions';
import { pictureUrl } from '../pictures/links';

import type { Greeting } from './records';

const MAX_LENGTH = 100;
const MAX_LINES = 5;

export const greetingRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // Throws rather than returning undefined, so the routes can use the result without a check.
  function greetingOf(greetingId: unknown): Greeting {
    const greeting = db.greetings.find(({ id }) => id === greetingId);
    if (!greeting) {
      throw new Refusal(404, 'Lời chúc này không còn tồn tại');
    }
    return greeting;
  }

  route(app, createInviteLink, ({ body: { data }, me }) => {
    const text: unknown = data?.text;
    // Line breaks count towards the length as well. Four breaks make five lines and pass; a fifth
    // is refused.
    if (typeof text !== 'string' || !text || text.length > MAX_LENGTH || text.split('\n').length > MAX_LINES) {
      throw new Refusal(400, 'Lời chúc không hợp lệ');
    }
    const id = randomToken();
    // A missing or non-numeric theme is stored as 0.
    db.greetings.push({ id, senderId: me.id, cardId: Number(data?.idTheme) || 0, text, answers: {} });
    return ok({ link: `${backend.url}/event?id=${id}` });
  });

  route(app, getInviteLinkInfoApi, ({ query }) => {
    const { senderId, cardId, text } = greetingOf(query.id);
    // The sender comes from the session, so that nobody can greet in another person's name.
    const sender = db.people.find(({ id }) => id === senderId);
    return ok({
      idTheme: cardId,
      sendFrom: { avatar: pictureUrl(backend, sender?.avatar), fullname: sender?.fullname ?? '' },
      text,
    });
  });

  route(app, submitInviteStatus, ({ body: { inviteId, status }, me }) => {
    // Anything but true counts as declining, and a repeated answer replaces the earlier one.
    greetingOf(inviteId).answers[me.id] = status === true;
    return ok();
  });
};
