import { useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInput as Input } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import type { GiftCampaignConfig } from '@/models/GiftCampaign';
import { AppSpaces, FSize } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { FittedPicture } from '../parts/gift/FittedPicture';

const MAX_LENGTH = 100;
const MAX_LINES = 5;
const HINT_BOX = { width: AppSpaces.S34, height: AppSpaces.S48 };

interface GiftGreetingInputProps {
  config: GiftCampaignConfig;
  value: string;
  onChangeText: (text: string) => void;
}

/** The greeting's field, which refuses a change that makes the text too long for the card. */
export function GiftGreetingInput({ config, value, onChangeText }: GiftGreetingInputProps) {
  const input = useRef<Input>(null);
  const [isFocused, setFocused] = useState(false);

  return (
    <>
      {!isFocused && !value && (
        <Pressable accessible={false} tabIndex={-1} style={styles.hint} onPress={() => input.current?.focus()}>
          <FittedPicture uri={config.imgPlaceHolder} box={HINT_BOX} style={styles.hintPicture} />
        </Pressable>
      )}
      <TextInput
        ref={input}
        accessibilityLabel="Lời chúc"
        maxLength={MAX_LENGTH}
        multiline
        numberOfLines={MAX_LINES}
        placeholder={config.txtPlaceHolder}
        placeholderTextColor={config.txtPlaceHolderColor}
        value={value}
        onBlur={() => setFocused(false)}
        onChangeText={text => {
          if (text.split('\n').length <= MAX_LINES) {
            onChangeText(text);
          } else {
            showToastEx(`Lời chúc chỉ dài tối đa ${MAX_LINES} dòng`);
          }
        }}
        onFocus={() => setFocused(true)}
        style={[styles.input, { color: config.primaryColor }]}
      />
    </>
  );
}

const LINE_HEIGHT = 22;

const styles = StyleSheet.create({
  // On a low screen it shrinks, so that the placeholder below shows whole.
  hint: { alignItems: 'center', flexShrink: 1, minHeight: AppSpaces.S16 },
  hintPicture: { flexShrink: 1 },
  input: {
    flexShrink: 1,
    fontSize: FSize.S14,
    fontWeight: '700',
    height: MAX_LINES * LINE_HEIGHT,
    lineHeight: LINE_HEIGHT,
    minHeight: AppSpaces.S56,
    textAlign: 'center',
    textAlignVertical: 'top',
  },
});
