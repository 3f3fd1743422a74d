import { StyleSheet, View } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

const styles = StyleSheet.create({
  list: { paddingHorizontal: AppSpaces.S12 },
  footer: { height: AppSpaces.S60 },
});

/** What both tabs pass to their list. */
export const followListProps = {
  containerStyle: styles.list,
  ListFooterComponent: <View style={styles.footer} />,
};
