/*
 * Shows images over the whole screen under a half-transparent header with the title and a counter.
 * The position lives here: `ZoomableImages` gets it and reports changes through `setPosition`,
 * which also moves the counter. Closing by the cross and cancelling from the images both run
 * `goBack`.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Close, Header, Text, Title } from '@/components/DesignKit';
import { ZoomableImages } from '@/components/media/ZoomableImages/ZoomableImages';
import { useParams } from '@/hooks/navigation/useParams';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** Full-screen image viewer. */
export function ImagesZoomViewer() {
  const { goBack } = useNavigation();
  // A link may open this screen without images; the placeholder is shown then.
  const { imageUrls = [''], activeIndex = 0, title, hideIndicator = false } = useParams<'ImagesZoomViewer'>();
  // Used as padding inside the overlay, so that its dark ground reaches the top edge while the
  // header starts below the status bar.
  const { top } = useSafeAreaInsets();
  // Counts from 0, so 2 of five images reads '3/5'. `activeIndex` matters only at mount.
  const [position, setPosition] = useState(activeIndex);
  const [isOpened, setOpened] = useState(false);
  // What `runAfterInteractions` returns becomes the effect's cleanup.
  useEffect(() => runAfterInteractions(() => setOpened(true)), []);

  // Keeps the images from mounting while the opening transition still runs.
  if (!isOpened) {
    return <View />;
  }
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <ZoomableImages imageUrls={imageUrls} position={position} onChangePosition={setPosition} onCancel={goBack} />
      <View style={[styles.headerOverlay, { paddingTop: top }]}>
        <Header
          leftComponent={<Close tintColor={AppColors.white} onPress={goBack} />}
          centerComponent={
            <>
              {!!title && <Title style={styles.title}>{title}</Title>}
              {!hideIndicator && (
                <Text style={styles.indicator}>
                  {position + 1}/{imageUrls.length}
                </Text>
              )}
            </>
          }
          centerComponentFlex={5}
          hideBottomSeparator
          style={styles.header}
        />
      </View>
    </View>
  );
}

/**
 * The overlay is absolute and comes after the images, so it lies on top of them without taking any
 * of their height.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black', overflow: 'hidden' },
  headerOverlay: { backgroundColor: 'rgba(0,0,0, 0.5)', left: 0, position: 'absolute', right: 0, top: 0 },
  // Grows to fit a two-line title.
  header: {
    backgroundColor: AppColors.transparent,
    height: 'auto',
    minHeight: AppSpaces.S56,
    paddingVertical: AppSpaces.S4,
  },
  title: { color: AppColors.white },
  indicator: { color: AppColors.white, fontSize: FSize.S12, textAlign: 'center' },
});
