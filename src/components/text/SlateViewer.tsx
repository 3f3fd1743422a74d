import { memo, type ReactNode } from 'react';
import { Text as Run, type TextStyle, View } from 'react-native';

import type { SlateBlock, SlateInline, SlateMark, SlateNode, SlateValue } from '@/models/SlateValue';

import { Text } from './Text';
import { useTextPress } from './useTextPress';

export interface SlateViewerProps {
  document: SlateValue;
  /** For words within an inline that has a key. */
  onLongPress?: (text: string, marks: SlateMark[], inline: SlateInline) => void;
}

/** Draws a formatted text. It comes from the server: whatever is not as it should be is left out. */
export const SlateViewer = memo(function SlateViewer({ document, onLongPress }: SlateViewerProps) {
  const drawNode = (node: SlateNode, key: number, inline?: SlateInline): ReactNode => {
    if (node.object === 'inline') {
      return recordsOf(node.nodes).map((child, index) => drawNode(child, index, node));
    }
    if (node.object !== 'text' || typeof node.text !== 'string') {
      return null;
    }
    const marks = [...recordsOf(node.marks), ...(inline ? highlight : [])];
    const style = Object.assign({}, ...marks.map(styleOf)) as TextStyle;
    return inline?.data?.key && onLongPress ? (
      <PressedRun key={key} style={style} onLongPress={() => onLongPress(node.text, marks, inline)}>
        {node.text}
      </PressedRun>
    ) : (
      <Run key={key} style={style}>
        {node.text}
      </Run>
    );
  };

  return (
    <View>
      {recordsOf(document?.document?.nodes)
        .filter(({ type }) => type === 'paragraph' || type === 'line')
        .map(({ style, nodes }: SlateBlock, index) => (
          <Text key={index} style={plainStyle(style)}>
            {recordsOf(nodes).map((node, place) => drawNode(node, place))}
          </Text>
        ))}
    </View>
  );
});

function PressedRun({ onLongPress, ...others }: { style: TextStyle; children: string; onLongPress: () => void }) {
  return <Run accessibilityRole="link" {...others} {...useTextPress({ onLongPress })} />;
}

const recordsOf = <Item extends object>(list?: Item[]): Item[] =>
  Array.isArray(list) ? list.filter(item => item && typeof item === 'object') : [];

/** The platforms stumble over records, lists and numbers where they read a text. */
const plainStyle = (style?: TextStyle): TextStyle =>
  Object.fromEntries(
    Object.entries(style ?? {}).filter(
      ([name, value]) => typeof value === 'string' || (typeof value === 'number' && !/^font(Family)?$/.test(name)),
    ),
  );

const highlight: SlateMark[] = [
  { object: 'mark', type: 'fontbgcolor', data: { color: 'rgb(251, 237, 239)' } },
  { object: 'mark', type: 'fontcolor', data: { color: 'rgb(239, 56, 87)' } },
];

function styleOf({ type, data }: SlateMark): TextStyle | undefined {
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
    case 'fontSize':
      // The paragraph's line is too low for larger words.
      return Number(fontSize) > 0
        ? { fontSize: Number(fontSize), lineHeight: Math.round(Number(fontSize) * 1.35) }
        : undefined;
    case 'fontWeight':
      return fontWeight ? { fontWeight: String(fontWeight) as TextStyle['fontWeight'] } : undefined;
  }
}
