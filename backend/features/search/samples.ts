/*
 * Makes up past searches so that popular keywords exist from the start.
 */
import type { Person } from '../../core/db';

import type { PastSearch } from './records';

/** The most searched first. */
const KEYWORDS = ['điện thoại', 'xe đạp', 'máy ảnh', 'giày', 'sofa', 'laptop', 'nồi', 'sách', 'tai nghe'];

/**
 * With ten people or more, the first keyword gets ten searchers and the ninth two, just enough to
 * be popular.
 */
export const pastSearches = (people: Person[]): PastSearch[] =>
  KEYWORDS.flatMap((keyword, rank) =>
    people.slice(rank, KEYWORDS.length + 1).map(({ id }) => ({ personId: id, keyword })),
  );
