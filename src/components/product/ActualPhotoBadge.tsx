import { useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface ActualPhotoBadgeProps {
  style?: StyleProp<ViewStyle>;
  toolTipColor?: string;
  cameraButtonStyle?: StyleProp<ViewStyle>;
}

const TOOLTIP_VISIBLE_MS = 800;

/** Marks a photo that was shot with the app's camera, in its parent's bottom left corner. */
export function ActualPhotoBadge(props: ActualPhotoBadgeProps) {
  const { style, toolTipColor = AppColors.primary_green, cameraButtonStyle } = props;
  const [showsTooltip, setShowsTooltip] = useState(false);

  useEffect(() => {
    if (showsTooltip) {
      const timer = setTimeout(() => setShowsTooltip(false), TOOLTIP_VISIBLE_MS);
      return () => clearTimeout(timer);
    }
  }, [showsTooltip]);

  return (
    <View style={[styles.badge, style]}>
      {showsTooltip && (
        <Pressable style={[styles.bubble, { backgroundColor: toolTipColor }]} onPress={() => setShowsTooltip(false)}>
          <Text style={styles.text}>{'Ảnh thực tế\nmặt hàng'}</Text>
          <View style={[styles.arrow, { borderTopColor: toolTipColor }]} />
        </Pressable>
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

const ARROW_PX = AppSpaces.S8;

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
  bubble: {
    borderRadius: AppSpaces.S8,
    marginBottom: AppSpaces.S14,
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S8,
  },
  text: { color: AppColors.white, fontSize: FSize.S12, textAlign: 'center' },
  arrow: {
    borderLeftColor: AppColors.transparent,
    borderLeftWidth: ARROW_PX,
    borderRightColor: AppColors.transparent,
    borderRightWidth: ARROW_PX,
    borderTopWidth: ARROW_PX,
    bottom: -ARROW_PX,
    left: AppSpaces.S12,
    position: 'absolute',
  },
});
