/*
 * Shows a help picture stretched over the whole window in a fading, transparent modal, with a
 * round close button at the top right. The component holds no visibility state: a press on the
 * button only calls `onPressClose`, and the picture goes away once the parent passes
 * `visibleModal` as false.
 */
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { ScreenModal } from '@/components/layout/ScreenModal';
import { Icon } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface BiddingModalHelpProps {
  visibleModal?: boolean;
  onPressClose: () => void;
  img?: ImageSourcePropType;
  /**
   * Applied last, so it can override even the computed `top`.
   */
  styleClose?: StyleProp<ViewStyle>;
}

/** A help picture over the whole window. */
export function BiddingModalHelp({
  visibleModal = false,
  onPressClose,
  img = ImagesAsset.img_help_bidding,
  styleClose,
}: BiddingModalHelpProps) {
  // Keeps the close button clear of a notch or status bar, and at least 35 from the top: an inset
  // of 20 gives 35, one of 59 gives 59.
  const top = Math.max(35, useSafeAreaInsets().top);
  return (
    <ScreenModal navigationBarTranslucent statusBarTranslucent transparent animationType="fade" visible={visibleModal}>
      <Image accessibilityLabel="Hướng dẫn" resizeMode="stretch" source={img} style={styles.picture} />
      <TouchableDebounce accessibilityLabel="Đóng" style={[styles.close, { top }, styleClose]} onPress={onPressClose}>
        <Icon icon="x" />
      </TouchableDebounce>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  picture: { height: '100%', width: '100%' },
  close: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    position: 'absolute',
    right: AppSpaces.S8,
    width: AppSpaces.S40,
  },
});
