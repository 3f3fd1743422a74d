/*
 * Verifies an e-mail address by mailing a link to it. The request checks the address and stores it
 * with the person under a random token in `db.emailChecks`; opening the link looks the token up
 * and only then writes the address to the person.
 */
import { randomUUID } from 'node:crypto';

import { verifyEmailApi } from '@/services/profile/profileApis';
import { ValidateFieldInput } from '@/utils/ValidateFieldInput';

import type { Routes } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { phoneOf } from '../../core/outside';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { addressOf, findPerson } from '../accounts/accounts';

function checkAddress(db: Db, me: Person, email: string) {
  // The validator reports to a callback, which turns a failure into a 400 with the validator's
  // message.
  ValidateFieldInput({ text: email, typeValidate: 'email' }, ({ result, message }) => {
    if (!result) {
      throw new Refusal(400, message!);
    }
  });
  const owner = findPerson(db, { email });
  // Users may verify an address that is already their own.
  if (owner && owner !== me) {
    throw new Refusal(400, 'Email đã được sử dụng');
  }
}

/**
 * Inserts `text` into the markup as it stands, so pass fixed strings, not user input.
 */
const page = (text: string) => `<!doctype html>
<html lang="vi">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Morvani</title>
  <body style="display: grid; min-height: 90vh; place-items: center; font: 20px system-ui; text-align: center">
    <p>${text}</p>
  </body>
</html>`;

/** Mails a link, and verifies the address when it is opened. */
export const emailRoutes: Routes = (app, backend) => {
  const { db, outside } = backend;

  route(app, verifyEmailApi, request => {
    const { me, body } = request;
    const email = addressOf({ email: body.email });
    // Checked first, so a refused address gets neither a token nor a message.
    checkAddress(db, me, email);
    const token = randomUUID();
    db.emailChecks.set(token, { person: me, email });
    outside.send({
      kind: 'email',
      to: email,
      title: 'Xác minh thư điện tử của bạn',
      text: `Chào ${me.fullname}, hãy bấm vào đường link bên dưới để hoàn tất việc xác minh.`,
      data: { link: `${backend.url}/verify-email/${token}` },
      phone: phoneOf(request),
    });
    return ok();
  });

  app.get<{ Params: { token: string } }>('/verify-email/:token', ({ params: { token } }, reply) => {
    const check = db.emailChecks.get(token);
    // Ownership is checked again, because somebody else may have taken the address since the mail
    // was sent. A link refused for that keeps its entry and works once the address is free.
    const owner = check && findPerson(db, check);
    const isValid = !!check && (!owner || owner === check.person);
    if (isValid) {
      Object.assign(check.person, { email: check.email, verifiedEmail: check.email });
    }
    return reply
      .type('text/html')
      .status(isValid ? 200 : 410)
      .send(page(isValid ? 'Thư điện tử của bạn đã được xác minh. 🎉' : 'Đường link này không còn hiệu lực.'));
  });
};
