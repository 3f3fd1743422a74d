/*
 * Draws a titled row that ends in a chevron, or in a spinner while loading.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Spinner, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface ShowMoreCommentsProps {
  title: string;
  loading?: boolean;
  /** Without it the row is only shown. */
  onPress?: () => void;
}

/** The row that loads further comments or replies. */
export function ShowMoreComments({ title, loading, onPress }: ShowMoreCommentsProps) {
  // `loading` alone does not disable the row, so the caller has to ignore repeated presses, as
  // `loadReplies` does. When not loading, `aria-busy` is left undefined rather than false.
  return (
    <TouchableDebounce aria-busy={loading || undefined} disabled={!onPress} style={styles.row} onPress={onPress}>
      <Text style={styles.title}>{title}</Text>
      {loading ? (
        <Spinner color={AppColors.tertiary_grey} />
      ) : (
        <Icon color={AppColors.tertiary_grey} icon="chevron_down" size="small" />
      )}
    </TouchableDebounce>
  );
}

/**
 * The negative margin pulls the row up into the gap that a bubble leaves below itself.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: AppSpaces.S4,
    height: AppSpaces.S32,
    marginTop: -AppSpaces.S6,
    paddingHorizontal: AppSpaces.S16,
  },
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S12, fontWeight: '600' },
});
