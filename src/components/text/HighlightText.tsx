import { type StyleProp, StyleSheet, Text as Span, type TextStyle } from 'react-native';

import { FSize } from '@/theme/sizes';

import { Text } from './Text';

interface HighlightTextProps {
  content: string;
  /** Doubled, it opens and closes a highlighted span. */
  keySlip?: string;
  styleDefault?: StyleProp<TextStyle>;
  styleHightLight?: StyleProp<TextStyle>;
}

export function HighlightText({ content, keySlip = '*', styleDefault, styleHightLight }: HighlightTextProps) {
  const runs = content.split(keySlip + keySlip);
  return (
    <Text style={[styles.text, styleDefault]}>
      {runs.map((run, index) =>
        // The last run is plain even if its span was never closed.
        index % 2 && index < runs.length - 1 ? (
          <Span key={index} style={styleHightLight}>
            {run.trim()}
          </Span>
        ) : (
          run
        ),
      )}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontSize: FSize.S12 } });
