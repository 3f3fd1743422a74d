import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text as Span, View } from 'react-native';

import { TextInputWrapFont } from '@/components/inputs/TextInputWrapFont';
import { growsWithText } from '@/platform/styles/growsWithText';
import { AppColors } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

import type { MentionFieldProps } from './MentionField';
import { splitMentions } from './mentionText';

/** A browser's text field has one colour, so a coloured copy of its text lies over it. */
export function MentionField({ shown, style, onBlur, ...others }: MentionFieldProps) {
  const copy = useRef<View>(null);
  const hasMentions = shown.mentions.length > 0;
  // Lines scroll away behind the field's border.
  const { borderTopWidth: top, borderBottomWidth: bottom } = StyleSheet.flatten(style) ?? {};

  const scrollCopy = () => {
    const element = copy.current as unknown as HTMLElement | null;
    if (element) {
      element.scrollTop = element.previousElementSibling!.scrollTop;
    }
  };
  useLayoutEffect(scrollCopy);

  return (
    <View>
      <TextInputWrapFont
        multiline
        {...others}
        value={shown.text}
        style={[growsWithText, style, styles.field, hasMentions && styles.invisible]}
        onBlur={event => {
          onBlur?.(event);
          // The field shrinks to one line, which would be cut off wherever the text was scrolled to.
          (event.target as unknown as HTMLElement).scrollTop = 0;
        }}
        onScroll={scrollCopy}
      />
      {hasMentions && (
        <View ref={copy} aria-hidden style={[styles.copy, { bottom, top }]}>
          <Span style={[style, styles.text]}>
            {splitMentions(shown).map(({ text, isMention }, index) => (
              <Span key={index} style={isMention && styles.mention}>
                {text}
              </Span>
            ))}
          </Span>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // A scroll bar would wrap the lines elsewhere than in the copy.
  field: { scrollbarWidth: 'none' } as object,
  invisible: { caretColor: AppColors.black, color: 'transparent' } as object,
  copy: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  text: { borderBottomWidth: 0, borderTopWidth: 0, fontFamily, maxHeight: 'none' as never, minHeight: 0 },
  mention: { color: AppColors.primary_green },
});
