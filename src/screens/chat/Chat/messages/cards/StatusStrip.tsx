/*
 * Shows one line of status text, plain or as Markdown, centred on an optional fill.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { Markdown } from '@/components/text/Markdown';
import { AppSpaces } from '@/theme/sizes';

/**
 * The look is separate from the text, so that it can be typed and passed on by itself.
 */
export interface StatusStripLook {
  fill?: string;
  textStyle?: StyleProp<TextStyle>;
  isMarkdown?: boolean;
}

/** The foot of a card that needs no answer: where the request stands, in the backend's words. */
export function StatusStrip({ text, fill, textStyle, isMarkdown }: StatusStripLook & { text?: string }) {
  // The caller's style comes last and so wins over the centred default.
  const style = [styles.text, textStyle];
  return (
    <View style={[styles.strip, { backgroundColor: fill }]}>
      {isMarkdown ? <Markdown styles={{ text: style }}>{text}</Markdown> : <Text style={style}>{text}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { justifyContent: 'center', minHeight: 48, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S8 },
  text: { textAlign: 'center' },
});
