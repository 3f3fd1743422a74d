/*
 * Explains voice pitches in a bottom sheet, with a carousel of pictures, a text and a button that
 * closes it. The sheet's owner opens it through the ref; the content is a component of its own
 * that knows nothing of the sheet and only calls back to close. Both take the picture's size from
 * one hook, so the sheet's height follows from what is drawn in it.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, Text } from '@/components/DesignKit';
import { Carousel } from '@/components/lists/Carousel';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * The list is fixed, so an index can serve as the key of a slide.
 */
const PICTURES = [ImagesPNG.audio_shoud_know, ImagesPNG.audio_shoud_know_2];
const PICTURE_RATIO = 0.675;
/**
 * Room for the title, text and button. It isn't measured, so a longer text needs a larger number
 * here.
 */
const BELOW_PICTURE_PX = 200;
const SLIDE_INTERVAL_MS = 3000;

/**
 * Follows the window's width, also when that changes. With 64 px taken off, a window of 375 gives
 * a picture of 311 by about 210, and the sheet then asks for about 410.
 */
function usePictureSize() {
  const width = useWindowDimensions().width - AppSpaces.S64;
  return { width, height: PICTURE_RATIO * width };
}

export function AudioShoudKnow({ ref }: { ref?: Ref<BottomSheetRef> }) {
  const sheet = useRef<BottomSheetRef>(null);
  const { bottom } = useSafeAreaInsets();
  const height = useSheetHeight(usePictureSize().height + BELOW_PICTURE_PX);
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));

  return (
    <BottomSheet ref={sheet} height={height}>
      <VoicePitchIntro onClose={close} />
      <View style={{ height: bottom }} />
    </BottomSheet>
  );
}

/** Explains what a voice pitch is good for. */
export function VoicePitchIntro({ onClose }: { onClose: () => void }) {
  // Each slide is as wide as the window and centres its narrower picture. The carousel steps by
  // the same width; if the two differed, the pictures would drift further off centre with each
  // slide.
  const { width } = useWindowDimensions();
  const picture = usePictureSize();
  return (
    <>
      <SheetTitleBar title="Tăng sức hút cho mặt hàng" titleStyle={styles.title} onPress={onClose} />
      <View style={styles.body}>
        <View style={{ height: picture.height }}>
          <Carousel step={width} interval={SLIDE_INTERVAL_MS} rewinds>
            {PICTURES.map((source, index) => (
              <View key={index} style={[styles.slide, { width }]}>
                <Image source={source} style={[styles.picture, picture]} />
              </View>
            ))}
          </Carousel>
        </View>
        <Text style={styles.text}>
          {'Tăng sự thu hút và trải nghiệm độc nhất cho mặt hàng của bạn đến người mua '}
          <Text style={styles.bold}>bằng giọng rao.</Text>
        </Text>
        <Button title="Tôi đã hiểu" buttonStyle={styles.button} onPress={onClose} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: AppSpaces.S32 },
  body: { flexGrow: 1, justifyContent: 'space-between', paddingTop: AppSpaces.S16 },
  slide: { alignItems: 'center' },
  picture: { borderRadius: AppSpaces.S16 },
  text: {
    color: AppColors.tertiary_grey,
    fontSize: FSize.S12,
    marginHorizontal: AppSpaces.S16,
    marginTop: AppSpaces.S16,
    textAlign: 'center',
  },
  bold: { fontSize: FSize.S12, fontWeight: '700' },
  button: { margin: AppSpaces.S16 },
});
