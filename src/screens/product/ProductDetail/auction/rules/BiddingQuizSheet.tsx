/*
 * Walks a bidder through one bottom sheet by means of a step counter: consent, an introduction,
 * one page per question, and a closing page whose button confirms. Pages move on by calling next,
 * which a question does only when answered correctly. The links and the confirmation hand their
 * callbacks to closeThen and leave the step as it is, while the title bar's button resets it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Text } from '@/components/DesignKit';
import { BottomSheet } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { type BiddingQuizQuestion, BiddingQuizQuestionPage } from './BiddingQuizQuestionPage';
import { BiddingStepIndicator } from './BiddingStepIndicator';
import { RulesConsent } from './RulesConsent';
import { RulesPage, RulesPicture } from './RulesPage';
import { type RulesSheetProps, useRulesSheet } from './useRulesSheet';

/**
 * Steps 0 and 1 come before the questions. With three questions, steps 2 to 4 show them, and step
 * 5, where questionIndex is 3, shows the closing page.
 */
const FIRST_QUESTION_STEP = 2;

/** The consent to the rules, then questions about them that must each be answered correctly. */
export function BiddingQuizSheet(props: RulesSheetProps & { data: BiddingQuizQuestion[] }) {
  const { ref, data, onPressConfirm, onRulePress, onSafetyPress } = props;
  const { sheetProps, close, closeThen } = useRulesSheet(ref, () => logEvent({ name: 'bidding_questions_show' }));
  const [step, setStep] = useState(0);
  const questionIndex = step - FIRST_QUESTION_STEP;
  // Undefined outside the questions, at index -2 or -1 before them and data.length after them,
  // which is what hides the indicator and the question page there.
  const question = data[questionIndex];

  // The event carries the number of the step being opened, not the one being left: the first press
  // logs '1'.
  const next = () => {
    setStep(step + 1);
    logEvent({ name: 'bidding_questions_step', params: { step: String(step + 1) } });
  };
  // The step stays on the closing page. With useJoining as the parent, the confirmation empties
  // the question list, which unmounts this sheet and drops its state.
  const finish = () => {
    closeThen(onPressConfirm);
    logEvent({ name: 'bidding_questions_finish' });
  };
  // Going back to step 0 makes the next opening start from the consent page, however many
  // questions were answered.
  const quit = () => {
    setStep(0);
    close();
  };

  return (
    <BottomSheet {...sheetProps}>
      <View>
        <SheetTitleBar title={questionIndex < 0 ? 'Luật đấu giá' : undefined} onPress={quit} />
        {question && <BiddingStepIndicator count={data.length} current={questionIndex} />}
      </View>
      {step === 0 && (
        <OpeningPage
          onNext={next}
          onRulePress={() => closeThen(onRulePress)}
          onSafetyPress={() => closeThen(onSafetyPress)}
        />
      )}
      {step === 1 && (
        <RulesPage buttonTitle="Bắt đầu" onPress={next}>
          <RulesPicture source={ImagesAsset.group_134} />
          <Text style={styles.centered}>
            Để chắc rằng bạn đã hiểu rõ về đấu giá trên Morvani, hãy bấm <Text style={styles.bold}>bắt đầu</Text> để trả
            lời một số câu hỏi sau đây.
          </Text>
        </RulesPage>
      )}
      {question && <BiddingQuizQuestionPage key={step} {...question} onNext={next} />}
      {questionIndex === data.length && (
        <RulesPage buttonTitle="Bắt đầu" onPress={finish}>
          <Text style={[styles.centered, styles.bold, styles.large]}>
            Bạn đã sẵn sàng tham gia đấu giá của Morvani rồi!
          </Text>
          <RulesPicture source={ImagesAsset.group_285} />
        </RulesPage>
      )}
    </BottomSheet>
  );
}

function OpeningPage({
  onNext,
  ...links
}: Pick<RulesSheetProps, 'onRulePress' | 'onSafetyPress'> & { onNext: () => void }) {
  // Belongs to this page, so moving on to step 1 discards the tick and a return to step 0 asks for
  // consent again.
  const [checked, setChecked] = useState(false);
  return (
    <RulesPage buttonTitle="Tiếp tục" disabled={!checked} onPress={onNext}>
      <RulesConsent
        {...links}
        checked={checked}
        guarantee="Mặt hàng này đã được Morvani đảm bảo, kiểm duyệt và chỉ chấp nhận thanh toán qua Morvani."
        onToggle={() => setChecked(!checked)}
      />
    </RulesPage>
  );
}

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  bold: { fontWeight: '700' },
  large: { fontSize: FSize.S20 },
});
