import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { ImagesAsset } from '@/assets/ImagesAsset';
import { Text } from '@/components/DesignKit';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useParams } from '@/hooks/navigation/useParams';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

/** Shows while the operator works on the backend. */
export function Maintaining() {
  const { title, message } = useParams<'Maintaining'>();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  useLeaveWhenOver();

  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + AppSpaces.S24, paddingBottom: bottom + AppSpaces.S24 },
      ]}
    >
      <Image source={iconsPNG.morvani_icon} style={styles.icon} />
      <Image
        source={ImagesAsset.maintaining_bg}
        resizeMode="contain"
        style={[styles.picture, { maxHeight: height * 0.48 }]}
      />
      {!!(title || message) && (
        <View style={styles.texts}>
          {!!title && (
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          )}
          {!!message && <Text style={styles.message}>{message}</Text>}
        </View>
      )}
    </ScrollView>
  );
}

/** Asks again whenever the user comes back to the app. */
function useLeaveWhenOver(): void {
  const [returns, setReturns] = useState(0);
  useAppStateChanged(({ current }) => {
    if (current === 'active') {
      setReturns(count => count + 1);
    }
  });

  useEffect(() => {
    if (!returns) {
      return;
    }
    let isShown = true;
    getFirebaseMaintaining().then(
      entry => isShown && entry?.maintaining === false && NavigationServices.resetRoot(),
      () => undefined,
    );
    return () => {
      // Who has left in the meantime may be in the middle of something.
      isShown = false;
    };
  }, [returns]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  content: {
    alignItems: 'center',
    flexGrow: 1,
    gap: AppSpaces.S24,
    justifyContent: 'space-evenly',
    paddingHorizontal: AppSpaces.S24,
  },
  icon: { height: 72, width: 72 },
  picture: { height: 340, width: 300, maxWidth: '100%' },
  texts: { gap: AppSpaces.S8 },
  title: { fontSize: FSize.S18, fontWeight: '700', textAlign: 'center' },
  message: { color: AppColors.tertiary_grey, textAlign: 'center' },
});
