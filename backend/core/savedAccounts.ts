/*
 * Keeps signed-in people and their tokens in a JSON file between runs. Saving writes each token
 * with a person's id, and restoring merges the people into `people` first, so that each id can
 * then be turned back into the object stored there.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';

import type { Db, Person } from './db';

const file = resolve(__dirname, '../../.cache/accounts.json');

interface Saved {
  people: Person[];
  tokens: [token: string, personId: number][];
}

/** Restores signed-in users and their tokens, so that sessions survive a backend restart. */
export function restoreAccounts({ people, tokens }: Db): void {
  let saved: Saved;
  try {
    saved = JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return;
  }
  for (const person of saved.people) {
    // JSON has turned the date into text.
    person.joinedAt = new Date(person.joinedAt);
    const index = people.findIndex(({ id }) => id === person.id);
    // Replaces the person with the same id, or appends one whose id is new.
    people.splice(index < 0 ? people.length : index, 1, person);
  }
  for (const [token, personId] of saved.tokens) {
    tokens.set(
      token,
      people.find(({ id }) => id === personId)!,
    );
  }
}

export function saveAccounts({ tokens }: Db): void {
  const saved: Saved = {
    people: [...new Set(tokens.values())],
    tokens: [...tokens].map(([token, { id }]) => [token, id]),
  };
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify(saved));
}
