/*
 * Gives each sample user a run of consecutive keywords for alerts and another for saved keywords,
 * both computed from the person's id or position, so the result is the same each time.
 */
import type { Person } from '../../core/db';

import type { KeywordAlerts, SavedKeyword } from './records';

/**
 * The first user saves the whole list, so its length decides how many rows they get.
 */
const KEYWORDS = [
  'xe đạp trẻ em',
  'nồi chiên không dầu',
  'bàn làm việc',
  'máy ảnh phim',
  'đàn guitar',
  'kệ sách',
  'ghế ăn dặm',
  'máy pha cà phê',
  'bàn phím cơ',
  'truyện Doraemon',
  'chậu gốm',
  'vali du lịch',
  'quạt đứng',
];

/** Consecutive keywords, starting at a different one for each user. */
const keywordsOf = ({ id }: Person, count: number) =>
  Array.from({ length: count }, (_, index) => KEYWORDS[(id - 1 + index) % KEYWORDS.length]!);

/**
 * The count runs from 0 to 4: person 1 gets 3 keywords and person 3 none. With no districts
 * chosen, the alerts apply in the current one.
 */
export const keywordAlerts = (people: Person[]) =>
  new Map<number, KeywordAlerts>(
    people.map(person => [person.id, { keywords: keywordsOf(person, (person.id + 2) % 5), districtIds: [] }]),
  );

/** The first user has more than one page. */
export const savedKeywords = (people: Person[]): SavedKeyword[] =>
  people
    .flatMap((person, rank) =>
      keywordsOf(person, rank ? rank % 3 : KEYWORDS.length).map((keyword, index) => ({
        personId: person.id,
        keyword,
        districtId: index % 4 === 2 ? undefined : person.homeDistrictId,
      })),
    )
    .map((saved, index) => ({ ...saved, id: index + 1 }));
