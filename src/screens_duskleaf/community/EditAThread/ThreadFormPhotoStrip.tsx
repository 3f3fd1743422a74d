/*
 * Shows a form's photos as a horizontal row of removable tiles, led by a tile that opens the
 * gallery while there is room for more. It keeps no state: the parent owns the photos, and both
 * removing and adding go back to it through callbacks.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ThreadFormPhotoTile } from '../parts/ThreadFormPhotoTile';
import type { ThreadFormPhoto } from '../parts/useThreadPhotos';

/**
 * The parent must pass photos with distinct uris, because the uri is each tile's key and, in
 * EditAThread, also what removal matches on.
 */
interface ThreadFormPhotoStripProps {
  photos: ThreadFormPhoto[];
  /**
   * Reaching this number hides the add tile: with a limit of 10 it is still there at 9 photos and
   * gone at 10.
   */
  maxLenght?: number;
  onRemove: (photo: ThreadFormPhoto) => void;
  onOpenGellary: () => void;
}

/** A thread's photos in a row, after the button that adds more. */
export function ThreadFormPhotoStrip({ photos, maxLenght = 10, onRemove, onOpenGellary }: ThreadFormPhotoStripProps) {
  return (
    <ScrollRow contentContainerStyle={styles.tiles} keyboardShouldPersistTaps="handled" style={styles.strip}>
      {photos.length < maxLenght && (
        <ThreadFormAddTile current={photos.length} maxLenght={maxLenght} onOpenGellary={onOpenGellary} />
      )}
      {photos.map((photo, index) => (
        <ThreadFormPhotoTile
          key={photo.uri}
          photo={photo}
          removeLabel={`Xoá ảnh ${index + 1}`}
          onRemove={() => onRemove(photo)}
        />
      ))}
    </ScrollRow>
  );
}

/**
 * Makes the limit required here, since the strip has already filled in its default.
 */
interface ThreadFormAddTileProps extends Required<Pick<ThreadFormPhotoStripProps, 'maxLenght' | 'onOpenGellary'>> {
  /** The number of photos. */
  current: number;
}

/**
 * The counter appears from the first photo on, as in 3/10; an empty strip shows the icon alone.
 */
const ThreadFormAddTile = ({ current, maxLenght, onOpenGellary }: ThreadFormAddTileProps) => (
  <TouchableDebounce accessibilityLabel="Thêm ảnh" style={[styles.tile, styles.add]} onPress={onOpenGellary}>
    <Icon icon="add_photo_alternate" />
    {current > 0 && (
      <Text style={styles.total}>
        <Text style={styles.current}>{current}</Text>/{maxLenght}
      </Text>
    )}
  </TouchableDebounce>
);

/**
 * The negative margin cancels the form's own S16 padding, so tiles scroll to the screen's edges.
 * The equal padding inside lines the first tile up with the field below.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -AppSpaces.S16 },
  tiles: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
  tile: { borderRadius: AppSpaces.S8, height: AppSpaces.S100, width: AppSpaces.S80 },
  add: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_2,
    borderStyle: 'dashed',
    borderWidth: 1,
    gap: AppSpaces.S4,
    justifyContent: 'center',
  },
  total: { fontSize: FSize.S12 },
  current: { color: AppColors.primary_green, fontSize: FSize.S12 },
});
