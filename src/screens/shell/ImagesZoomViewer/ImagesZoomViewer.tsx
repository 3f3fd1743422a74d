import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Close, Header, Text, Title } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ZoomablePictures } from './ZoomablePictures';

/** Pictures in full, one at a time. */
export function ImagesZoomViewer() {
  const { goBack } = useNavigation();
  // A link may open the screen without a picture: then the placeholder stands there.
  const { imageUrls = [''], activeIndex = 0, title, hideIndicator = false } = useParams<'ImagesZoomViewer'>();
  const { top } = useSafeAreaInsets();
  const [position, setPosition] = useState(activeIndex);
  const [isOpened, setOpened] = useState(false);
  useEffect(() => runAfterInteractions(() => setOpened(true)), []);

  if (!isOpened) {
    return <View />;
  }
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <ZoomablePictures imageUrls={imageUrls} position={position} onChangePosition={setPosition} onCancel={goBack} />
      <View style={[styles.band, { paddingTop: top }]}>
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black', overflow: 'hidden' },
  band: { backgroundColor: 'rgba(0,0,0, 0.5)', left: 0, position: 'absolute', right: 0, top: 0 },
  // A title of two lines makes it taller.
  header: {
    backgroundColor: AppColors.transparent,
    height: 'auto',
    minHeight: AppSpaces.S56,
    paddingVertical: AppSpaces.S4,
  },
  title: { color: AppColors.white },
  indicator: { color: AppColors.white, fontSize: FSize.S12, textAlign: 'center' },
});
