import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { ThreadPhotoGrid } from './ThreadPhotoGrid';

interface ThreadCardFrameProps {
  header: ReactNode;
  text: ReactNode;
  imageNames?: string[] | null;
  /** Stands in for the photos of a thread that has none. */
  noPhotos?: ReactNode;
  footer: ReactNode;
  /** A press anywhere but on the header's and the footer's buttons. */
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The layout that both kinds of threads share in a list. */
export function ThreadCardFrame({ header, text, imageNames, noPhotos, footer, onPress, style }: ThreadCardFrameProps) {
  return (
    // Screen readers can't reach the buttons inside a button, so for them only the middle opens the thread.
    <TouchableDebounce
      accessible={false}
      accessibilityRole={undefined}
      activeOpacity={0.8}
      focusable={false}
      style={[styles.card, style]}
      onPress={onPress}
    >
      <View style={styles.section}>{header}</View>
      <TouchableDebounce
        accessibilityLabel={text ? undefined : 'Xem bài viết'}
        activeOpacity={0.8}
        style={styles.content}
        onPress={onPress}
      >
        {!!text && <View style={styles.section}>{text}</View>}
        {imageNames?.length ? (
          // The photos cover the card's border.
          <View style={styles.photos}>
            <ThreadPhotoGrid imageNames={imageNames} />
          </View>
        ) : (
          noPhotos
        )}
      </TouchableDebounce>
      <View style={styles.section}>{footer}</View>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S12,
    overflow: 'hidden',
    paddingVertical: AppSpaces.S16,
  },
  section: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  content: { gap: AppSpaces.S12 },
  photos: { marginHorizontal: -1 },
});
