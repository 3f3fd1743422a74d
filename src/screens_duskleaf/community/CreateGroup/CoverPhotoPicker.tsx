/*
 * Lets the user pick, remove or re-upload a cover, and keeps no state: the parent owns the photo
 * and is handed a new value for each action. Without an image there is a dashed box that opens the
 * gallery; with one, the picture is shown under a veil that reports its upload. No upload is
 * started here, so the parent has to see to an entry that comes without a status.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Spinner, Text, Thumbnail } from '@/components/DesignKit';
import { PhotoVeil } from '@/components/media/PhotoVeil';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { openGalleryHandle } from '@/utils/functional/photos';

import type { ThreadFormPhoto } from '../parts/useThreadPhotos';

interface CoverPhotoPickerProps {
  image?: ThreadFormPhoto;
  /** Called with a photo that has yet to be uploaded, or without one. */
  onImageChange: (image?: ThreadFormPhoto) => void;
}

export function CoverPhotoPicker({ image, onImageChange }: CoverPhotoPickerProps) {
  const width = useWindowDimensions().width - 2 * AppSpaces.S16;
  if (!image) {
    // An empty result is dropped, so the parent isn't called when nothing was picked.
    const pick = () => openGalleryHandle(([item]) => item && onImageChange({ uri: item.local.uri }), { limit: 1 });
    return (
      <TouchableDebounce style={styles.box} onPress={pick}>
        <Icon icon="add_camera" size={AppSpaces.S40} />
        <Text>Tải ảnh đại diện của hội</Text>
      </TouchableDebounce>
    );
  }
  // The cover is 7:4, so a width of 350 gives a height of 200. A retry keeps the uri and clears
  // the status, which makes the failed photo one that has yet to be uploaded. The remove button
  // calls onImageChange through an arrow function, since passing it directly would hand over the
  // press event as the new image.
  return (
    <View>
      <Thumbnail borderRadius={AppSpaces.S16} height={(width * 4) / 7} source={{ uri: image.uri }} width={width} />
      <UploadStatusOverlay
        imageStatus={image.status}
        onReUpLoadImage={() => onImageChange({ ...image, status: undefined })}
      />
      <TouchableDebounce accessibilityLabel="Xoá ảnh" style={styles.remove} onPress={() => onImageChange()}>
        <Icon icon="ic_close" />
      </TouchableDebounce>
    </View>
  );
}

interface UploadStatusOverlayProps {
  /** Missing while the upload runs. */
  imageStatus: ThreadFormPhoto['status'];
  onReUpLoadImage: () => void;
}

/**
 * SUCCESS gives false, which React renders as nothing. FAILURE shows the retry button, and
 * anything else the spinner, so a cover that is already stored must be passed in with the status
 * SUCCESS or it would look like a running upload.
 */
const UploadStatusOverlay = ({ imageStatus, onReUpLoadImage }: UploadStatusOverlayProps) =>
  imageStatus !== 'SUCCESS' && (
    <PhotoVeil borderRadius={AppSpaces.S16}>
      {imageStatus === 'FAILURE' ? (
        <TouchableDebounce accessibilityLabel="Tải lại ảnh" style={styles.retry} onPress={onReUpLoadImage}>
          <Icon color={AppColors.white} icon="cached" size="large" />
        </TouchableDebounce>
      ) : (
        <Spinner color={AppColors.white} />
      )}
    </PhotoVeil>
  );

/**
 * The remove button's radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S16,
    borderStyle: 'dashed',
    borderWidth: 1,
    gap: AppSpaces.S8,
    height: AppSpaces.S220,
    justifyContent: 'center',
  },
  retry: { padding: AppSpaces.S16 },
  remove: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    position: 'absolute',
    right: AppSpaces.S8,
    top: AppSpaces.S8,
    width: AppSpaces.S40,
  },
});
