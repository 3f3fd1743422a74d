/*
 * Draws one permission as a pressable card with an icon, two texts and a mark at the end. It keeps
 * no state: the parent passes isAsking and isAnswered, and a press only calls onPress. The mark is
 * a spinner while the prompt is running and otherwise a checkbox that follows isAnswered.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Checkbox, Icon, Spinner, Text } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface PermissionRowProps {
  icon: IconName;
  title: string;
  description: string;
  isAsking: boolean;
  /**
   * Also true after a denial, so a checked row doesn't mean that the permission was granted.
   */
  isAnswered: boolean;
  onPress: () => void;
}

/**
 * The whole card is a single checkbox to a screen reader. Its label joins title and description,
 * and the aria props carry the state, so the visible mark is hidden there to avoid a second
 * announcement.
 */
export function PermissionRow({ icon, title, description, isAsking, isAnswered, onPress }: PermissionRowProps) {
  return (
    <TouchableDebounce
      accessibilityLabel={`${title}. ${description}`}
      accessibilityRole="checkbox"
      aria-busy={isAsking}
      aria-checked={isAnswered}
      onPress={onPress}
      style={[styles.row, isAnswered && styles.answered]}
    >
      <View style={styles.badge}>
        <Icon icon={icon} color={AppColors.primary_green} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.description}>{description}</Text>
      </View>
      <View aria-hidden style={styles.mark}>
        {isAsking ? <Spinner /> : <Checkbox accessibilityLabel={title} checked={isAnswered} />}
      </View>
    </TouchableDebounce>
  );
}

/**
 * The mark has a fixed width, so the texts don't move when the spinner replaces the checkbox.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    padding: AppSpaces.S12,
  },
  answered: { borderColor: AppColors.primary_green },
  badge: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  texts: { flex: 1 },
  title: { fontWeight: '700' },
  description: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  mark: { alignItems: 'center', width: AppSpaces.S20 },
});
