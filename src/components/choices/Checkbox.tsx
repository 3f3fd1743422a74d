/*
 * Sets up `ChoiceMark` as a square checkbox with a tick icon.
 */
import { memo } from 'react';

import { Icon } from '@/components/media/Icon';
import { AppSpaces } from '@/theme/sizes';

import { ChoiceMark, type ChoiceProps } from './ChoiceMark';

export type CheckboxProps = ChoiceProps & { isLabelPressable?: boolean };

/**
 * The fixed props follow the spread, so they win over it. `isLabelPressable` passes through, and
 * stays false unless the caller sets it.
 */
export const Checkbox = memo(function Checkbox({ size = AppSpaces.S18, ...others }: CheckboxProps) {
  return (
    <ChoiceMark
      {...others}
      role="checkbox"
      size={size}
      borderRadius={AppSpaces.S2}
      renderIndicator={color => <Icon icon="checkmark_square" color={color} />}
    />
  );
});
