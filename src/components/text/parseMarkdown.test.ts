import { type MarkdownSpan, parseMarkdown } from './parseMarkdown';

const toTags = (spans: MarkdownSpan['children']): string =>
  spans
    .map(span => (typeof span === 'string' ? span : `<${span.url ?? span.kind}>${toTags(span.children)}</>`))
    .join('');

test.each([
  ['# **Hà** trả giá\nxong', '<heading><strong>Hà</> trả giá</>\nxong'],
  ['*rất* rẻ, **a *b***', '<em>rất</> rẻ, <strong>a <em>b</></>'],
  ['xem [quy định](https://morvani.test/a)', 'xem <https://morvani.test/a>quy định</>'],
  ['2 * 3 * 4, **chưa đóng', '2 * 3 * 4, **chưa đóng'],
  ['\\*không nghiêng\\* #re', '*không nghiêng* #re'],
  ['**Phòng**# 12', '<strong>Phòng</># 12'],
])('parses %j', (text, tags) => {
  expect(toTags(parseMarkdown(text))).toBe(tags);
});
