/*
 * Pins down how parseContent divides a text. `read` writes the parts back as one string with
 * markers, so each table row sets an input beside its expected reading. The last two tests bound
 * the time and the number of parts for very long input.
 */
import { parseContent } from './parseContent';

/**
 * The marker is added to the matched text, which keeps its own first character, so "#ghế" reads as
 * "{##ghế}".
 */
const marks = { text: '', hashtag: '#', address: '>', mention: '@', phone: '+' };

/** Wraps each match in braces after its marker: "Gọi {+0912345678} nhé". */
const read = (content: string) =>
  parseContent(content)
    .map(({ kind, text, name, userId }) =>
      kind === 'text' ? text : `{${marks[kind]}${kind === 'mention' ? `${name}=${userId}` : text}}`,
    )
    .join('');

test.each([
  ['Bàn còn mới, giá 1.500.000đ', 'Bàn còn mới, giá 1.500.000đ'],

  ['#Bàn_học2 và #ĐỒGỖ, #ghế.', '{##Bàn_học2} và {##ĐỒGỖ}, {##ghế}.'],
  ['# một mình', '# một mình'],
  ['#e\u0323m', '{##e}\u0323m'],

  ['Xem https://a.vn/x?y=1&z=2.', 'Xem {>https://a.vn/x?y=1&z=2}.'],
  ['(WWW.a.vn), HTTP://b.vn/!', '({>WWW.a.vn}), {>HTTP://b.vn/}!'],
  ['(xem https://a.vn/Huế_(phố)).', '(xem {>https://a.vn/Huế_(phố)}).'],
  ['https://a.vn/#gỗ-sồi', '{>https://a.vn/}{##gỗ}-sồi'],
  ['javascript:alert(1) awww.a https:// www...', 'javascript:alert(1) awww.a https:// www...'],
  ['\u202Ehttps://a.vn/\u2066gpj.exe\u2069 nhé', '{>https://a.vn/gpj.exe} nhé'],
  ['https://a.vn/0912345678 b.vn/0912345678', '{>https://a.vn/0912345678} b.vn/0912345678'],

  ['Chào @[Lan Anh](42). Hẹn nhé', 'Chào {@Lan Anh=42}. Hẹn nhé'],
  ['@[Lan](1),@[Minh](2)@[Hà](3)', '{@Lan=1},{@Minh=2}{@Hà=3}'],
  ['@[Lan](1)(chủ nhà)', '{@Lan=1}(chủ nhà)'],
  ['@[Lan](9)](1)', '{@Lan](9)=1}'],
  ['@[Ai đó]() @[](5) @Lan (1)', '{@Ai đó=} {@=5} @Lan (1)'],

  ['Zalo:0912345678, 0912.345.678', 'Zalo:{+0912345678}, {+0912.345.678}'],
  ['Gọi +84 912 345 678.', 'Gọi {++84 912 345 678}.'],
  ['0912345678/0987654321-02838123456', '{+0912345678}/{+0987654321}-{+02838123456}'],
  ['0912345678,0987654321.19001234', '{+0912345678},{+0987654321}.{+19001234}'],
  ['Tổng đài 19001234', 'Tổng đài {+19001234}'],
  ['0071001234567 091234567890 0912345678@a.vn 1900-2000', '0071001234567 091234567890 0912345678@a.vn 1900-2000'],
  ['10.912.345.678 đồng', '10.912.345.678 đồng'],
])('%s', (content, expected) => {
  expect(read(content)).toBe(expected);
});

test.each([
  '@[',
  '@[](',
  '](',
  'www.',
  'https://a(',
  'https://a)',
  '#',
  '0 ',
  '09',
  '0912345678',
  '0912345678,',
  'www.a!',
  '(',
])('parses a long run of "%s" without catastrophic backtracking', piece => {
  // repeat drops the fraction, so an 11-character piece is repeated 18181 times. Each run is thus
  // close to 200,000 characters whatever the piece.
  const run = piece.repeat(200_000 / piece.length);
  const start = performance.now();
  parseContent(`@[https://a${run}`);
  parseContent(`@[${run}`);
  expect(performance.now() - start).toBeLessThan(1000);
});

// 5000 tags with a space after each would make about 10,000 parts. The limit shows that matching
// stops early, and the joined text that the remainder is still kept.
test('a text with thousands of links keeps its first ones', () => {
  const content = '#bàn '.repeat(5000);
  const parts = parseContent(content);
  expect(parts.length).toBeLessThan(1500);
  expect(parts.map(({ text }) => text).join('')).toBe(content);
});
