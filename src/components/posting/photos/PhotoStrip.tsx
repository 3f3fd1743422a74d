import { memo, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, type ScrollView, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { openTakePhotos } from '@/flows/posting/openTakePhotos';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { PostPhotoItem } from '@/models/PostDraft';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { PhotoTile, TILE_SIZE, TILE_STEP_PX } from './PhotoTile';
import { MAX_PHOTOS, openPhotoPreview } from './postPhotos';
import { usePhotoUploads } from './usePhotoUploads';

export interface PhotoStripHandle {
  scrollToFailedPhoto: () => void;
}

export interface PhotoStripProps {
  ref?: Ref<PhotoStripHandle>;
  photos?: PostPhotoItem[];
  /** Shows the line about failed uploads. */
  error?: boolean;
  /** Receives the list that the capture screen returned. */
  onMofifiedPhotos: (photos: PostPhotoItem[]) => void;
  /** Receives a copy of a photo with its new `remoteSource`. */
  onStatusChanged: (photo: PostPhotoItem) => void;
  onDeletePhoto: (photo: PostPhotoItem) => void;
  onCoverChanged: (photo: PostPhotoItem) => void;
  /** Should clear the failed photos' `remoteSource`, which uploads them again. */
  onRetryPhoto: (photo: PostPhotoItem) => void;
}

const NO_PHOTOS: PostPhotoItem[] = [];
const SCROLL_DELAY_MS = 400;

/** The form's row of photos. It uploads them, and leaves every change of the list to its owner. */
export function PhotoStrip({ ref, photos = NO_PHOTOS, error, onStatusChanged, ...callbacks }: PhotoStripProps) {
  // Stable, so that typing in the form doesn't re-render the list and other screens reach the owner's latest state.
  const onMofifiedPhotos = useLatestCallback(callbacks.onMofifiedPhotos);
  const onDeletePhoto = useLatestCallback(callbacks.onDeletePhoto);
  const onCoverChanged = useLatestCallback(callbacks.onCoverChanged);
  const onRetryPhoto = useLatestCallback(callbacks.onRetryPhoto);

  usePhotoUploads(photos, onStatusChanged);
  useEffect(() => {
    if (photos[0] && !photos.some(({ isCover }) => isCover)) {
      onCoverChanged(photos[0]);
    }
  }, [photos, onCoverChanged]);

  return <PhotoStripList {...{ ref, photos, error, onMofifiedPhotos, onDeletePhoto, onCoverChanged, onRetryPhoto }} />;
}

type PhotoStripListProps = Omit<PhotoStripProps, 'onStatusChanged'> & { photos: PostPhotoItem[] };

const PhotoStripList = memo(function PhotoStripList(props: PhotoStripListProps) {
  const { ref, photos, error, onMofifiedPhotos, onDeletePhoto, onCoverChanged, onRetryPhoto } = props;
  const scroller = useRef<ScrollView>(null);
  const scrollToEnd = useDebouncedCallback(() => scroller.current?.scrollToEnd(), SCROLL_DELAY_MS);

  useImperativeHandle(ref, () => ({
    scrollToFailedPhoto() {
      const index = photos.findIndex(({ remoteSource }) => remoteSource?.status === 'ERROR');
      scroller.current?.scrollTo({ x: Math.max(0, index) * TILE_STEP_PX });
    },
  }));

  const addPhotos = () => {
    Keyboard.dismiss();
    openTakePhotos({
      imagesInit: photos,
      onDone(returned) {
        scrollToEnd();
        onMofifiedPhotos(returned);
      },
    });
  };
  const preview = useLatestCallback((photo: PostPhotoItem) => {
    Keyboard.dismiss();
    openPhotoPreview(photos, photo, { onDelete: onDeletePhoto, setAsCover: onCoverChanged });
  });

  return (
    <View>
      <View style={styles.row}>
        {photos.length < MAX_PHOTOS && (
          <TouchableDebounce accessibilityLabel="Thêm ảnh" style={styles.add} onPress={addPhotos}>
            <Icon icon={iconsPNG.add} color={AppTheme.colors.secondary} />
          </TouchableDebounce>
        )}
        <ScrollRow ref={scroller} contentContainerStyle={styles.tiles} keyboardShouldPersistTaps="handled">
          {photos.map((photo, index) => (
            <PhotoTile
              key={photo.id}
              photo={photo}
              position={index + 1}
              address={photo.localSource?.uri ?? photo.displayUrl}
              status={photo.remoteSource?.status}
              onPress={preview}
              onDeletePress={onDeletePhoto}
              onRetryPress={onRetryPhoto}
            />
          ))}
        </ScrollRow>
      </View>
      {error && <Text style={styles.error}>Có hình ảnh lỗi khi tải lên. Vui lòng Tải lại hoặc Chọn ảnh khác</Text>}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  add: {
    ...TILE_SIZE,
    alignItems: 'center',
    borderColor: AppTheme.colors.tertiary,
    borderStyle: 'dashed',
    borderWidth: 1,
    justifyContent: 'center',
    marginRight: AppSpaces.S8,
  },
  // The cover's tag sticks out of its tile.
  tiles: { paddingVertical: AppSpaces.S2 },
  error: { color: AppColors.error, fontSize: FSize.S12, marginTop: AppSpaces.S8 },
});
