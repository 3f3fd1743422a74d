import { StyleSheet, View } from 'react-native';

import type { PhotoSize } from '@/platform/photos/photos';
import { AppColors } from '@/theme/colors';

interface CropWindowProps {
  window: PhotoSize;
  isRound: boolean;
  /** How far the shade reaches beyond the window. */
  shadeWidth: number;
}

/** The outline of what will be cut out, with everything around it in the shade. */
export function CropWindow({ window, isRound, shadeWidth }: CropWindowProps) {
  const radius = isRound ? window.width / 2 : 0;
  // The shade is a border, so that it leaves a round window free as well.
  const shade = {
    borderRadius: isRound ? radius + shadeWidth : 0,
    borderWidth: shadeWidth,
    height: window.height + 2 * shadeWidth,
    width: window.width + 2 * shadeWidth,
  };
  return (
    <>
      <View style={[styles.shade, shade]} />
      <View style={[styles.ring, window, { borderRadius: radius }]} />
    </>
  );
}

const styles = StyleSheet.create({
  shade: { borderColor: 'rgba(0, 0, 0, 0.6)', pointerEvents: 'none', position: 'absolute' },
  ring: { borderColor: AppColors.white, borderWidth: 2, pointerEvents: 'none', position: 'absolute' },
});
