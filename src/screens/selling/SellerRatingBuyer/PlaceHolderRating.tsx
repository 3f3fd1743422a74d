/*
 * Stands in for the rating form while that can't be shown yet, with blank shapes for the title,
 * the picture, the name, the question, the badges and the button. It takes no props and keeps no
 * state, so the parent simply swaps it for the form.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { BADGE_SIZE_PX } from './BadgeRatingList';

/**
 * Each cell is 25% wide and the row wraps, so 8 cells make two rows of four.
 */
const BADGE_COUNT = 8;

export function PlaceHolderRating() {
  // The skeleton fills the screen without a header of its own, so it has to keep clear of the
  // system bars itself.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <PlaceHolderShine style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <PlaceHolderLineItem style={styles.title} />
      <PlaceHolderMedia isRound size={138} />
      <PlaceHolderLineItem style={styles.name} />
      <PlaceHolderLineItem style={styles.question} />
      <View style={styles.badges}>
        {Array.from({ length: BADGE_COUNT }, (_, index) => (
          <View key={index} style={styles.badge}>
            <PlaceHolderMedia isRound size={BADGE_SIZE_PX} />
            <PlaceHolderLineItem style={styles.badgeName} />
          </View>
        ))}
      </View>
      <PlaceHolderLineItem style={styles.button} />
    </PlaceHolderShine>
  );
}

/**
 * The blocks have fixed heights, and space-evenly shares out whatever height is left between them.
 */
const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: AppColors.white, flex: 1, justifyContent: 'space-evenly' },
  title: { height: 20, width: 150 },
  name: { height: 30, width: 280 },
  question: { height: 50, width: 300 },
  badges: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', rowGap: AppSpaces.S16 },
  badge: { alignItems: 'center', gap: AppSpaces.S8, width: '25%' },
  badgeName: { height: 22, width: 80 },
  button: { height: 60, width: 200 },
});
