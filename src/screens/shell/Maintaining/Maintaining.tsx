/*
 * Shows the title and message from the route params, leaving out whichever is empty, and closes
 * itself once maintenance is over. Each resume raises a counter, the counter's effect reads the
 * status, and an explicit false resets the navigation root. Nothing on the screen can be pressed
 * to leave it.
 */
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

/** Shown while the backend is under maintenance. */
export function Maintaining() {
  const { title, message } = useParams<'Maintaining'>();
  const { top, bottom } = useSafeAreaInsets();
  // Caps the picture at 48% of the window: at a height of 600 it gets 288 instead of its full 340.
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
        style={[styles.image, { maxHeight: height * 0.48 }]}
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

/** Checks the maintenance status again each time the app resumes. */
function useLeaveWhenOver(): void {
  // A counter rather than a flag, because each resume must change the state for the effect to run
  // again.
  const [resumeCount, setResumeCount] = useState(0);
  useAppStateChanged(({ current }) => {
    if (current === 'active') {
      setResumeCount(count => count + 1);
    }
  });

  useEffect(() => {
    // Zero means that the app has not resumed since the screen opened, so mounting alone reads
    // nothing.
    if (!resumeCount) {
      return;
    }
    // Each run has its own flag. The cleanup also runs before the next check, so when two resumes
    // overlap only the latest read can reset navigation.
    let isCurrent = true;
    // A missing entry or a failed read proves nothing about the end of maintenance, so both keep
    // the screen open until the next resume tries again.
    getFirebaseMaintaining().then(
      entry => isCurrent && entry?.maintaining === false && NavigationServices.resetRoot(),
      () => undefined,
    );
    return () => {
      // A late response must not reset navigation after the user has left this screen.
      isCurrent = false;
    };
  }, [resumeCount]);
}

/**
 * With flexGrow, short content spreads over the full height, while longer content can still
 * scroll.
 */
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
  image: { height: 340, width: 300, maxWidth: '100%' },
  texts: { gap: AppSpaces.S8 },
  title: { fontSize: FSize.S18, fontWeight: '700', textAlign: 'center' },
  message: { color: AppColors.tertiary_grey, textAlign: 'center' },
});
