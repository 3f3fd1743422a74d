/*
 * Lays out the buttons over a camera picture and reports each press to the parent. It holds no
 * state: `flash` comes from the parent and picks the icon and the label, which names what a press
 * will do.
 */
import { StyleSheet, View } from 'react-native';

import { OverlayBar } from './OverlayBar';
import { OverlayButton } from './OverlayButton';

interface CameraHeaderProps {
  flash: boolean;
  onFlashPress: () => void;
  onReverseTypePress: () => void;
  onGoBack: () => void;
  /**
   * Without it the tips button is left out.
   */
  onTipsPress?: () => void;
}

export const CameraHeader = ({ flash, onFlashPress, onReverseTypePress, onGoBack, onTipsPress }: CameraHeaderProps) => (
  <OverlayBar>
    <OverlayButton icon="switch_camera" label="Đổi máy ảnh" onPress={onReverseTypePress} />
    {onTipsPress && <OverlayButton icon="lightOn" label="Quy định đăng bán" onPress={onTipsPress} />}
    <View style={styles.space} />
    <OverlayButton
      icon={flash ? 'flash_on' : 'flash_off'}
      label={flash ? 'Tắt đèn flash' : 'Bật đèn flash'}
      onPress={onFlashPress}
    />
    <OverlayButton icon="x" label="Đóng" onPress={onGoBack} />
  </OverlayBar>
);

/**
 * Takes the free width, which pushes flash and close to the right.
 */
const styles = StyleSheet.create({ space: { flex: 1 } });
