/*
 * Leads a viewer from the join button to the BiddingConfirmInformation screen. startJoin goes
 * through whenVerified to openNextStep, which heads straight for the receipt if the viewer has
 * joined or accepted the rules, and otherwise opens the quiz when it is mounted or the plain rules
 * when not. The questions load from remote config on mount, and a failed load leaves the plain
 * rules in use.
 */
import { useEffect, useRef, useState } from 'react';

import { useLocaleGate } from '@/components/locale/useLocaleGate';
import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import { openRuleThread } from '@/flows/community/openRuleThread';
import type { ProductDetailModel } from '@/models/products';
import { toReceiptInfo } from '@/models/ReceiptInfo';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import {
  confirmUseAppRemoteConfigService,
  getAppRemoteConfigService,
  KEY_DATA_MAKE_KNOW_BIDDING,
} from '@/services/remoteConfig/remoteConfig';
import { NavigationServices } from '@/utils/NavigationServices';

import type { BiddingQuizQuestion } from './rules/BiddingQuizQuestionPage';
import { BiddingQuizSheet } from './rules/BiddingQuizSheet';
import { BiddingRulesSheet } from './rules/BiddingRulesSheet';

const ignore = () => {};
const links = {
  onRulePress: () => openRuleThread('biddingRule'),
  onSafetyPress: () => openRuleThread('safetyPaymentRule'),
};

async function loadQuiz(): Promise<BiddingQuizQuestion[]> {
  const { data } = await getAppRemoteConfigService(KEY_DATA_MAKE_KNOW_BIDDING);
  // The value may arrive as JSON text or already parsed. Malformed text throws, which rejects this
  // promise; the hook ignores that and keeps its empty list.
  const questions: unknown = typeof data === 'string' ? JSON.parse(data) : data;
  // A null entry would leave its step of the quiz with no page, and so no button to go on.
  return Array.isArray(questions) ? questions.filter(Boolean) : [];
}

/** The way into an auction: a verified district, the rules or the quiz, then the receipt. Render `joinSheets`. */
export function useJoining({ product, seller }: Pick<ProductDetailModel, 'product' | 'seller'>) {
  const { whenVerified, verificationSheet } = useLocaleGate();
  const rulesSheet = useRef<BottomSheetRef>(null);
  const quizSheet = useRef<BottomSheetRef>(null);
  // Lasts as long as the component, so coming back from the receipt and pressing join again skips
  // the rules. A ref is enough because nothing rendered depends on it.
  const hasAcceptedRules = useRef(false);
  const [questions, setQuestions] = useState<BiddingQuizQuestion[]>([]);
  useEffect(() => void loadQuiz().then(setQuestions, ignore), []);

  const openReceipt = () => {
    hasAcceptedRules.current = true;
    NavigationServices.navigate('BiddingConfirmInformation', {
      formStatusParam: 'EDIT',
      receiptInfo: toReceiptInfo({ product, seller }),
    });
  };

  const finishQuiz = () => {
    // Not awaited: the receipt opens even if this confirmation fails.
    confirmUseAppRemoteConfigService(KEY_DATA_MAKE_KNOW_BIDDING).catch(ignore);
    // Unmounts the quiz sheet, as it is rendered only while there are questions.
    setQuestions([]);
    openReceipt();
  };

  const openNextStep = useLatestCallback(() => {
    if (product.biddingInfo?.isJoined || hasAcceptedRules.current) {
      openReceipt();
    } else {
      // The quiz ref is null unless isJoined is exactly false and questions have arrived, and then
      // the rules sheet opens instead.
      (quizSheet.current ?? rulesSheet.current)?.open();
    }
  });

  const joinSheets = (
    <>
      {verificationSheet}
      <BiddingRulesSheet ref={rulesSheet} {...links} onPressConfirm={openReceipt} />
      {product.biddingInfo?.isJoined === false && questions.length > 0 && (
        <BiddingQuizSheet ref={quizSheet} {...links} data={questions} onPressConfirm={finishQuiz} />
      )}
    </>
  );
  return { startJoin: () => whenVerified(openNextStep), joinSheets };
}
