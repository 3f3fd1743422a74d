/*
 * Checks how a word behind a trigger is found at the cursor, matched as a whole, and followed
 * through an edit. An empty result means that there is no word, whereas undefined means that the
 * cursor stands before further letters.
 */
import { findTriggeredWord, trackWord, triggerRegexString } from './triggeredWord';

// "|" is the cursor.
test.each([
  ['mua #giay|', '#', '#giay'],
  ['mua #giày_2| mới', '#', '#giày_2'],
  ['mua #giay |', '#', ''],
  ['mua #gi|ay', '#', undefined],
  ['#|', '#', ''],
  ['|', '#', ''],
  ['#ab#c|', '#', ''],
  ['#ab.c|', '#', ''],
  ['a#bc|', '#', '#bc'],
  ['x a#bc|', '#', ''],
  ['hi\n@an|', '@', '@an'],
  ['giá $an|', '$', '$an'],
])('%s typed with the trigger %s reports %s', (typed, trigger, word) => {
  // The position of "|" becomes the cursor once the mark is removed.
  expect(findTriggeredWord(typed.replace('|', ''), typed.indexOf('|'), trigger)).toBe(word);
});

test('triggerRegexString matches one whole word', () => {
  const pattern = new RegExp(triggerRegexString('#'));
  expect(['#giày_2', '#ĐỒNG_HỒ', '#', 'giày', '#giày da', '#a#b'].filter(word => pattern.test(word))).toEqual([
    '#giày_2',
    '#ĐỒNG_HỒ',
  ]);
});

test.each([
  ['extended', 'hi @an bye', 'hi @anh bye', '@anh'],
  ['shortened', 'hi @an bye', 'hi @a bye', '@a'],
  ['moved by text before it', 'hi @an bye', 'hi em @an bye', '@an'],
  ['followed by more text', 'hi @an', 'hi @an ơi', '@an'],
  ['deleted', 'hi @an bye', 'hi  bye', ''],
])('trackWord: %s', (_, before, after, word) => {
  const range = trackWord({ firstPositionOfWordByCursor: 3, numberOfWordToReplace: 3 }, before, after);
  expect(after.substr(range.firstPositionOfWordByCursor, range.numberOfWordToReplace)).toBe(word);
});
