/*
 * Fills a camera screen with a message, a back button and a button that asks for access. Asking is
 * left to the parent, which must also take this view away once access is granted, since nothing
 * here follows the permission.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Back } from '@/components/buttons/Back';
import { Button } from '@/components/buttons/Button';
import { Header } from '@/components/headers/Header';
import { Text } from '@/components/text/Text';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** Replaces a camera screen while access isn't granted. */
export function CameraPermissionView({ accessPermisstionPress }: { accessPermisstionPress: () => void }) {
  const leave = useLeave();
  return (
    <SafeAreaView style={styles.screen}>
      <Header hideBottomSeparator leftComponent={<Back onPress={leave} />} />
      <View style={styles.body}>
        <Text>Máy ảnh chưa sẵn sàng truy cập</Text>
        <Button title="Cấp quyền truy cập" onPress={accessPermisstionPress} />
      </View>
    </SafeAreaView>
  );
}

/**
 * The body's bottom padding lifts the centred message above the middle of the space under the
 * header.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  body: { alignItems: 'center', flex: 1, gap: AppSpaces.S16, justifyContent: 'center', paddingBottom: AppSpaces.S56 },
});
