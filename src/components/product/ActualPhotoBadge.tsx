/*
 * Shows a round camera button that toggles a short explanation above a photo. The only state is
 * whether the tooltip is mounted: a press flips it, and the tooltip's own `onHide` clears it, so
 * both ways of closing end in the same state.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Tooltip } from '@/components/feedback/Tooltip';
import { Icon } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface ActualPhotoBadgeProps {
  /**
   * Applied after the badge's own style, so a caller can move it away from the default corner.
   */
  style?: StyleProp<ViewStyle>;
  toolTipColor?: string;
  cameraButtonStyle?: StyleProp<ViewStyle>;
}

/**
 * Handed to the tooltip as its visible time; this component runs no timer itself.
 */
const TOOLTIP_VISIBLE_MS = 800;

/** Marks a photo that was shot with the app's camera, in its parent's bottom left corner. */
export function ActualPhotoBadge(props: ActualPhotoBadgeProps) {
  const { style, toolTipColor, cameraButtonStyle } = props;
  const [showsTooltip, setShowsTooltip] = useState(false);

  // `noDebounce` lets a quick second press through, which closes the tooltip before its time is
  // up. The tooltip's text has a line break, while the spoken label is a single line.
  return (
    <View style={[styles.badge, style]}>
      {showsTooltip && (
        <Tooltip
          text={'Ảnh thực tế\nmặt hàng'}
          color={toolTipColor}
          visibleMs={TOOLTIP_VISIBLE_MS}
          onHide={() => setShowsTooltip(false)}
        />
      )}
      <TouchableDebounce
        noDebounce
        accessibilityLabel="Ảnh thực tế mặt hàng"
        hitSlop={HitSlop}
        style={[styles.button, cameraButtonStyle]}
        onPress={() => setShowsTooltip(!showsTooltip)}
      >
        <Icon color={AppColors.primary_green} icon="camera_verified" />
      </TouchableDebounce>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'flex-start', bottom: AppSpaces.S8, left: AppSpaces.S8, position: 'absolute' },
  button: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
});
