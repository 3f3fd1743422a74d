/*
 * Draws the recorder's buttons for a given status and passes the presses on. The middle button
 * starts, pauses or resumes; starting over and finishing appear beside it once there is a
 * recording that isn't running. No state is kept here, so a press shows only when the owner passes
 * new props.
 */
import { StyleSheet, View } from 'react-native';

import { RoundButton } from '@/components/voice/RoundButton';
import { AppColors } from '@/theme/colors';

import type { RecordStatus } from './useRecorder';

interface RecordControlsProps {
  status: RecordStatus;
  isStarting: boolean;
  onPressRecord: () => void;
  onPressPause: () => void;
  onPressRenew: () => void;
  onPressDone: () => void;
}

const SIZE_PX = 48;

export function RecordControls({
  status,
  isStarting,
  onPressRecord,
  onPressPause,
  onPressRenew,
  onPressDone,
}: RecordControlsProps) {
  const isRecording = status === 'RECORDING';
  // Holds for PAUSE, MAX and END. The row then spreads three buttons over its width instead of
  // centring one.
  const hasRecording = !isRecording && status !== 'START';
  // At MAX the microphone is grey and disabled, which leaves starting over or finishing.
  const micColor = status === 'MAX' ? AppColors.tertiary_grey : AppColors.primary_yellow;
  const micLabel = status === 'PAUSE' ? 'Thu tiếp' : 'Bắt đầu thu âm';

  return (
    <View style={[styles.row, hasRecording && styles.spread, status === 'END' && styles.closing]}>
      {hasRecording && (
        <RoundButton
          accessibilityLabel="Thu lại từ đầu"
          icon="ico_24_actions_autorenew"
          size={SIZE_PX}
          color={AppColors.tertiary_grey_3}
          onPress={onPressRenew}
        />
      )}
      <RoundButton
        accessibilityLabel={isRecording ? 'Tạm dừng thu âm' : micLabel}
        icon={isRecording ? 'ico_24_audiovisual_pause' : 'ico_mic'}
        size={SIZE_PX}
        color={isRecording ? AppColors.primary_pink : micColor}
        iconColor={isRecording ? AppColors.white : AppColors.black}
        disabled={status === 'MAX'}
        loading={isStarting}
        loadingProps={{ color: AppColors.black }}
        onPress={isRecording ? onPressPause : onPressRecord}
      />
      {hasRecording && (
        <RoundButton
          accessibilityLabel="Hoàn tất thu âm"
          icon="arrow_forward"
          size={SIZE_PX}
          color={AppColors.primary_green}
          iconColor={AppColors.white}
          onPress={onPressDone}
        />
      )}
    </View>
  );
}

/**
 * `closing` applies at END: the buttons stay visible but take no touches, so a finished recording
 * can't be finished or restarted from here.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  spread: { justifyContent: 'space-between' },
  closing: { pointerEvents: 'none' },
});
