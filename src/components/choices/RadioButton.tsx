/*
 * Sets up `ChoiceMark` as a circle with a filled dot, and makes the label pressable too.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

import { ChoiceMark, type ChoiceProps } from './ChoiceMark';

export type RadioButtonProps = ChoiceProps;

/**
 * The shapes derive from `size`: at 20 the ring has a radius of 10, and the dot is 10 wide with a
 * radius of 5.
 */
export const RadioButton = memo(function RadioButton({ size = AppSpaces.S20, ...others }: RadioButtonProps) {
  return (
    <ChoiceMark
      {...others}
      role="radio"
      size={size}
      borderRadius={size / 2}
      isLabelPressable
      renderIndicator={color => (
        <View style={{ width: size / 2, height: size / 2, borderRadius: size / 4, backgroundColor: color }} />
      )}
    />
  );
});
