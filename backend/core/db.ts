import type { Feature } from './backend';

/** A user account. Features add their own fields in their `records.ts`. */
export interface Person {
  id: number;
  joinedAt: Date;
  /** When their last connection closed. */
  lastOnlineAt?: Date;
}

/** Everything the backend stores. Features add their own records in their `records.ts`. */
export interface Db {
  people: Person[];
  /** The owner of each session token; a person may hold several. */
  tokens: Map<string, Person>;
}

/** The sample data: the same at every start except for its dates, which are relative to `now`. */
export function createDb(features: Feature[], now = new Date()): Db {
  const db = { tokens: new Map() } as Db;
  features.forEach(({ samples }) => Object.assign(db, samples?.(db, now)));
  return db;
}

export const nextId = (records: { id: number }[]) => Math.max(0, ...records.map(({ id }) => id)) + 1;
