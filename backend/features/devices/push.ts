import type { PushActionCode, PushMessageData } from '@/models/PushMessage';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';

type Field = Exclude<keyof PushMessageData, 'action' | 'notification'>;

export interface Push {
  title: string;
  text: string;
  data: Partial<Record<Field, string | number | null>> & { action?: PushActionCode };
}

/** The number of the desk phone that a push token belongs to. */
const phoneOf = (pushToken: string) => Number(/^phone-(\d+)$/.exec(pushToken)?.[1]) || undefined;

/** Sends a push message to every phone on which the user is signed in. Features call `notify` instead. */
export function sendPush({ db, outside }: Backend, person: Person, { title, text, data }: Push): void {
  // Push data values must be strings.
  const stringData = Object.fromEntries(
    Object.entries(data).flatMap(([field, value]) => (value == null ? [] : [[field, String(value)]])),
  );
  for (const [pushToken, session] of db.pushTokens) {
    const phone = phoneOf(pushToken);
    if (phone && db.tokens.get(session) === person) {
      outside.send({ kind: 'push', to: person.fullname, title, text, data: stringData, phone });
    }
  }
}
