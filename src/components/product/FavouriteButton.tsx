/*
 * Draws a pill with a heart and a count, fully controlled by its props: a press only calls the
 * parent, and the heart changes when new props arrive.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Spinner } from '@/components/feedback/Spinner';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { countToString } from '@/utils/functional/texts';

export interface FavouriteButtonProps {
  isFavourite?: boolean;
  favouriteCount?: number;
  onFavouritePress: () => void;
  /** The seller sees the count but can't press it. */
  isOwner?: boolean;
  /**
   * Swaps the heart for a spinner and marks the button busy, while the count stays visible;
   * `disabled` depends on `isOwner` alone.
   */
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export function FavouriteButton(props: FavouriteButtonProps) {
  const { isFavourite, favouriteCount, onFavouritePress, isOwner, loading, containerStyle } = props;
  // Shared by the heart and the count, so the two change colour together.
  const color = isFavourite ? AppColors.primary_green : AppColors.black;
  const count = countToString(favouriteCount);
  // The label names what a press will do, not the current state: a favourite item reads 'Bỏ yêu
  // thích'. `loading || undefined` omits `aria-busy` when not loading, and the arrow function
  // keeps the press event from reaching `onFavouritePress`.
  return (
    <TouchableDebounce
      accessibilityLabel={`${isFavourite ? 'Bỏ yêu thích' : 'Yêu thích'}, ${count}`}
      aria-busy={loading || undefined}
      disabled={isOwner}
      hitSlop={HitSlop}
      style={[styles.pill, containerStyle]}
      onPress={() => onFavouritePress()}
    >
      {loading ? (
        <Spinner style={styles.spinner} />
      ) : (
        <Icon color={color} icon={isFavourite ? 'heart' : 'heart_outline'} />
      )}
      <Text numberOfLines={1} style={{ color }}>
        {count}
      </Text>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    flexDirection: 'row',
    gap: AppSpaces.S4,
    height: AppSpaces.S40,
    paddingHorizontal: AppSpaces.S8,
  },
  spinner: { width: AppSpaces.S24 },
});
