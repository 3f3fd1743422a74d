export interface MarkdownSpan {
  kind: 'heading' | 'strong' | 'em' | 'link';
  children: (string | MarkdownSpan)[];
  url?: string;
}

/** In order of precedence. Each captures its content, and a link also its URL. */
const rules = [
  /\\([\\*_#[\]()])/,
  /^#{1,6} +(.*)$/,
  /\[([^[\]]+)\]\(([^\s()]+)\)/,
  /\*\*(?=\S)(.*?[^\s\\]\*?)\*\*/,
  /\*(?=[^\s*])(.*?[^\s\\*])\*/,
];
const MARKUP = new RegExp(rules.map(({ source }) => source).join('|'), 'gm');

/** Splits a text into plain runs and styled spans. A marker that is never closed stays as text. */
export function parseMarkdown(text: string): MarkdownSpan['children'] {
  const spans: MarkdownSpan['children'] = [];
  let end = 0;
  for (const match of text.matchAll(MARKUP)) {
    const [whole, escaped, heading, link, url, strong, em] = match;
    const kind = link ? 'link' : strong ? 'strong' : em ? 'em' : 'heading';
    const children = parseMarkdown(heading ?? link ?? strong ?? em ?? '');
    spans.push(text.slice(end, match.index), escaped ?? { kind, children, url });
    end = match.index + whole.length;
  }
  return [...spans, text.slice(end)].filter(Boolean);
}
