import { dropDirectionMarks } from '@/utils/functional/texts';

export interface MarkdownSpan {
  kind: 'heading' | 'strong' | 'em' | 'link';
  children: (string | MarkdownSpan)[];
  url?: string;
}

/** Markup beyond it stays as text, since the time to find it grows with the square of the length. */
const MAX_MARKUP_LENGTH = 2000;

/** In order of precedence. Each captures its content, and a link also its URL. */
const inlineRules = [
  /\\([\\*_#[\]()])/,
  /\[([^[\]]+)\]\(([^\s()]+)\)/,
  /\*\*(?=\S)(.*?[^\s\\]\*?)\*\*/,
  /\*(?=[^\s*])(.*?[^\s\\*])\*/,
];
const toPattern = (rules: RegExp[]) => new RegExp(rules.map(({ source }) => source).join('|'), 'gm');

const INLINE = toPattern(inlineRules);
/** A heading holds no other heading. */
const MARKUP = toPattern([...inlineRules, /^#{1,6} +(.*)$/]);

/** Splits a text into plain runs and styled spans. A marker that is never closed stays as text. */
export function parseMarkdown(markdown: string): MarkdownSpan['children'] {
  const text = dropDirectionMarks(markdown);
  return [...parse(text.slice(0, MAX_MARKUP_LENGTH), MARKUP), text.slice(MAX_MARKUP_LENGTH)].filter(Boolean);
}

function parse(text: string, pattern: RegExp): MarkdownSpan['children'] {
  const spans: MarkdownSpan['children'] = [];
  let end = 0;
  for (const match of text.matchAll(pattern)) {
    const [whole, escaped, link, url, strong, em, heading] = match;
    const kind = (link && 'link') || (strong && 'strong') || (em && 'em') || 'heading';
    const children = parse(link ?? strong ?? em ?? heading ?? '', INLINE);
    spans.push(text.slice(end, match.index), escaped ?? { kind, children, url });
    end = match.index + whole.length;
  }
  return [...spans, text.slice(end)].filter(Boolean);
}

/** The text without its markup. */
export const readMarkdown = (markdown: string): string => parseMarkdown(markdown).map(readSpan).join('');

const readSpan = (span: string | MarkdownSpan): string =>
  typeof span === 'string' ? span : span.children.map(readSpan).join('');
