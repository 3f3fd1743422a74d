import { StyleSheet, View } from 'react-native';

import { Spinner } from '@/components/Spinner';
import { AppColors } from '@/theme/colors';

/** Shows while it isn't known yet which screens come. */
export function Blank() {
  return (
    <View style={styles.screen}>
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.white },
});
