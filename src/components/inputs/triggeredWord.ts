/** The part of a text that a chosen suggestion replaces. */
export interface WordRange {
  firstPositionOfWordByCursor: number;
  numberOfWordToReplace: number;
}

const LETTER =
  '[_a-zA-ZwàÀảẢãÃáÁạẠăĂằẰẳẲẵẴắẮặẶâÂầẦẩẨẫẪấẤậẬđĐèÈẻẺẽẼéÉẹẸêÊềỀểỂễỄếẾệỆìÌỉỈĩĨíÍịỊòÒỏỎõÕóÓọỌôÔồỒổỔỗỖốỐộỘơƠờỜởỞỡỠớỚợỢùÙủỦũŨúÚụỤưƯừỪửỬữỮứỨựỰỳỲỷỶỹỸýÝỵỴ0-9]';

/** The pattern of one whole triggered word, such as "#giày". */
export const triggerRegexString = (trigger: string) => `^${trigger}${LETTER}+$`;

/** Returns the triggered word ending at the cursor, "" if there is none, or undefined if the cursor is mid-word. */
export function findTriggeredWord(text: string, cursor: number, trigger: string): string | undefined {
  if (/^\S/.test(text.slice(cursor))) {
    return undefined;
  }
  const escapedTrigger = trigger.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');
  const letter = `(?!${escapedTrigger})${LETTER}`;
  // Letters may precede the trigger only at the very start of the text.
  const ending = new RegExp(`(?:^(?:${letter})*|\\s)(${escapedTrigger}(?:${letter})+)$`);
  return ending.exec(text.slice(0, cursor))?.[1] ?? '';
}

/** Returns the word's range after an edit before, inside or after it. */
export function trackWord(word: WordRange, before: string, after: string): WordRange {
  const start = word.firstPositionOfWordByCursor;
  if (after.endsWith(before.slice(start))) {
    return { ...word, firstPositionOfWordByCursor: start + after.length - before.length };
  }
  const stillExists = after[start] === before[start];
  return { ...word, numberOfWordToReplace: stillExists ? after.slice(start).search(/\s|$/) : 0 };
}

/** Follows a text and its cursor, and the word in it that a suggestion can replace. */
export function createWordTracker() {
  let text = '';
  let cursor = 0;
  let word: WordRange | undefined;

  return {
    getText: () => text,
    setText(newText: string) {
      word &&= trackWord(word, text, newText);
      text = newText;
    },
    setCursor(position: number) {
      cursor = position;
    },
    /** Looks for the word before the cursor. Its result is that of `findTriggeredWord`. */
    findWord(trigger: string): string | undefined {
      const found = findTriggeredWord(text, cursor, trigger);
      if (found !== undefined) {
        word = found
          ? { firstPositionOfWordByCursor: cursor - found.length, numberOfWordToReplace: found.length }
          : undefined;
      }
      return found;
    },
    /** Replaces the last word found, or the one that begins before the cursor. Returns the new text. */
    replaceWord(chosen: string): string {
      const { firstPositionOfWordByCursor: start, numberOfWordToReplace: length } = word ?? {
        firstPositionOfWordByCursor: text.slice(0, cursor).search(/\S*$/),
        numberOfWordToReplace: 0,
      };
      text = text.slice(0, start) + chosen + text.slice(start + length);
      word = { firstPositionOfWordByCursor: start, numberOfWordToReplace: chosen.length };
      return text;
    },
  };
}
