/** Lower-cases and strips Vietnamese diacritics, as users do when they type a search. */
export const toSearchText = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/đ/gi, 'd')
    .toLowerCase();

export const slugOf = ({ id, name }: { id: number; name: string }) =>
  `${toSearchText(name)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')}-${id}`;

/** The lower-cased words and hashtags of a text, with their marks as separate characters. */
export const wordsOf = (text: string): string[] =>
  text
    .normalize('NFD')
    .toLowerCase()
    .match(/#?[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** A typed word may leave marks out, but those it has must be right: "ban" finds "bàn", "bán" doesn't. */
export const startsLike = (word: string, typed: string) =>
  toSearchText(word).startsWith(toSearchText(typed)) &&
  (typed.match(/[\p{M}đ]/gu) ?? []).every(mark => word.includes(mark));

export const isLike = (word: string, typed: string) =>
  toSearchText(word) === toSearchText(typed) && startsLike(word, typed);
