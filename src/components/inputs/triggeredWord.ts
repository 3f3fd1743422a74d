/** The part of a text that a chosen suggestion replaces. */
export interface WordPlace {
  firstPositionOfWordByCursor: number;
  numberOfWordToReplace: number;
}

const LETTER =
  '[_a-zA-ZwàÀảẢãÃáÁạẠăĂằẰẳẲẵẴắẮặẶâÂầẦẩẨẫẪấẤậẬđĐèÈẻẺẽẼéÉẹẸêÊềỀểỂễỄếẾệỆìÌỉỈĩĨíÍịỊòÒỏỎõÕóÓọỌôÔồỒổỔỗỖốỐộỘơƠờỜởỞỡỠớỚợỢùÙủỦũŨúÚụỤưƯừỪửỬữỮứỨựỰỳỲỷỶỹỸýÝỵỴ0-9]';

/** The pattern of one whole triggered word, such as "#giày". */
export const triggerRegexString = (trigger: string) => `^${trigger}${LETTER}+$`;

/** The triggered word that ends at the cursor, or "" without one; nothing while the cursor stands inside a word. */
export function findTriggeredWord(text: string, cursor: number, trigger: string): string | undefined {
  if (/^\S/.test(text.slice(cursor))) {
    return undefined;
  }
  const mark = trigger.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');
  const letter = `(?!${mark})${LETTER}`;
  // Only at the very start of the text may letters stand before the trigger.
  const ending = new RegExp(`(?:^(?:${letter})*|\\s)(${mark}(?:${letter})+)$`);
  return ending.exec(text.slice(0, cursor))?.[1] ?? '';
}

/** Where the word stands after the text has changed before it, within it or behind it. */
export function followWord(word: WordPlace, before: string, after: string): WordPlace {
  const start = word.firstPositionOfWordByCursor;
  if (after.endsWith(before.slice(start))) {
    return { ...word, firstPositionOfWordByCursor: start + after.length - before.length };
  }
  const isStillThere = after[start] === before[start];
  return { ...word, numberOfWordToReplace: isStillThere ? after.slice(start).search(/\s|$/) : 0 };
}
