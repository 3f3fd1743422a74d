import { randomInt } from 'node:crypto';

import type { FastifyRequest } from 'fastify';

import { Refusal } from '../../core/answers';
import type { Backend } from '../../core/backend';
import type { Db } from '../../core/db';
import { phoneOf } from '../../core/outside';
import { secret } from '../../core/sessions';

import { addressOf, type Contact, isEmail } from './accounts';

const VALID_FOR = 5 * 60_000;
const PROOF_VALID_FOR = 30 * 60_000;

/** Sends a new one-time code, which takes the place of an earlier one. */
export function sendCode({ db, outside }: Backend, request: FastifyRequest, contact: Contact): void {
  const to = addressOf(contact);
  const code = String(randomInt(10_000)).padStart(4, '0');
  db.codes = db.codes.filter(other => other.to !== to);
  db.codes.push({ to, code, validUntil: Date.now() + VALID_FOR });
  outside.send({
    kind: isEmail(to) ? 'email' : 'code',
    to,
    title: 'Mã xác nhận Morvani',
    text: `${code} là mã xác nhận của bạn. Mã có hiệu lực trong 5 phút, đừng chia sẻ mã này với bất kỳ ai.`,
    data: { code },
    phone: phoneOf(request),
  });
}

/** Answers with a proof that the address is the caller's, or with nothing when the code is wrong or too old. */
export function enterCode({ codes }: Db, contact: Contact, code: unknown): string | undefined {
  const to = addressOf(contact);
  const sent = codes.find(other => other.to === to && other.code === code && other.validUntil > Date.now());
  if (sent) {
    sent.proof = secret();
    sent.validUntil = Date.now() + PROOF_VALID_FOR;
  }
  return sent?.proof;
}

export function proofOf({ codes }: Db, contact: Contact): string | undefined {
  const to = addressOf(contact);
  return codes.find(other => other.to === to && other.validUntil > Date.now())?.proof;
}

/** What a change without a proof is refused with. */
export const codeExpired = () => new Refusal(400, 'Mã xác nhận đã hết hạn. Vui lòng thử lại.');

/** A proof serves for one change only. */
export function forgetCode(db: Db, contact: Contact): void {
  const to = addressOf(contact);
  db.codes = db.codes.filter(other => other.to !== to);
}
