/*
 * Holds the pictures and texts of the rating dialog side by side, each as wide as the window, and
 * scrolls to the one that matches the step. The user can't drag the pages, so the `step` prop
 * alone moves them.
 */
import { useEffect, useRef } from 'react';
import { Image, ScrollView, StyleSheet, Text as Span, useWindowDimensions, View } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Text } from '@/components/DesignKit';
import type { RatingStep } from '@/state/RateApp/actions';
import { AppSpaces } from '@/theme/sizes';

/**
 * The order sets the positions: NOT_HAPPY lies at 1 and HAPPY at 2, so a satisfied user slides
 * past the apology on the way. `step` must be unique, as it serves as key and for the lookup.
 */
const pages = [
  {
    step: 'HAPPY_QUESTION',
    image: ImagesAsset.rate_request,
    sentence: 'Morvani xin bạn ít phút để đánh giá ứng dụng nhé. ',
    question: ' Bạn có hài lòng với ứng dụng Morvani không?',
  },
  {
    step: 'NOT_HAPPY',
    image: ImagesAsset.not_happy,
    sentence: 'Morvani thành thật xin lỗi vì đã khiến bạn có trải nghiệm không tốt. ',
    question: ' Bạn có thể vui lòng cho Morvani biết lý do tại sao không?',
  },
  {
    step: 'HAPPY',
    image: ImagesAsset.happy_app,
    sentence: 'Sự hài lòng của bạn là niềm vui cho đội ngũ phát triển Morvani. ',
    question: ' Bạn gửi đánh giá cho Morvani để nhiều người được trải nghiệm tốt giống bạn nhé!',
  },
];

/** Slides to the step's page, and stays where it is for a step without one. */
export function ReviewPages({ step }: { step?: RatingStep }) {
  const pager = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  // Gives -1 for a step without a page, such as NOT_RATE, and while there is no step yet.
  const index = pages.findIndex(page => page.step === step);

  // With a window 400 wide, HAPPY scrolls to 2 × 400 = 800. `width` is a dependency because a
  // rotation resizes the pages and would otherwise leave the pager between two of them.
  useEffect(() => {
    if (index >= 0) {
      pager.current?.scrollTo({ x: index * width, animated: true });
    }
  }, [index, width]);

  // All pages stay mounted, so `aria-hidden` keeps screen readers off those out of view. After a
  // closing step it hides them all, although the last one remains visible.
  return (
    <ScrollView ref={pager} horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false}>
      {pages.map(page => (
        <View key={page.step} aria-hidden={page.step !== step} style={[styles.page, { width }]}>
          <Image resizeMode="contain" source={page.image} style={styles.image} />
          <Text style={styles.text}>
            {page.sentence}
            <Span style={styles.question}>{page.question}</Span>
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: AppSpaces.S16 },
  image: { height: AppSpaces.S184, width: '90%' },
  text: { marginHorizontal: AppSpaces.S24, textAlign: 'center' },
  question: { fontWeight: '600' },
});
