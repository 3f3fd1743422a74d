/*
 * Draws the camera screen's bottom row: gallery, shutter and done. It keeps no state and derives
 * what can be pressed from the photo list and the progress flags passed in. Taking and picking
 * block each other, while done depends on the photos alone.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/DesignKit';
import { MAX_PHOTOS } from '@/components/posting/photos/postPhotos';
import type { PostPhotoItem } from '@/models/PostDraft';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { galleryAllowance } from './photoList';

/**
 * `isTaking` and `isPicking` each put the loading sign on their own button, but either one
 * disables both ways of adding photos.
 */
interface CaptureButtonsProps {
  photos: PostPhotoItem[];
  isCameraReady: boolean;
  isTaking: boolean;
  isPicking: boolean;
  onGalleryPress: () => void;
  onShutterPress: () => void;
  onDonePress: () => void;
}

export function CaptureButtons(props: CaptureButtonsProps) {
  const { photos, isCameraReady, isTaking, isPicking, onGalleryPress, onShutterPress, onDonePress } = props;
  const isBusy = isTaking || isPicking;
  // Done stays enabled during a running shot if there is a photo already; the parent then waits
  // for the shot before it finishes.
  const hasPhotos = photos.length > 0;

  // The gallery button disappears when its allowance is used up, but its fixed-width wrapper
  // remains so that the shutter stays in the middle. With nine gallery photos and none from the
  // camera the allowance is 0, yet the shutter still works for the tenth place.
  return (
    <View style={styles.row}>
      <View style={styles.button}>
        {galleryAllowance(photos) > 0 && (
          <Button
            accessibilityLabel="Chọn ảnh từ thư viện"
            buttonColor={AppColors.tertiary_grey_3}
            disabled={isBusy}
            iconName="photoGallery"
            loading={isPicking}
            onPress={onGalleryPress}
          />
        )}
      </View>
      <Button
        accessibilityLabel="Chụp ảnh"
        buttonStyle={styles.button}
        disabled={isBusy || !isCameraReady || photos.length >= MAX_PHOTOS}
        iconName="photo_camera"
        loading={isTaking}
        onPress={onShutterPress}
      />
      <Button
        accessibilityLabel="Xong"
        buttonColor={AppColors.primary_green}
        buttonStyle={styles.button}
        disabled={!hasPhotos}
        iconName="arrow_forward"
        iconStyle={hasPhotos && styles.whiteIcon}
        onPress={onDonePress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', paddingBottom: AppSpaces.S16 },
  button: { width: AppSpaces.S48 },
  whiteIcon: { tintColor: AppColors.white },
});
