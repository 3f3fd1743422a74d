import type { Thread } from './records';

/** Far above the ids of accounts, so that a pseudonymous id never equals a real one. */
const FIRST_ANONYMOUS_ID = 1_000_000_000;
const IDS_PER_THREAD = 10_000;

const animals = 'Mèo,Sóc,Sẻ,Cáo,Thỏ,Rùa,Nhím,Cú,Gấu,Chuồn Chuồn,Cò,Ong'.split(',');
const manners = 'Dậy Sớm,Thích Trà,Hay Cười,Ngủ Nướng,Mê Phở,Đi Bộ,Tưới Cây,Đọc Sách,Nghe Nhạc,Mơ Màng,Vui Tính'.split(
  ',',
);

/** The position of a person's pseudonym; it is given out at their first appearance. */
function positionOf({ anonymousIds }: Thread, personId: number): number {
  const position = anonymousIds.indexOf(personId);
  return position >= 0 ? position : anonymousIds.push(personId) - 1;
}

/** The id that stands for a person in one anonymous thread. */
export const anonymousIdOf = (thread: Thread, personId: number) =>
  FIRST_ANONYMOUS_ID + thread.id * IDS_PER_THREAD + positionOf(thread, personId);

export function anonymousNameOf(thread: Thread, personId: number): string {
  const position = positionOf(thread, personId);
  const offset = position + thread.id;
  const name = `${animals[offset % animals.length]} ${manners[offset % manners.length]}`;
  // The two lists' lengths have no common factor, so names repeat only after every combination.
  const round = Math.floor(position / (animals.length * manners.length));
  return round ? `${name} ${round + 1}` : name;
}

export const findByAnonymousId = (thread: Thread, anonymousId: unknown): number | undefined =>
  thread.anonymousIds[Number(anonymousId) - FIRST_ANONYMOUS_ID - thread.id * IDS_PER_THREAD];
