/*
 * Wraps the titled input and swaps in the field that colours hashtags. The caller's style comes
 * last and can override the box height, while `multiline` and `Input` can't be overridden.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { InputTitle } from '@/components/DesignKit';
import type { InputTitleProps } from '@/components/inputs/InputTitle';
import { AppSpaces } from '@/theme/sizes';

import { HighlightedInput } from './HighlightedInput';

/** A multiline field that shows hashtags in green. */
export const HashTagInput = memo(function HashTagInput({ style, ...others }: InputTitleProps) {
  return <InputTitle {...others} multiline Input={HighlightedInput} style={[styles.box, style]} />;
});

const styles = StyleSheet.create({ box: { height: AppSpaces.S100, paddingBottom: AppSpaces.S8 } });
