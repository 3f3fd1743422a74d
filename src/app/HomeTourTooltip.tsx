import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Row, Text } from '@/components/DesignKit';
import type { TourTooltipProps } from '@/components/tour/TourOverlay';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { SetTourGuideAction } from '@/state/ToursGuide/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

const STEP_COUNT = 4;

/** Tooltip for one step of the home tour. Once finished or skipped, the tour doesn't start again. */
export function HomeTourTooltip({
  currentStep: { order, text },
  isFirstStep,
  isLastStep,
  labels,
  handleNext,
  handlePrev,
  handleStop,
}: TourTooltipProps) {
  const dispatch = useDispatch();

  const end = (event: string) => () => {
    logEvent({ name: event });
    dispatch(SetTourGuideAction('FINISHED'));
    handleStop();
  };
  const finish = end('home_tourguide_finished');
  const skip = end('home_tourguide_skipped');

  useBackButton(isFirstStep ? skip : handlePrev);

  return (
    <View style={styles.card}>
      {/* On the web this role makes screen readers announce each new text. */}
      <Text role="status" style={styles.text}>
        {text}
      </Text>
      <Row style={styles.actions}>
        <Text style={styles.counter}>
          {order}
          <Text style={styles.slash}>/</Text>
          {STEP_COUNT}
        </Text>
        <TouchableDebounce style={styles.skip} onPress={skip}>
          <Text style={styles.bold}>{labels.skip}</Text>
        </TouchableDebounce>
        {!isFirstStep && (
          <Button
            accessibilityLabel={labels.previous}
            buttonStyle={styles.button}
            height={BUTTON_SIZE_PX}
            iconName="arrow_back"
            onPress={handlePrev}
          />
        )}
        <Button
          accessibilityLabel={isLastStep ? labels.finish : labels.next}
          buttonStyle={styles.button}
          height={BUTTON_SIZE_PX}
          iconName={
            isLastStep ? <Icon icon="check_outline" color={AppColors.primary_green} /> : <Icon icon="arrow_forward" />
          }
          onPress={isLastStep ? finish : handleNext}
        />
      </Row>
    </View>
  );
}

const BUTTON_SIZE_PX = 40;

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.primary_yellow,
    borderRadius: AppSpaces.S16,
    gap: AppSpaces.S12,
    padding: AppSpaces.S16,
  },
  text: { fontSize: FSize.S16 },
  actions: { gap: AppSpaces.S8 },
  counter: { flex: 1, fontSize: FSize.S16, fontWeight: 'bold' },
  slash: { color: AppColors.primary_green, fontSize: FSize.S16, fontWeight: 'bold' },
  skip: { height: BUTTON_SIZE_PX, justifyContent: 'center', paddingHorizontal: AppSpaces.S12 },
  bold: { fontWeight: 'bold' },
  button: { backgroundColor: AppColors.white, width: BUTTON_SIZE_PX },
});
