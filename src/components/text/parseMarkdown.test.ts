/*
 * Flattens the parsed span tree into one tagged string, so each case compares whole nested output
 * at once. A second group feeds very long runs of unclosed markers to the plain-text reader and
 * limits its time.
 */
import { type MarkdownSpan, parseMarkdown, readMarkdown } from './parseMarkdown';

/**
 * A link shows its URL as the tag and other spans their kind; the closing tag is the same for all.
 */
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
  ['# # Hà', '<heading># Hà</>'],
  ['[\u202Evn.a](https://a.vn/\u2066x)', '<https://a.vn/x>vn.a</>'],
])('parses %j', (text, tags) => {
  expect(toTags(parseMarkdown(text))).toBe(tags);
});

test.each(['# ', '*a ', '**a ', '*', '[a](b', '**a*'])('a long run of "%s" neither overflows nor freezes', marker => {
  const text = marker.repeat(200_000);
  const start = performance.now();
  // Half is enough, since markup near the start, such as a leading "# ", may be consumed.
  expect(readMarkdown(text).length).toBeGreaterThan(text.length / 2);
  expect(performance.now() - start).toBeLessThan(1000);
});
