import { useRef } from 'react';
import { Image, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Back, Button, Header, Text, Title } from '@/components/DesignKit';
import { useLocationAccessChanged } from '@/hooks/locale/useLocationAccessChanged';
import { readLocationAccess } from '@/hooks/locale/useLocationPermission';
import { useParams } from '@/hooks/navigation/useParams';
import { openSettings } from '@/platform/permissions/permissions';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

/** Explains how to grant location access, and goes back automatically once it is granted. */
export function OnBoardingLocationPermission2() {
  const { onPermissionChange } = useParams<'OnBoardingLocationPermission2'>();
  const isDone = useRef(false);
  useLocationAccessChanged(async () => {
    const access = await readLocationAccess();
    if (access === 'granted' && !isDone.current) {
      isDone.current = true;
      onPermissionChange?.(access);
      NavigationServices.goBack();
    }
  });

  return (
    <SafeAreaView style={styles.screen}>
      <Header
        centerComponent={<Title>Quyền truy cập vị trí</Title>}
        leftComponent={<Back onPress={NavigationServices.goBack} />}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text}>
          Morvani cần xác định vị trí để hỗ trợ bạn mua/bán hàng tốt hơn. Vui lòng làm theo các bước:
        </Text>
        <View accessibilityLabel={steps.label} accessible role="img" style={styles.square}>
          <Image resizeMode="contain" source={steps.image} style={styles.image} />
        </View>
        <Button
          buttonStyle={styles.button}
          onPress={() => openSettings().catch(() => undefined)}
          title="Mở quyền truy cập"
        />
      </ScrollView>
    </SafeAreaView>
  );
}

const steps =
  Platform.OS === 'ios'
    ? { image: ImagesPNG.location_ios, label: 'Chọn Vị trí, chọn Khi dùng ứng dụng, quay lại Morvani' }
    : { image: ImagesPNG.location_android, label: 'Chọn Quyền, chọn Vị trí, chọn Cho phép' };

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  content: { flexGrow: 1, paddingBottom: AppSpaces.S24 },
  text: { margin: AppSpaces.S16, marginBottom: 0, textAlign: 'center' },
  square: { aspectRatio: 1, width: '100%' },
  image: { height: '100%', width: '100%' },
  button: { marginHorizontal: AppSpaces.S16 },
});
