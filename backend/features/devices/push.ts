import type { PushMessageData } from '@/models/PushMessage';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';

type Field = Exclude<keyof PushMessageData, 'notification'>;

interface Push {
  title: string;
  text: string;
  data: Partial<Record<Field, string | number>>;
}

/** The phone of the desk page that a push token belongs to. */
const phoneOf = (pushToken: string) => Number(/^phone-(\d+)$/.exec(pushToken)?.[1]) || undefined;

/** Reaches each phone on which the person was the last to sign in. */
export function sendPush({ db, outside }: Backend, person: Person, { title, text, data }: Push): void {
  // The push service carries nothing but texts.
  const texts = Object.fromEntries(
    Object.entries(data).flatMap(([field, value]) => (value === undefined ? [] : [[field, String(value)]])),
  );
  for (const [pushToken, session] of db.pushTokens) {
    const phone = phoneOf(pushToken);
    if (phone && db.tokens.get(session) === person) {
      outside.send({ kind: 'push', to: person.fullname, title, text, data: texts, phone });
    }
  }
}
