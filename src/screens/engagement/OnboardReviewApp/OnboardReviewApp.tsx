/*
 * Asks in a bottom sheet whether the user is satisfied and follows the answer. The current step
 * lives in the store: it selects the page in `ReviewPages` and the buttons from `answers`. A press
 * stores the next step, and the sheet closes once that step has no buttons of its own. Anything to
 * open afterwards waits until the sheet has had time to go.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { Button, Row, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { type RatingStep, ResetStateAction, UpdateStepRatingAction } from '@/state/RateApp/actions';
import { stepRatingSelector } from '@/state/selectors';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { ReviewPages } from './ReviewPages';
import { showRateInapp } from './showRateInapp';

/**
 * One button. Without a `step` it just closes the sheet; `afterClosing` runs a moment after the
 * press.
 */
interface Answer {
  title: string;
  step?: RatingStep;
  afterClosing?: () => void;
}

/**
 * Counted from the press, and it has to cover the closing of the sheet. If shortened, the review
 * or the feedback form could open while the sheet is still leaving.
 */
const CLOSE_ANIMATION_MS = 350;

/** The buttons under each page, from left to right. */
const answers: Partial<Record<RatingStep, Answer[]>> = {
  HAPPY_QUESTION: [
    { title: 'Không', step: 'NOT_HAPPY' },
    { title: 'Tôi hài lòng', step: 'HAPPY' },
  ],
  HAPPY: [
    { title: 'Để sau', step: 'NOT_RATE' },
    { title: 'Đồng ý', step: 'AGREE_RATE', afterClosing: showRateInapp },
  ],
  NOT_HAPPY: [
    { title: 'Để sau', step: 'NOT_FEEDBACK' },
    { title: 'Đồng ý', step: 'AGREE_FEEDBACK', afterClosing: () => NavigationServices.navigate('SendFeedback') },
  ],
};

/** Leads a satisfied user to the store's review, and an unsatisfied one to the feedback form. */
export function OnboardReviewApp() {
  const stepRating = useSelector(stepRatingSelector.selector, stepRatingSelector.equalityFn);
  const dispatch = useDispatch();
  const leave = useLeave();
  const { bottom } = useSafeAreaInsets();

  // A layout effect sets the first step before anything is painted, so the fallback button "Đóng"
  // doesn't flash up. The cleanup resets the state, so the next opening doesn't start from an old
  // step; `void` keeps the cleanup from returning the action.
  useLayoutEffect(() => {
    dispatch(UpdateStepRatingAction('HAPPY_QUESTION'));
    return () => void dispatch(ResetStateAction());
  }, [dispatch]);

  // "Tôi hài lòng" stores HAPPY, which has an entry in `answers`, so the sheet stays for the next
  // page. "Để sau" then stores NOT_RATE, which has none, so it leaves.
  function answer({ step, afterClosing }: Answer) {
    if (step) {
      dispatch(UpdateStepRatingAction(step));
    }
    if (!step || !answers[step]) {
      leave();
    }
    // The timer isn't tied to the component, because the sheet is normally unmounted by the time
    // it fires. Clearing it on unmount would lose the review and the feedback form.
    if (afterClosing) {
      setTimeout(afterClosing, CLOSE_ANIMATION_MS);
    }
  }

  // Applies before the first step is set and after a closing step such as AGREE_RATE. The single
  // button has no `step`, so `answer` only leaves.
  const buttons = (stepRating && answers[stepRating]) ?? [{ title: 'Đóng' }];
  return (
    <View accessibilityViewIsModal style={styles.backdrop}>
      <View style={[styles.card, { paddingBottom: bottom }]}>
        <Text accessibilityRole="header" style={styles.title}>
          Đánh giá ứng dụng Morvani
        </Text>
        <ReviewPages step={stepRating} />
        <Row style={styles.buttons}>
          {buttons.map((button, index) => (
            <Button
              // By position, so that a double tap doesn't also answer the next page.
              key={index}
              {...(index === buttons.length - 1 ? filled : outlined)}
              height={AppSpaces.S40}
              title={button.title}
              onPress={() => answer(button)}
            />
          ))}
        </Row>
      </View>
    </View>
  );
}

/**
 * Has to stand above the style sheet and `filled`, which read it while the module loads.
 */
const { secondary } = AppTheme.colors;

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.3)', flex: 1, justifyContent: 'flex-end' },
  card: { backgroundColor: AppColors.white, borderTopLeftRadius: AppSpaces.S32, borderTopRightRadius: AppSpaces.S32 },
  title: { fontSize: AppTheme.fontSize.h1, fontWeight: '700', margin: AppSpaces.S20, textAlign: 'center' },
  buttons: { gap: AppSpaces.S12, margin: AppSpaces.S16 },
  button: { borderColor: secondary, flex: 1 },
  filledTitle: { color: AppColors.white },
  outlinedTitle: { color: secondary },
});

/**
 * These two follow `styles` because they read it at once. The last button gets `filled`, so a lone
 * "Đóng" is filled as well.
 */
const filled = { buttonColor: secondary, buttonStyle: styles.button, titleStyle: styles.filledTitle };
const outlined = { type: 'outline', buttonStyle: styles.button, titleStyle: styles.outlinedTitle } as const;
