import { MENTION } from '@/components/text/parseContent';

export interface Mention {
  id: number | string;
  name: string;
}

interface ShownMention {
  start: number;
  end: number;
  markup: string;
}

/** A text as its writer sees it: each mention is "@" and the name. */
export interface ShownText {
  text: string;
  /** In the order of the text. */
  mentions: ShownMention[];
}

/** A range of the shown text. */
interface Word {
  start: number;
  end: number;
  /** Without the "@". */
  keyword: string;
}

/** Brackets in a name would break the markup. */
export const toMentionMarkup = ({ id, name }: Mention) => `@[${name.replaceAll(/[[\]]/g, '')}](${id})`;

export function showMarkup(markup: string): ShownText {
  const mentions: ShownMention[] = [];
  let text = '';
  let end = 0;
  for (const { 0: match, 1: name, index } of markup.matchAll(MENTION)) {
    text += markup.slice(end, index);
    const start = text.length;
    text += `@${name}`;
    mentions.push({ start, end: text.length, markup: match });
    end = index + match.length;
  }
  return { text: text + markup.slice(end), mentions };
}

export function toMarkup({ text, mentions }: ShownText): string {
  let markup = '';
  let end = 0;
  for (const mention of mentions) {
    markup += text.slice(end, mention.start) + mention.markup;
    end = mention.end;
  }
  return markup + text.slice(end);
}

/**
 * Takes over what the user has typed, wherever it was. A mention stays one for as long as its whole name stands: input
 * methods replace whole words, or several at once, to add a single accent.
 */
export function editText({ text: before, mentions }: ShownText, text: string): { shown: ShownText; caret: number } {
  const shorter = Math.min(before.length, text.length);
  let start = 0;
  while (start < shorter && before[start] === text[start]) {
    start++;
  }
  let unchanged = 0;
  while (unchanged < shorter - start && before.at(-1 - unchanged) === text.at(-1 - unchanged)) {
    unchanged++;
  }
  const removedEnd = before.length - unchanged;
  const caret = text.length - unchanged;

  const kept: ShownMention[] = [];
  for (const mention of mentions) {
    const name = before.slice(mention.start, mention.end);
    const isAfter = mention.start >= removedEnd;
    const position = isAfter
      ? mention.start + caret - removedEnd
      : mention.end <= start
        ? mention.start
        : text.indexOf(name, Math.max(kept.at(-1)?.end ?? 0, start - name.length));
    if (isAfter || (position >= 0 && position <= caret)) {
      kept.push({ ...mention, start: position, end: position + name.length });
    }
  }
  return { shown: { text, mentions: kept }, caret };
}

/** The word at the caret if it starts with "@" and isn't a mention yet. */
export function findMentionWord({ text, mentions }: ShownText, caret: number): Word | undefined {
  const start = text.slice(0, caret).search(/\S*$/);
  const end = caret + text.slice(caret).search(/\s|$/);
  const isMention = mentions.some(mention => mention.start < end && mention.end > start);
  return text[start] === '@' && start < caret && !isMention
    ? { start, end, keyword: text.slice(start + 1, end) }
    : undefined;
}

/** Puts a mention and a blank in the place of a word. */
export function replaceWord(shown: ShownText, { start, end }: Word, mention: Mention) {
  const before = toMarkup({ text: shown.text.slice(0, start), mentions: shown.mentions.filter(m => m.end <= start) });
  const after = toMarkup({
    text: shown.text.slice(end),
    mentions: shown.mentions.filter(m => m.start >= end).map(m => ({ ...m, start: m.start - end, end: m.end - end })),
  });
  const beginning = `${before}${toMentionMarkup(mention)} `;
  return { markup: beginning + after.replace(/^ /, ''), caret: showMarkup(beginning).text.length };
}

/** The text in pieces, to style the mentions. */
export function splitMentions({ text, mentions }: ShownText): { text: string; isMention: boolean }[] {
  const ends = [0, ...mentions.flatMap(({ start, end }) => [start, end]), text.length];
  return ends
    .slice(1)
    .map((end, index) => ({ text: text.slice(ends[index], end), isMention: index % 2 === 1 }))
    .filter(piece => piece.text);
}
