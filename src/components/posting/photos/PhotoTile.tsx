/*
 * Draws one photo of a strip, with overlays chosen by the upload status it is given. The picture
 * comes from `address` once `useReadableUri` returns something for it, and otherwise from the
 * stored link of the uploaded photo. The tile keeps no upload state of its own: presses on the
 * picture, the retry overlay and the delete button hand the photo back to the parent, which
 * changes the data and passes new props. The exported sizes let a parent lay out the strip by the
 * same measures as the tile.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Spinner } from '@/components/feedback/Spinner';
import { Icon } from '@/components/media/Icon';
import { Thumbnail } from '@/components/media/Thumbnail';
import { Text } from '@/components/text/Text';
import type { PostPhotoItem } from '@/models/PostDraft';
import { useReadableUri } from '@/platform/localFiles/useReadableUri';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { storedLinkOf } from './postPhotos';

/**
 * Spread into both the thumbnail's props and the tile's style, so the picture and its frame keep
 * the same size and corners. `TILE_STEP_PX` adds the margin twice because each tile has it on both
 * sides and neighbouring margins don't collapse.
 */
export const TILE_SIZE = { borderRadius: AppSpaces.S8, height: AppSpaces.S100, width: AppSpaces.S80 };
const TILE_MARGIN_PX = AppSpaces.S8;
/** From one tile's start to the next one's. */
export const TILE_STEP_PX = TILE_SIZE.width + 2 * TILE_MARGIN_PX;

interface PhotoTileProps {
  photo: PostPhotoItem;
  /** From 1, for screen readers. */
  position: number;
  /** A link or a local file. Without it, the uploaded picture shows. */
  address?: string;
  /**
   * Passed apart from `photo`, and it alone picks the overlay; undefined leaves the picture bare.
   */
  status?: NonNullable<PostPhotoItem['remoteSource']>['status'];
  /**
   * The callbacks receive the photo, so a parent can share one stable function among its tiles and
   * let `memo` skip those whose props are unchanged.
   */
  onPress: (photo: PostPhotoItem) => void;
  onDeletePress: (photo: PostPhotoItem) => void;
  onRetryPress?: (photo: PostPhotoItem) => void;
}

/** One photo of a strip, with its upload state. */
export const PhotoTile = memo(function PhotoTile(props: PhotoTileProps) {
  const { photo, position, address = '', status, onPress, onDeletePress, onRetryPress } = props;
  // An empty result means there is no readable address, and the thumbnail then falls back to
  // `storedLinkOf`, which gives undefined unless the photo's own `remoteSource` is 'UPLOADED'.
  const uri = useReadableUri(address);
  // Conditions that fail leave false or undefined here, which `filter(Boolean)` drops before
  // joining: an uploaded cover in first place reads "Ảnh 1, ảnh bìa, đã tải lên".
  const label = [`Ảnh ${position}`, photo.isCover && 'ảnh bìa', status === 'UPLOADED' && 'đã tải lên'];

  // Sibling order decides what gets a press. The retry overlay follows the picture's touchable and
  // covers it, so a failed photo retries instead of opening; the delete button comes last and
  // stays reachable above any veil.
  return (
    <View style={styles.tile}>
      <TouchableDebounce
        accessibilityLabel={label.filter(Boolean).join(', ')}
        aria-busy={status === 'UPLOADING'}
        onPress={() => onPress(photo)}
      >
        <Thumbnail {...TILE_SIZE} source={uri === '' ? storedLinkOf(photo) : uri} />
        {status === 'UPLOADING' && (
          <View style={styles.veil}>
            <Spinner color={AppColors.white} />
            <Text style={styles.status}>Tải ảnh...</Text>
          </View>
        )}
        {status === 'UPLOADED' && (
          <View style={[styles.veil, styles.lightVeil]}>
            <Icon icon="check_circle" color={AppColors.primary_green} />
          </View>
        )}
      </TouchableDebounce>
      {status === 'ERROR' && (
        <TouchableDebounce style={styles.veil} onPress={() => onRetryPress?.(photo)}>
          <Icon icon="ico_24_actions_autorenew" color={AppColors.error} />
          <Text style={[styles.status, styles.retry]}>Tải lại</Text>
        </TouchableDebounce>
      )}
      {photo.isCover && (
        <View style={styles.coverTag}>
          <Image source={ImagesPNG.as_cover_tag} resizeMode="contain" style={styles.coverTagImage} />
        </View>
      )}
      <TouchableDebounce
        accessibilityLabel={`Xoá ảnh ${position}`}
        hitSlop={HitSlop}
        style={styles.delete}
        onPress={() => onDeletePress(photo)}
      >
        <Icon icon="x" size="small" color={AppColors.white} />
      </TouchableDebounce>
    </View>
  );
});

/**
 * `lightVeil` replaces only the background of `veil`, so it must come after it in the style array.
 * The cover tag sticks out of the corner through negative offsets and ignores touches, which pass
 * to the picture beneath.
 */
const styles = StyleSheet.create({
  tile: { ...TILE_SIZE, marginHorizontal: TILE_MARGIN_PX },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    borderRadius: TILE_SIZE.borderRadius,
    gap: AppSpaces.S4,
    justifyContent: 'center',
  },
  lightVeil: { backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  status: { color: AppColors.white, fontSize: FSize.S12, fontWeight: '700' },
  retry: { color: AppColors.error },
  coverTag: { left: -AppSpaces.S2, pointerEvents: 'none', position: 'absolute', top: -AppSpaces.S2 },
  coverTagImage: { height: AppSpaces.S60, width: AppSpaces.S60 },
  delete: {
    alignItems: 'center',
    backgroundColor: AppColors.black,
    borderColor: AppColors.white,
    borderRadius: AppSpaces.S6,
    borderWidth: 1,
    height: AppSpaces.S20,
    justifyContent: 'center',
    position: 'absolute',
    right: AppSpaces.S2,
    top: AppSpaces.S2,
    width: AppSpaces.S20,
  },
});
