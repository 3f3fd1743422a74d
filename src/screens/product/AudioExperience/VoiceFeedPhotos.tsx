/*
 * Shows an item's photos in an automatic carousel sized to the space left on the card. The layout
 * callback stores the free height, from which the photo size and the carousel step are derived,
 * and each snap updates `current`, which decides how many thumbnails are mounted.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Thumbnail } from '@/components/DesignKit';
import { Carousel } from '@/components/lists/Carousel';
import { ActualPhotoBadge } from '@/components/product/ActualPhotoBadge';
import type { ImageProductDetailModel } from '@/models/products';
import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { photoLinkOf } from '@/utils/functional/imageLinks';

interface VoiceFeedPhotosProps {
  images: ImageProductDetailModel[];
  width: number;
}

/**
 * Height divided by width.
 */
const PHOTO_RATIO = 1.25;
/**
 * The least total width left beside the photo, 32 on either side.
 */
const SIDES_PX = 64;
const GAP_PX = 12;
const SLIDE_INTERVAL_MS = 3000;

/** Fills the height that the card leaves. The current photo is centred, and its neighbours show at the edges. */
export const VoiceFeedPhotos = memo(function VoiceFeedPhotos({ images, width }: VoiceFeedPhotosProps) {
  // Stays 0 until the first layout, and nothing is drawn before that.
  const [areaHeight, setAreaHeight] = useState(0);
  // Thumbnails mount up to two places beyond this one: at 0, photos 0 to 2 are loaded and the rest
  // wait.
  const [current, setCurrent] = useState(0);
  // With a width of 390 the cap is 1.25 * 326 = 407.5. An area 500 high gives a photo of 326 x
  // 407.5, and an area 300 high gives 240 x 300.
  const height = Math.min(areaHeight, PHOTO_RATIO * (width - SIDES_PX));
  const photo = { width: height / PHOTO_RATIO, height };
  // In the first case above this is 338. The last slide is as wide as the screen instead, so three
  // photos take 338 * 2 + 390 = 1066, and the furthest scroll, 676, is exactly two steps.
  const step = photo.width + GAP_PX;

  return (
    <View style={styles.area} onLayout={({ nativeEvent: { layout } }) => layout.height && setAreaHeight(layout.height)}>
      {height > 0 && images.length > 0 && (
        <View style={[styles.box, { width, height }]}>
          <Carousel step={step} interval={SLIDE_INTERVAL_MS} rewinds onSnap={setCurrent}>
            {images.map((image, index) => (
              <View key={index} style={{ width: index === images.length - 1 ? width : step }}>
                <View style={[photo, { left: (width - photo.width) / 2 }]}>
                  {index <= current + 2 && (
                    <Thumbnail
                      {...photo}
                      borderRadius={AppSpaces.S16}
                      source={{ uri: photoLinkOf(image) }}
                      style={styles.photo}
                    />
                  )}
                  {!!image.takenByMorvani && <ActualPhotoBadge />}
                </View>
              </View>
            ))}
          </Carousel>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center' },
  // Visible on the black screen until the photo has loaded.
  photo: { backgroundColor: AppTheme.colors.secondary },
  // Out of the flow, so that the photos never hold the area open.
  box: { position: 'absolute' },
});
