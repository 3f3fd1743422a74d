import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppColors } from '@/theme/colors';

export interface PageProps extends ViewProps {
  /** Leaves the home indicator to the content, such as a list that scrolls behind it, or to the tab bar. */
  reachesBottom?: boolean;
}

/** A screen's white background, clear of the system bars. */
export function Page({ reachesBottom, style, ...others }: PageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View {...others} style={[styles.page, { paddingTop: top, paddingBottom: reachesBottom ? 0 : bottom }, style]} />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: AppColors.white, flex: 1 } });
