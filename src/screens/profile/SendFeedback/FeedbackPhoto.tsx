/*
 * Shows either an empty slot that opens the gallery or the chosen photo with one control on it.
 * Choosing a photo keeps its local path here for the preview and dispatches the upload. The status
 * and the final link come back from the parent as props, so this component never holds the
 * uploaded link itself.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Spinner, Text } from '@/components/DesignKit';
import type { RequestStatus } from '@/models/RequestStatus';
import { FeedbackRemoveImageSelectedAction, FeedbackUploadImageRequestAction } from '@/state/SendFeedback/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { getImagePath, openGalleryHandle } from '@/utils/functional/photos';

interface FeedbackPhotoProps {
  uploadStatus?: RequestStatus;
  /** The photo's link once it is uploaded. A message that couldn't be sent comes back with it. */
  uploadedUrl?: string;
}

/** The slot for the message's photo, which is uploaded as soon as it is chosen. */
export function FeedbackPhoto({ uploadStatus, uploadedUrl }: FeedbackPhotoProps) {
  const dispatch = useDispatch();
  const [pickedUri, setPickedUri] = useState<string>();
  // The local file wins over the link, so the preview appears at once and doesn't change its
  // source when the upload ends. After a remount there is no local path, and a restored message
  // shows its photo by the link.
  const imageUri = pickedUri ?? uploadedUrl;

  // Serves the first attempt and the retry alike.
  const upload = (uri: string) => dispatch(FeedbackUploadImageRequestAction(getImagePath(uri)));

  const choose = () =>
    openGalleryHandle(
      (_, [photo]) => {
        // With no photo picked the list is empty, and whatever was there before stays.
        if (photo) {
          setPickedUri(photo.path);
          // The old photo is removed from the store before the new upload is requested. In the
          // other order, the removal would follow the new request.
          dispatch(FeedbackRemoveImageSelectedAction());
          upload(photo.path);
        }
      },
      { limit: 1 },
    );

  // Both sources have to be cleared: with the local path alone gone, imageUri would fall back to
  // the uploaded link and the photo would stay on screen.
  function remove() {
    setPickedUri(undefined);
    dispatch(FeedbackRemoveImageSelectedAction());
  }

  if (!imageUri) {
    return (
      <TouchableDebounce accessibilityLabel="Tải hình ảnh nếu có" style={styles.row} onPress={choose}>
        <View style={[styles.slot, styles.empty]}>
          <Icon icon="photoGallery" color={AppColors.tertiary_grey} />
        </View>
        <Text style={styles.label}>Tải hình ảnh nếu có</Text>
      </TouchableDebounce>
    );
  }

  // Written as two exclusions so that a missing status counts as uploaded too. Exactly one control
  // follows from it: REQUEST shows the spinner, FAILURE the retry button, and SUCCESS or undefined
  // the remove button. The photo is dimmed in the first two cases.
  const isUploaded = uploadStatus !== 'REQUEST' && uploadStatus !== 'FAILURE';
  return (
    <Row style={styles.row}>
      <View style={[styles.slot, styles.filled]}>
        <Image
          accessibilityLabel="Ảnh đính kèm"
          source={{ uri: imageUri }}
          style={[styles.photo, !isUploaded && styles.dimmed]}
        />
        {uploadStatus === 'REQUEST' && <Spinner color={AppColors.white} style={styles.control} />}
        {uploadStatus === 'FAILURE' && (
          <TouchableDebounce accessibilityLabel="Tải ảnh lại" style={styles.control} onPress={() => upload(imageUri)}>
            <Icon icon="cached" color={AppColors.white} />
          </TouchableDebounce>
        )}
        {isUploaded && (
          <TouchableDebounce accessibilityLabel="Xoá ảnh" hitSlop={HitSlop} style={styles.remove} onPress={remove}>
            <Icon icon="cancel" size={AppSpaces.S20} />
          </TouchableDebounce>
        )}
      </View>
      <Text style={styles.label}>Tải hình ảnh nếu có</Text>
    </Row>
  );
}

/**
 * Shared by the slot and the photo, so that the photo covers the black background completely.
 */
const SLOT_SIZE_PX = 64;

/**
 * The slot doesn't clip its content: the photo rounds its own corners, and the remove button can
 * hang over the slot's edge by its negative offsets.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16, paddingVertical: AppSpaces.S8 },
  slot: { borderRadius: AppSpaces.S8, height: SLOT_SIZE_PX, width: SLOT_SIZE_PX },
  empty: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_2,
    borderStyle: 'dashed',
    borderWidth: 1,
    justifyContent: 'center',
  },
  // Shows through the dimmed photo, so that the white controls stand out on any picture.
  filled: { backgroundColor: AppColors.black },
  photo: { borderRadius: AppSpaces.S8, height: SLOT_SIZE_PX, width: SLOT_SIZE_PX },
  dimmed: { opacity: 0.6 },
  control: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  remove: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S10,
    position: 'absolute',
    right: -AppSpaces.S8,
    top: -AppSpaces.S8,
  },
  label: { color: AppColors.tertiary_grey, flex: 1, fontSize: FSize.S14 },
});
