/*
 * Renders the row of dots under the texts and reports the index of a pressed dot, leaving the
 * scrolling to its parent.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import type { IntroSlide } from '@/state/AuthPersistent/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface IntroPaginationProps {
  introList: IntroSlide[];
  /**
   * An index into introList, not the carousel's endless page number.
   */
  activeSlide: number;
  /**
   * Receives a slide index too. Intro adds it to the first page of the current round, so on page 5
   * of 4 slides a press on dot 0 leads to page 4.
   */
  onPress: (slide: number) => void;
}

/** One dot per slide; no dots for a single slide. */
export function IntroPagination({ introList, activeSlide, onPress }: IntroPaginationProps) {
  // The row is rendered even without dots, because the footer spaces its children apart and would
  // otherwise move the button to the left.
  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {introList.length > 1 &&
        introList.map((_, index) => (
          <TouchableDebounce
            key={index}
            accessibilityLabel={`Trang ${index + 1} trên ${introList.length}`}
            accessibilityRole="tab"
            aria-selected={index === activeSlide}
            onPress={() => onPress(index)}
            style={styles.target}
          >
            <View style={[styles.dot, index === activeSlide && styles.active]} />
          </TouchableDebounce>
        ))}
    </View>
  );
}

/**
 * The padding belongs to the target instead of the dot, which makes the area that takes a press
 * larger than the visible dot.
 */
const styles = StyleSheet.create({
  // Aligns the first dot with the text above.
  row: { flexDirection: 'row', marginLeft: -AppSpaces.S4 },
  target: { paddingHorizontal: AppSpaces.S4, paddingVertical: AppSpaces.S16 },
  dot: {
    width: AppSpaces.S8,
    height: AppSpaces.S8,
    borderRadius: AppSpaces.S4,
    backgroundColor: AppColors.tertiary_grey,
  },
  active: { backgroundColor: AppColors.primary_green },
});
