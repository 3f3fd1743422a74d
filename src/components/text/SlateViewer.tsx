/*
 * Draws a rich-text document as a View with one Text for each paragraph or line block, leaving out
 * other blocks. renderNode walks a block's nodes, goes down into inlines, and merges the marks of
 * each text node into one style through markStyle. Every list passes through onlyObjects and every
 * block style through sanitizeStyle, so a bad entry is dropped while its neighbours still render.
 */
import { memo, type ReactNode } from 'react';
import { Text as Span, type TextStyle, View } from 'react-native';

import type { SlateBlock, SlateInline, SlateMark, SlateNode, SlateValue } from '@/models/SlateValue';

import { Text } from './Text';
import { useTextPress } from './useTextPress';

export interface SlateViewerProps {
  document: SlateValue;
  /** Called for text inside an inline that has a key. */
  onLongPress?: (text: string, marks: SlateMark[], inline: SlateInline) => void;
}

/** Renders rich text from the server, skipping anything malformed. */
export const SlateViewer = memo(function SlateViewer({ document, onLongPress }: SlateViewerProps) {
  // `inline` is the nearest enclosing inline and is absent for direct children of a block. A
  // nested inline takes its parent's place, so an outer key does not reach the inner text.
  const renderNode = (node: SlateNode, key: number, inline?: SlateInline): ReactNode => {
    if (node.object === 'inline') {
      return onlyObjects(node.nodes).map((child, index) => renderNode(child, index, node));
    }
    if (node.object !== 'text' || typeof node.text !== 'string') {
      return null;
    }
    // The highlight goes last so that it overrides the text's own colours. onLongPress receives
    // this same list.
    const marks = [...onlyObjects(node.marks), ...(inline ? highlight : [])];
    // Later marks overwrite earlier ones, and Object.assign skips the undefined that markStyle
    // returns for unusable marks.
    const style = Object.assign({}, ...marks.map(markStyle)) as TextStyle;
    return inline?.data?.key && onLongPress ? (
      <PressableSpan key={key} style={style} onLongPress={() => onLongPress(node.text, marks, inline)}>
        {node.text}
      </PressableSpan>
    ) : (
      <Span key={key} style={style}>
        {node.text}
      </Span>
    );
  };

  return (
    <View>
      {onlyObjects(document?.document?.nodes)
        .filter(({ type }) => type === 'paragraph' || type === 'line')
        .map(({ style, nodes }: SlateBlock, index) => (
          <Text key={index} style={sanitizeStyle(style)}>
            {onlyObjects(nodes).map((node, nodeIndex) => renderNode(node, nodeIndex))}
          </Text>
        ))}
    </View>
  );
});

/**
 * A component of its own because useTextPress is a hook, and renderNode runs a varying number of
 * times per render.
 */
function PressableSpan({ onLongPress, ...others }: { style: TextStyle; children: string; onLongPress: () => void }) {
  return <Span accessibilityRole="link" {...others} {...useTextPress({ onLongPress })} />;
}

/**
 * A value that is not a list counts as empty. Nested arrays pass this filter, but they have no
 * `object` or `type` and so add nothing later.
 */
const onlyObjects = <Item extends object>(list?: Item[]): Item[] =>
  Array.isArray(list) ? list.filter(item => item && typeof item === 'object') : [];

/** Drops objects, arrays and numeric font names, which break where the platform expects a string. */
const sanitizeStyle = (style?: TextStyle): TextStyle =>
  Object.fromEntries(
    Object.entries(style ?? {}).filter(
      ([name, value]) => typeof value === 'string' || (typeof value === 'number' && !/^font(Family)?$/.test(name)),
    ),
  );

const highlight: SlateMark[] = [
  { object: 'mark', type: 'fontbgcolor', data: { color: 'rgb(251, 237, 239)' } },
  { object: 'mark', type: 'fontcolor', data: { color: 'rgb(239, 56, 87)' } },
];

/**
 * Returns undefined for an unknown type or unusable data, which leaves the style as it was.
 */
function markStyle({ type, data }: SlateMark): TextStyle | undefined {
  const { color, fontSize, fontWeight } = data ?? {};
  switch (type) {
    case 'bold':
      return { fontWeight: 'bold' };
    case 'italic':
      return { fontStyle: 'italic' };
    case 'strikethrough':
      return { textDecorationLine: 'line-through' };
    case 'fontcolor':
      return typeof color === 'string' ? { color } : undefined;
    case 'fontbgcolor':
      return typeof color === 'string' ? { backgroundColor: color } : undefined;
    // Numeric strings are accepted: "24" gives size 24 and line height 32, rounded from 32.4. "to"
    // becomes NaN, fails the comparison and is ignored.
    case 'fontSize':
      // The paragraph's line height is too small for larger text.
      return Number(fontSize) > 0
        ? { fontSize: Number(fontSize), lineHeight: Math.round(Number(fontSize) * 1.35) }
        : undefined;
    // The platform expects a string, so a numeric 500 becomes "500".
    case 'fontWeight':
      return fontWeight ? { fontWeight: String(fontWeight) as TextStyle['fontWeight'] } : undefined;
  }
}
