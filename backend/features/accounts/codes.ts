import { randomInt } from 'node:crypto';

import type { FastifyRequest } from 'fastify';

import type { Backend } from '../../core/backend';
import type { Db } from '../../core/db';
import { phoneOf } from '../../core/outside';
import { Refusal } from '../../core/responses';
import { randomToken } from '../../core/sessions';

import { addressOf, type Contact, isEmail } from './accounts';

const CODE_TTL_MS = 5 * 60_000;
const VERIFICATION_TTL_MS = 30 * 60_000;

/** Sends a new one-time code, replacing any earlier one. */
export function sendCode({ db, outside }: Backend, request: FastifyRequest, contact: Contact): void {
  const to = addressOf(contact);
  const code = String(randomInt(10_000)).padStart(4, '0');
  db.codes = db.codes.filter(other => other.to !== to);
  db.codes.push({ to, code, validUntil: Date.now() + CODE_TTL_MS });
  outside.send({
    kind: isEmail(to) ? 'email' : 'code',
    to,
    title: 'Mã xác nhận Morvani',
    text: `${code} là mã xác nhận của bạn. Mã có hiệu lực trong 5 phút, đừng chia sẻ mã này với bất kỳ ai.`,
    data: { code },
    phone: phoneOf(request),
  });
}

/** Returns a verification token for the address, or undefined if the code is wrong or expired. */
export function verifyCode({ codes }: Db, contact: Contact, code: unknown): string | undefined {
  const to = addressOf(contact);
  const sent = codes.find(other => other.to === to && other.code === code && other.validUntil > Date.now());
  if (sent) {
    sent.verificationToken = randomToken();
    sent.validUntil = Date.now() + VERIFICATION_TTL_MS;
  }
  return sent?.verificationToken;
}

export function verificationTokenOf({ codes }: Db, contact: Contact): string | undefined {
  const to = addressOf(contact);
  return codes.find(other => other.to === to && other.validUntil > Date.now())?.verificationToken;
}

/** The error for a request that lacks a valid verification token. */
export const codeExpired = () => new Refusal(400, 'Mã xác nhận đã hết hạn. Vui lòng thử lại.');

/** Call after use: a verification token is single-use. */
export function deleteCode(db: Db, contact: Contact): void {
  const to = addressOf(contact);
  db.codes = db.codes.filter(other => other.to !== to);
}
