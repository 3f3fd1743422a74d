/*
 * Builds the two buttons that page through a comment list, one for newer and one for older
 * comments. Both come from one factory, so they differ only in title and icon and treat a load in
 * progress alike.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Spinner, Text } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface LoadButtonProps {
  /**
   * While set, presses are ignored and the spinner replaces the icon, so one page can't be asked
   * for twice from here.
   */
  loading?: boolean;
  onPress: () => void;
}

/**
 * Called at module level so that each button keeps one component identity; a call during rendering
 * would remount the button every time.
 */
const loadButton = (title: string, icon: IconName) =>
  function LoadButton({ loading, onPress }: LoadButtonProps) {
    return (
      <TouchableDebounce aria-busy={loading || undefined} disabled={loading} style={styles.row} onPress={onPress}>
        <Text style={styles.title}>{title}</Text>
        {loading ? <Spinner style={styles.spinner} /> : <Icon icon={icon} />}
      </TouchableDebounce>
    );
  };

export const LoadNewerCommentsButton = loadButton('Xem thêm bình luận mới', 'chevron_up');
export const LoadOlderCommentsButton = loadButton('Xem thêm bình luận cũ', 'chevron_down');

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S4,
    height: AppSpaces.S48,
    paddingHorizontal: AppSpaces.S16,
  },
  title: { color: AppColors.black, fontSize: FSize.S14, fontWeight: '600' },
  spinner: { width: AppSpaces.S24 },
});
