/*
 * Fills its parent with the camera picture, or with a placeholder until the permission is granted,
 * and lays two round buttons over it. It holds no state: the camera object comes from the caller,
 * and its header props supply the flash state and both handlers.
 */
import { StyleSheet, View } from 'react-native';

import { CameraPreview, OpeningCamera } from '@/components/camera/CameraPreview';
import type { useCamera } from '@/components/camera/useCamera';
import { Button } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface CameraBoxProps {
  /**
   * The whole result of useCamera, owned by the calling screen, which takes the picture through
   * the same object.
   */
  camera: ReturnType<typeof useCamera>;
  /**
   * While false, CameraPreview is not mounted at all; the buttons are there in both cases.
   */
  isGranted: boolean;
}

/** The live picture, with its buttons over the bottom. */
export function CameraBox({ camera, isGranted }: CameraBoxProps) {
  const { flash, onFlashPress, onReverseTypePress } = camera.headerProps;
  return (
    <View style={styles.box}>
      {isGranted ? <CameraPreview {...camera.previewProps} /> : <OpeningCamera />}
      <View style={styles.buttons}>
        <RoundButton icon="ico_24_actions_autorenew_black" label="Đổi máy ảnh" onPress={onReverseTypePress} />
        <RoundButton
          icon={flash ? 'flash_on' : 'flash_off'}
          label={flash ? 'Tắt đèn flash' : 'Bật đèn flash'}
          onPress={onFlashPress}
        />
      </View>
    </View>
  );
}

/**
 * The icon carries no text, so the label is what a screen reader announces.
 */
const RoundButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Button
    accessibilityLabel={label}
    buttonColor={AppColors.black_04}
    buttonStyle={styles.button}
    height={AppSpaces.S40}
    hitSlop={AppSpaces.S4}
    iconName={icon}
    iconStyle={styles.icon}
    onPress={onPress}
  />
);

/**
 * The box is positioned absolutely and needs a parent with a size of its own. With box-none the
 * row itself takes no touches, so a tap between the two buttons reaches the preview beneath.
 */
const styles = StyleSheet.create({
  box: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.black, justifyContent: 'center' },
  buttons: {
    bottom: AppSpaces.S16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: AppSpaces.S16,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: AppSpaces.S16,
  },
  button: { width: AppSpaces.S40 },
  icon: { tintColor: AppColors.white },
});
