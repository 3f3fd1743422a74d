/*
 * Lays out the controls under the proof camera in three places: retake, shutter and done. It keeps
 * no state and reports presses through callbacks; the state it is given decides which buttons
 * exist, so retake and shutter are never shown together.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface ProofCameraBottomBarProps {
  state: 'TAKING' | 'PREVIEW';
  /** Absent while the camera starts. */
  takePictureButtonState?: 'READY' | 'PROCESSING';
  /**
   * True while the photo is being sent. It also disables retaking, so the picture can't be swapped
   * halfway through.
   */
  doneLoading: boolean;
  takePicturePress: () => void;
  retakePress: () => void;
  onDonePress: () => void;
}

export function ProofCameraBottomBar(props: ProofCameraBottomBarProps) {
  const { state, takePictureButtonState, doneLoading, takePicturePress, retakePress, onDonePress } = props;
  const hasPhoto = state === 'PREVIEW';
  // The three parts share the width equally and stay in place when empty, which keeps the shutter
  // centred. The shutter is disabled both while the camera starts and while it takes a photo, but
  // only the second shows a spinner.
  return (
    <View style={styles.bar}>
      <View style={styles.part}>
        {hasPhoto && <Button title="Chụp lại" disabled={doneLoading} height="32" onPress={retakePress} />}
      </View>
      <View style={styles.part}>
        {!hasPhoto && (
          <Button
            accessibilityLabel="Chụp ảnh"
            borderRadius={AppSpaces.S32}
            buttonStyle={styles.shutter}
            disabled={takePictureButtonState !== 'READY'}
            height={AppSpaces.S64}
            iconName="addPhoto"
            loading={takePictureButtonState === 'PROCESSING'}
            onPress={takePicturePress}
          />
        )}
      </View>
      <View style={styles.part}>
        <Button
          title="Xong"
          buttonColor={AppColors.black}
          buttonStyle={styles.done}
          disabled={!hasPhoto}
          height="32"
          loading={doneLoading}
          titleStyle={styles.doneTitle}
          onPress={onDonePress}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', height: AppSpaces.S64, marginBottom: AppSpaces.S24 },
  part: { alignItems: 'center', flex: 1 },
  shutter: { width: AppSpaces.S64 },
  done: { minWidth: AppSpaces.S72 },
  doneTitle: { color: AppColors.white },
});
