/*
 * Draws a button in the shape of a text field with a send icon; nothing can be typed into it, and
 * a press only calls `onPress`.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface WriteCommentPillProps {
  title: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** Looks like the composer, and leads to it. */
export function WriteCommentPill({ title, style, onPress }: WriteCommentPillProps) {
  // The wrapper calls `onPress` without arguments, so the press event never reaches a handler that
  // takes an optional parameter.
  return (
    <TouchableDebounce style={[styles.pill, style]} onPress={() => onPress()}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Icon color={AppColors.tertiary_grey} icon="send" />
    </TouchableDebounce>
  );
}

/**
 * The title takes the free width, which holds the icon at the right edge.
 */
const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S24,
    flexDirection: 'row',
    height: AppSpaces.S48,
    paddingLeft: AppSpaces.S16,
    paddingRight: AppSpaces.S12,
  },
  title: { color: AppColors.tertiary_grey, flex: 1 },
});
