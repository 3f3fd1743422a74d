/*
 * Shows one quiz question as a page that slides in from the right, with its answers as radio
 * buttons above a single button. Pressing that button with the right answer chosen calls onNext;
 * with a wrong one it reveals the guide and scrolls down to it. The choice and the failure live in
 * component state, so the parent has to mount a fresh page for each question, as BiddingQuizSheet
 * does with its key.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { SlateViewer } from '@/components/text/SlateViewer';
import type { SlateValue } from '@/models/SlateValue';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { numToSSColumn } from '@/utils/formatting';

import { RulesPage } from './RulesPage';

export interface BiddingQuizQuestion {
  question: SlateValue;
  answers?: string[];
  /** An index into `answers`. */
  correctAnswer?: number;
  /** Shown after a wrong answer. */
  guide?: string;
  /**
   * Matched to `answers` by index; an answer without an entry here is drawn without a note.
   */
  answersNotes?: string[];
}

const SLIDE_MS = 300;

/**
 * The questions come from remote config and their fields aren't checked on loading, so anything
 * but an array counts as empty here instead of breaking the map over the answers.
 */
const listOf = (texts?: string[]) => (Array.isArray(texts) ? texts : []);

export function BiddingQuizQuestionPage(props: BiddingQuizQuestion & { onNext: () => void }) {
  const { question, answers, correctAnswer, guide, answersNotes, onNext } = props;
  const [chosen, setChosen] = useState<number>();
  // Stays true once set. After the first wrong press the notice hides while the right answer is
  // selected and comes back at once if a wrong one is picked.
  const [hasFailed, setFailed] = useState(false);
  const isRight = chosen === correctAnswer;
  const page = useRef<ScrollView>(null);

  // On the first refusal the notice isn't rendered yet, so this scroll can't reach it, and the
  // notice's onLayout scrolls again once it has a size. When a later refusal finds the notice
  // already laid out, the call in refuse does the work.
  const showReason = () => page.current?.scrollToEnd();
  const refuse = () => {
    setFailed(true);
    showReason();
  };

  const { width } = useWindowDimensions();
  // Created once per mount, a full window width to the right. A later change of width, such as a
  // rotation, doesn't move the page.
  const [translateX] = useState(() => new Animated.Value(width));
  useEffect(() => {
    Animated.timing(translateX, { toValue: 0, duration: SLIDE_MS, useNativeDriver: true }).start();
  }, [translateX]);

  return (
    <Animated.View style={[styles.fill, { transform: [{ translateX }] }]}>
      <RulesPage ref={page} buttonTitle="Tiếp tục" disabled={chosen === undefined} onPress={isRight ? onNext : refuse}>
        <View style={styles.question}>
          <SlateViewer document={question} />
        </View>
        {listOf(answers).map((answer, index) => (
          <BiddingQuizAnswer
            key={index}
            isChosen={index === chosen}
            note={listOf(answersNotes)[index]}
            text={`${numToSSColumn(index + 1)}. ${answer}`}
            onPress={() => setChosen(index)}
          />
        ))}
        {hasFailed && !isRight && (
          <Row
            alignItems="flex-start"
            bg={AppColors.secondary_pink}
            borderRadius="md"
            role="alert"
            style={styles.wrong}
            onLayout={showReason}
          >
            <Icon color={null} icon={iconsPNG.ic_close_red} />
            <View style={styles.fill}>
              <Text style={styles.verdict}>Không chính xác.</Text>
              <Text style={styles.guide}>{guide}</Text>
            </View>
          </Row>
        )}
      </RulesPage>
    </Animated.View>
  );
}

interface BiddingQuizAnswerProps {
  text: string;
  note?: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The page holds the choice; this only reflects isChosen and reports presses. The note is visible
 * whether or not the answer is chosen.
 */
function BiddingQuizAnswer({ text, note, isChosen, onPress }: BiddingQuizAnswerProps) {
  return (
    <TouchableDebounce
      noDebounce
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={[styles.answer, isChosen && styles.chosen]}
      onPress={onPress}
    >
      <Text>{text}</Text>
      {!!note && <Text style={styles.note}>{note}</Text>}
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  question: { alignItems: 'center', paddingVertical: AppSpaces.S12 },
  answer: {
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 2,
    padding: AppSpaces.S14,
  },
  chosen: { borderColor: AppColors.black },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  wrong: { gap: AppSpaces.S8, padding: AppSpaces.S16 },
  verdict: { color: AppColors.red, fontWeight: '700' },
  guide: { color: AppColors.red, fontSize: FSize.S12 },
});
