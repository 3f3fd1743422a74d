/*
 * Feeds SlateViewer small documents put together by the builders below and checks the text, the
 * merged styles and the long-press arguments. The last test passes malformed values at each level,
 * from the document down to a mark's data, and expects the sound text to survive.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import type { SlateMark, SlateValue } from '@/models/SlateValue';

import { SlateViewer } from './SlateViewer';

const mark = (type: string, data?: SlateMark['data']): SlateMark => ({ object: 'mark', type, data });
const color = (value: string) => mark('fontcolor', { color: value });
const run = (text: string, ...marks: SlateMark[]) => ({ object: 'text', text, marks });
const block = (type: string, ...nodes: unknown[]) => ({ object: 'block', type, nodes });
/**
 * The cast lets tests pass nodes that the SlateValue type would reject.
 */
const value = (nodes?: unknown) => ({ object: 'value', document: { object: 'document', nodes } }) as SlateValue;

/**
 * Flattening gives the style in effect, however many layers were passed.
 */
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

// The "5%" run lies two inlines deep, yet it must join "Phí " in the same Text.
test('renders each paragraph or line as one Text, and skips other blocks', () => {
  render(
    <SlateViewer
      document={value([
        block('paragraph', run('Tham gia cộng đồng\nmua bán '), run('trách nhiệm')),
        block('image', run('ảnh')),
        block('line', { object: 'inline', nodes: [run('Phí '), { object: 'inline', nodes: [run('5%')] }] }),
      ])}
    />,
  );
  expect(screen.getByText('Tham gia cộng đồng\nmua bán trách nhiệm')).toBeTruthy();
  expect(screen.getByText('Phí 5%')).toBeTruthy();
  expect(screen.queryByText('ảnh')).toBeNull();
});

// Red is followed by blue, so blue wins, while the strikethrough stays because it sets another
// property. The unknown "glow" and the background mark without data add nothing. In "nổi" the
// highlight is applied after the green mark and replaces it.
test('the later of two conflicting marks wins, and an inline’s highlight wins over both', () => {
  render(
    <SlateViewer
      document={value([
        block(
          'paragraph',
          run('xanh', color('red'), mark('strikethrough'), color('blue'), mark('glow'), mark('fontbgcolor')),
          run('vừa', mark('bold'), mark('fontWeight', { fontWeight: '500' }), mark('fontSize', { fontSize: 24 })),
          { object: 'inline', nodes: [run('nổi', mark('italic'), color('green'))] },
        ),
      ])}
    />,
  );
  expect(styleOf('xanh')).toEqual({ color: 'blue', textDecorationLine: 'line-through' });
  // A partial match is used because a font size also sets a line height, here 32.
  expect(styleOf('vừa')).toMatchObject({ fontWeight: '500', fontSize: 24 });
  expect(styleOf('nổi')).toEqual({
    fontStyle: 'italic',
    color: 'rgb(239, 56, 87)',
    backgroundColor: 'rgb(251, 237, 239)',
  });
});

// The unnamed inline sits inside the named one, but its text belongs to the nearer inline, which
// has no key. getByRole throws on several matches, so it also proves that "phí" is the only link.
test('only direct children of an inline with a key handle a long press', () => {
  const onLongPress = jest.fn();
  const unnamed = { object: 'inline', nodes: [run('cọc')] };
  const named = { object: 'inline', data: { key: 'fee' }, nodes: [run('phí', mark('bold')), unnamed] };
  render(<SlateViewer document={value([block('line', run('Có '), named)])} onLongPress={onLongPress} />);

  fireEvent(screen.getByRole('link'), 'longPress');
  const [text, marks, inline] = onLongPress.mock.lastCall!;
  expect(text).toBe('phí');
  // The handler gets the text's own marks followed by the two that make up the highlight.
  expect(marks.map(({ type }: SlateMark) => type)).toEqual(['bold', 'fontbgcolor', 'fontcolor']);
  expect(inline).toBe(named);
});

test('skips malformed nodes and renders the rest', () => {
  const broken = [
    null,
    7,
    'chữ',
    [],
    {},
    { object: 'text' },
    { object: 'text', text: {} },
    { object: 'inline', nodes: 7 },
  ];
  // Each of these documents must give an empty View and not throw.
  [null, 'chữ', {}, value(), value(null), value({}), value([]), value(broken)].forEach(document => {
    const { toJSON, unmount } = render(<SlateViewer document={document as SlateValue} />);
    expect(toJSON()).toMatchObject({ type: 'View', children: null });
    unmount();
  });

  // The first two entries are not objects. The others have a type but unusable data: a size that
  // is not a number, a colour that is not a string, and null. None may add to the style.
  const marks = [
    null,
    'bold',
    mark('fontSize', { fontSize: 'to' }),
    mark('fontcolor', { color: 7 }),
    { type: 'fontSize', data: null },
  ];
  // Only textAlign has a value that sanitizeStyle keeps.
  const style = { textAlign: 'center', fontFamily: 7, transform: [null], color: null };
  render(
    <SlateViewer
      document={value([...broken, { ...block('line', ...broken, { object: 'text', text: 'Còn đây', marks }), style }])}
    />,
  );
  expect(styleOf('Còn đây')).toEqual({});
  expect(screen.toJSON()).toMatchObject({ children: [{ props: { style: [{}, {}, { textAlign: 'center' }] } }] });
});
