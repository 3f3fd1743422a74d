/*
 * Turns a markdown string into nested text. parseMarkdown yields plain strings and spans, and
 * renderSpan maps each one, calling itself for a span's children, so bold inside a link stays
 * pressable. One outer Text holds everything, which lets numberOfLines limit the whole.
 */
import { type StyleProp, StyleSheet, Text as Span, type TextStyle } from 'react-native';

import { openLinkOutappBrowser } from '@/flows/links/openLinks';

import { type MarkdownSpan, parseMarkdown } from './parseMarkdown';
import { Text } from './Text';
import { TextLink } from './TextLink';

/** `text` styles the whole text, the others their own spans on top of it. */
export type MarkdownStyles = Partial<Record<'text' | MarkdownSpan['kind'], StyleProp<TextStyle>>>;

interface MarkdownProps {
  children?: string | null;
  styles?: MarkdownStyles;
  numberOfLines?: number;
}

/** The backend's short markdown texts, as one `Text`: headings, bold, italics and links. */
export function Markdown({ children, styles = {}, numberOfLines }: MarkdownProps) {
  // The url decides what is pressable, not the kind: a link span with an empty url becomes a plain
  // Span that still has the link style.
  const renderSpan = (span: string | MarkdownSpan, index: number) => {
    if (typeof span === 'string') {
      return span;
    }
    // The caller's style comes second, so it wins over the default for the same kind.
    const style = [defaultStyles[span.kind], styles[span.kind]];
    return span.url ? (
      <TextLink key={index} style={style} onPress={() => openLinkOutappBrowser(span.url)}>
        {span.children.map(renderSpan)}
      </TextLink>
    ) : (
      <Span key={index} style={style}>
        {span.children.map(renderSpan)}
      </Span>
    );
  };

  return (
    <Text numberOfLines={numberOfLines} style={styles.text}>
      {parseMarkdown(children?.trim() ?? '').map(renderSpan)}
    </Text>
  );
}

const defaultStyles = StyleSheet.create({
  heading: {},
  strong: { fontWeight: '700' },
  em: { fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
});
