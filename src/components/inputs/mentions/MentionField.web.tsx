import { useRef } from 'react';
import { StyleSheet, Text as Span, View } from 'react-native';

import { TextInputWrapFont } from '@/components/inputs/TextInputWrapFont';
import { growsWithText } from '@/platform/styles/growsWithText';
import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

import type { MentionFieldProps } from './MentionField';
import { splitMentions } from './mentionText';

/** A browser's text field has one colour, so the coloured text lies behind it and shows through. */
export function MentionField({ shown, style, ...others }: MentionFieldProps) {
  const layer = useRef<View>(null);
  const hasMentions = shown.mentions.length > 0;
  const follow = (field: unknown) => {
    const { scrollTop } = field as HTMLElement;
    (layer.current as unknown as HTMLElement | null)?.scrollTo({ top: scrollTop });
  };

  return (
    <View>
      {hasMentions && (
        <View ref={layer} aria-hidden style={styles.layer}>
          <Span style={[style, styles.text]}>
            {splitMentions(shown).map(({ text, isMention }, index) => (
              <Span key={index} style={isMention && styles.mention}>
                {text}
              </Span>
            ))}
          </Span>
        </View>
      )}
      <TextInputWrapFont
        multiline
        {...others}
        value={shown.text}
        style={[growsWithText, style, styles.field, hasMentions && styles.transparent]}
        onScroll={({ target }) => follow(target)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  text: { fontFamily, maxHeight: 'none' as never },
  mention: { color: AppColors.primary_green },
  // A scroll bar would wrap the lines elsewhere than in the layer.
  field: { scrollbarWidth: 'none' } as object,
  transparent: { caretColor: AppColors.black, color: 'transparent' } as object,
});
