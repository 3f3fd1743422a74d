/*
 * Renders a multiline input from one `shown` value, which supplies both the text and the positions
 * of its mentions. With mentions, the text goes in as nested spans that can be coloured one by
 * one; without them it is a plain string.
 */
import type { Ref } from 'react';
import { StyleSheet, Text as Span, type TextInput, type TextInputProps } from 'react-native';

import { TextInputWrapFont } from '@/components/inputs/TextInputWrapFont';
import { AppColors } from '@/theme/colors';

import { type ShownText, splitMentions } from './mentionText';

/**
 * The text props are left out so that `shown` stays the only source of the text.
 */
export interface MentionFieldProps extends Omit<TextInputProps, 'value' | 'defaultValue' | 'children' | 'multiline'> {
  ref?: Ref<TextInput>;
  shown: ShownText;
}

/** A multiline field that colours its mentions. */
export const MentionField = ({ shown, ...others }: MentionFieldProps) => (
  <TextInputWrapFont multiline {...others} value={shown.text}>
    {shown.mentions.length
      ? splitMentions(shown).map(({ text, isMention }, index) => (
          <Span key={index} style={isMention && styles.mention}>
            {text}
          </Span>
        ))
      : shown.text || undefined}
  </TextInputWrapFont>
);

const styles = StyleSheet.create({ mention: { color: AppColors.primary_green } });
