import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Thumbnail } from '@/components/media/Thumbnail';
import { Text, type TextProps } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export const FADE_IN_MS = 200;

/** Separates a card from the item rows around it. With `onPress` the whole card is a button. */
export function Card({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  return (
    <View style={styles.band}>
      {onPress ? (
        <TouchableDebounce style={styles.card} onPress={onPress}>
          {children}
        </TouchableDebounce>
      ) : (
        children
      )}
    </View>
  );
}

/** The box below a card's heading, with an optional thumbnail on the left. */
export function ThumbnailBox({ thumbnail, children }: { thumbnail?: string; children: ReactNode }) {
  return (
    <View style={styles.box}>
      {!!thumbnail && (
        <Thumbnail
          source={{ uri: thumbnail }}
          width={AppSpaces.S100}
          height="auto"
          borderRadius={0}
          transition={FADE_IN_MS}
          style={styles.image}
        />
      )}
      <View style={styles.body}>{children}</View>
    </View>
  );
}

export const GreyHeading = ({ style, ...text }: TextProps) => <Text {...text} style={[styles.heading, style]} />;

export const Note = (text: TextProps) => <Text numberOfLines={1} {...text} style={styles.note} />;

/** A row of avatars or a name, followed by a note. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

const styles = StyleSheet.create({
  band: {
    backgroundColor: AppColors.white,
    borderBottomWidth: AppSpaces.S8,
    borderColor: AppColors.tertiary_grey_3,
    borderTopWidth: AppSpaces.S8,
  },
  card: { gap: AppSpaces.S8, padding: AppSpaces.S16 },
  box: {
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    flexDirection: 'row',
    overflow: 'hidden',
  },
  // Grows when a long name makes the box taller.
  image: { backgroundColor: AppColors.tertiary_grey_3, minHeight: AppSpaces.S125 },
  // Sized so that three lines of text match the image's height.
  body: {
    flex: 1,
    gap: AppSpaces.S3,
    justifyContent: 'space-between',
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S8,
  },
  heading: { color: AppColors.tertiary_grey },
  note: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S12 },
  line: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8 },
});
