/*
 * Shows one centred notice saying that the feature was removed and will return when its
 * replacement is ready. It takes no props, loads nothing and offers no controls.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export function BiddingComments() {
  return (
    <SafeAreaView style={styles.screen}>
      <Text style={styles.notice}>Chức năng đã bị xoá. Chờ comment mới của Morvani hoàn thành mới show được.</Text>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1, justifyContent: 'center' },
  notice: { padding: AppSpaces.S32, textAlign: 'center' },
});
