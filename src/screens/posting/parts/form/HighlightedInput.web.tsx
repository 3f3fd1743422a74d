import { useState } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import type { TextInputWrapFontProps } from '@/components/inputs/TextInputWrapFont';
import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

import { highlightHashTags } from './highlightHashTags';

/** A textarea has only one colour, so its text is transparent and a styled copy lies over it. */
export function HighlightedInput({ style, ...others }: TextInputWrapFontProps) {
  const [scrollTop, setScrollTop] = useState(0);
  return (
    <View>
      <TextInput
        {...others}
        style={[style, styles.field]}
        onScroll={event => setScrollTop((event.target as unknown as HTMLElement).scrollTop)}
      />
      <View aria-hidden style={styles.frame}>
        <Text style={[style, styles.copy, { marginTop: -scrollTop }]}>{highlightHashTags(others.value)}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // A scroll bar would make the field wrap its lines earlier than the copy.
  field: { caretColor: AppColors.black, color: AppColors.transparent, scrollbarWidth: 'none' } as TextStyle,
  frame: { bottom: 1, left: 0, overflow: 'hidden', pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  copy: { backgroundColor: AppColors.transparent, borderColor: AppColors.transparent, fontFamily, height: 'auto' },
});
