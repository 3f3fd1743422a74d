export interface MarkdownSpan {
  kind: 'heading' | 'strong' | 'em' | 'link';
  children: (string | MarkdownSpan)[];
  url?: string;
}

/** In order of precedence. The first group is the content, and a link's second is its URL. */
const rules: [kind: MarkdownSpan['kind'] | 'escape', pattern: RegExp][] = [
  ['escape', /\\([\\*_#[\]()])/],
  ['heading', /^#{1,6} +(.*)$/m],
  ['link', /\[([^[\]]+)\]\(([^\s()]+)\)/],
  ['strong', /\*\*(?=\S)(.*?[^\s\\]\*?)\*\*/],
  ['em', /\*(?=[^\s*])(.*?[^\s\\*])\*/],
];

/** Splits a text into plain runs and styled spans. A marker that is never closed stays as text. */
export function parseMarkdown(text: string): MarkdownSpan['children'] {
  const spans: MarkdownSpan['children'] = [];
  let rest = text;
  while (rest) {
    const [first] = rules
      .flatMap(([kind, pattern]) => {
        const match = pattern.exec(rest);
        return match ? { kind, match } : [];
      })
      .sort((one, other) => one.match.index - other.match.index);
    if (!first) {
      return [...spans, rest];
    }
    const { kind, match } = first;
    const [whole, content = '', url] = match;
    if (match.index > 0) {
      spans.push(rest.slice(0, match.index));
    }
    spans.push(kind === 'escape' ? content : { kind, children: parseMarkdown(content), url });
    rest = rest.slice(match.index + whole.length);
  }
  return spans;
}
