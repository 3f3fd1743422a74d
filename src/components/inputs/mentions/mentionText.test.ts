/*
 * Checks the conversion between stored markup and shown text, and what typing, finding a word and
 * choosing a name do to the mentions. Edits are compared in their stored form, so a mention that
 * was lost shows up as plain text.
 */
import { editText, findMentionWord, replaceWord, showMarkup, toMarkup } from './mentionText';

const LAN = '@[Lan](5)';
const HANG_XOM = '@[Hàng xóm](42)';

/**
 * Treats the texts as successive states of the field: each edit starts from the mentions that the
 * one before it kept.
 */
const typeInto = (markup: string, ...texts: string[]) =>
  toMarkup(texts.reduce((shown, text) => editText(shown, text).shown, showMarkup(markup)));

test('shows each mention by its name, and stores it as it was', () => {
  // The blank before "(1)" keeps the last bracket from being a mention, so it must come through
  // both ways unchanged.
  const markup = `Chào ${HANG_XOM} và ${LAN} nhé @[hỏng] (1)`;
  expect(showMarkup(markup).text).toBe('Chào @Hàng xóm và @Lan nhé @[hỏng] (1)');
  expect(toMarkup(showMarkup(markup))).toBe(markup);
});

test.each([
  ['before it', `a ${LAN} b`, ['ab @Lan b'], `ab ${LAN} b`],
  ['right after it', `${LAN}`, ['@Lann'], `${LAN}n`],
  ['between two', `${LAN} ${HANG_XOM} `, ['@Lan và @Hàng xóm '], `${LAN} và ${HANG_XOM} `],
  ['an "@" before it is deleted', `@${LAN}`, ['@Lan'], LAN],
  ['one of two is deleted', `${LAN} ${HANG_XOM} `, ['@Hàng xóm '], `${HANG_XOM} `],
  [
    'Telex replaces a word',
    `tieng ${LAN} viet`,
    ['tiêng @Lan viet', 'tiếng @Lan viet', 'tiếng @Lan việt'],
    `tiếng ${LAN} việt`,
  ],
  ['accents change on both sides at once', `tieng ${LAN} viet`, ['tiếng @Lan việt'], `tiếng ${LAN} việt`],
  ['decomposed accents', `e ${LAN}`, ['e\u0302 @Lan', 'e\u0302\u0301 @Lan'], `e\u0302\u0301 ${LAN}`],
  ['its name is edited', `${LAN} ơi ${HANG_XOM}`, ['@La ơi @Hàng xóm'], `@La ơi ${HANG_XOM}`],
  ['everything is deleted', `${LAN} `, [''], ''],
])('typing around a mention: %s', (_, markup, texts, expected) => {
  expect(typeInto(markup, ...texts)).toBe(expected);
});

test.each([
  ['hỏi @la', 7, 'la'],
  ['hỏi @la nhé', 6, 'la'],
  ['@', 1, ''],
  ['@la ', 4, undefined],
  ['@la', 0, undefined],
  ['a@la', 4, undefined],
  [`${LAN}`, 4, undefined],
  [`${HANG_XOM} `, 9, undefined],
])('the name being typed in "%s" at %d is %s', (markup, caret, keyword) => {
  expect(findMentionWord(showMarkup(markup), caret)?.keyword).toBe(keyword);
});

test('a chosen name replaces the typed word in the middle of a text', () => {
  const shown = showMarkup(`${LAN} và @hà nhé ${LAN}`);
  const word = findMentionWord(shown, 10)!;
  expect(replaceWord(shown, word, { id: 42, name: 'Hàng xóm' })).toEqual({
    markup: `${LAN} và ${HANG_XOM} nhé ${LAN}`,
    caret: '@Lan và @Hàng xóm '.length,
  });
});
