/** Where a triggered word stands in a text. */
export interface WordPlace {
  start: number;
  length: number;
}

const LETTER =
  '[_a-zA-ZwàÀảẢãÃáÁạẠăĂằẰẳẲẵẴắẮặẶâÂầẦẩẨẫẪấẤậẬđĐèÈẻẺẽẼéÉẹẸêÊềỀểỂễỄếẾệỆìÌỉỈĩĨíÍịỊòÒỏỎõÕóÓọỌôÔồỒổỔỗỖốỐộỘơƠờỜởỞỡỠớỚợỢùÙủỦũŨúÚụỤưƯừỪửỬữỮứỨựỰỳỲỷỶỹỸýÝỵỴ0-9]';

const escaped = (trigger: string) => trigger.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');

/** The pattern of one whole triggered word, such as "#giày". */
export const triggerRegexString = (trigger: string) => `^${escaped(trigger)}${LETTER}+$`;

/** The triggered word that ends at the cursor, or "" without one; nothing while the cursor stands inside a word. */
export function findTriggeredWord(text: string, cursor: number, trigger: string): string | undefined {
  if (/^\S/.test(text.slice(cursor))) {
    return undefined;
  }
  const mark = escaped(trigger);
  // Only at the very start of the text may letters stand before the trigger.
  const ending = new RegExp(`(?:^${LETTER}*|\\s)(${mark}(?:(?!${mark})${LETTER})+)$`);
  return ending.exec(text.slice(0, cursor))?.[1] ?? '';
}

/** Where the word stands after the text has changed before it, within it or behind it. */
export function followWord({ start, length }: WordPlace, before: string, after: string): WordPlace {
  if (after.endsWith(before.slice(start))) {
    return { start: start + after.length - before.length, length };
  }
  const isStillThere = after[start] === before[start];
  return { start, length: isStillThere ? after.slice(start).search(/\s|$/) : 0 };
}
