/*
 * Shows a group's picture and title as a small pressable chip.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Avatar } from '@/components/people/Avatar';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface ThreadGroupRowProps {
  /** The group's title. */
  name?: string;
  /** A whole link. */
  thumbnail?: string;
  onPress?: () => void;
}

/** The group that a thread stands in; nothing if it has none. */
export const ThreadGroupRow = memo(function ThreadGroupRow({ name, thumbnail, onPress }: ThreadGroupRowProps) {
  // The name alone decides: without it, or with an empty one, even a given thumbnail is not drawn.
  // ThreadCard relies on this and passes the group's title unchecked.
  return name ? (
    <TouchableDebounce style={styles.chip} onPress={onPress}>
      <Avatar size="small" source={{ uri: thumbnail }} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </TouchableDebounce>
  ) : null;
});

/**
 * Aligning to the start keeps the chip as wide as its content instead of stretching it. The
 * maximum width and the shrinking name then cut a long title off at the parent's edge.
 */
const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    height: AppSpaces.S32,
    maxWidth: '100%',
    paddingLeft: AppSpaces.S4,
    paddingRight: AppSpaces.S12,
  },
  name: { flexShrink: 1, fontSize: FSize.S12 },
});
