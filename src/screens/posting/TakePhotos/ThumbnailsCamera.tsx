/*
 * Shows the photos in a scrolling row with an empty place behind them, and keeps the end of the
 * row in view as photos are added. Tapping a tile opens the preview with the same callbacks, so
 * deleting or choosing a cover there changes the parent's list.
 */
import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { PhotoTile, TILE_SIZE } from '@/components/posting/photos/PhotoTile';
import { MAX_PHOTOS, openPhotoPreview, type PreviewCallbacks } from '@/components/posting/photos/postPhotos';
import type { PostPhotoItem } from '@/models/PostDraft';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

/**
 * From four photos on, the row is scrolled to its end; with fewer it is left where it is.
 */
const TILES_IN_VIEW = 4;
const SCROLL_DELAY_MS = 350;

/** The photos so far, followed by the place for the next one. */
export function ThumbnailsCamera({ photos, ...callbacks }: { photos: PostPhotoItem[] } & PreviewCallbacks) {
  const scroller = useRef<ScrollView>(null);

  const count = photos.length;
  // Runs on mount and whenever the count changes, deletes included. The delay gives the new tile
  // time to be laid out, and the cleanup cancels a pending scroll, so several quick changes lead
  // to a single one.
  useEffect(() => {
    if (count >= TILES_IN_VIEW) {
      const timer = setTimeout(() => scroller.current?.scrollToEnd(), SCROLL_DELAY_MS);
      return () => clearTimeout(timer);
    }
  }, [count]);

  // An address is taken from the photo's link if it has one, then from the small local copy, then
  // from the full file. The empty place goes away at `MAX_PHOTOS`; while the list is empty, it is
  // labelled as the cover and a tip stands beside it.
  return (
    <ScrollRow ref={scroller} contentContainerStyle={styles.tiles} style={styles.strip}>
      {photos.map((photo, index) => (
        <PhotoTile
          key={photo.id}
          photo={photo}
          position={index + 1}
          address={photo.displayUrl ?? photo.localSource?.resizeUri ?? photo.localSource?.uri}
          onPress={() => openPhotoPreview(photos, photo, callbacks)}
          onDeletePress={callbacks.onDelete}
        />
      ))}
      {count < MAX_PHOTOS && (
        <View style={styles.place}>{!count && <Text style={styles.cover}>{'ẢNH\nBÌA'}</Text>}</View>
      )}
      {!count && <Text style={styles.tip}>Chụp hình mặt hàng của bạn</Text>}
    </ScrollRow>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  tiles: { alignItems: 'center', paddingHorizontal: AppSpaces.S8, paddingVertical: AppSpaces.S16 },
  place: {
    ...TILE_SIZE,
    borderColor: AppColors.tertiary_grey_2,
    borderStyle: 'dashed',
    borderWidth: 1,
    justifyContent: 'center',
    marginHorizontal: AppSpaces.S8,
  },
  cover: { color: AppColors.tertiary_grey, fontWeight: '700', textAlign: 'center' },
  tip: {
    color: AppColors.tertiary_grey,
    marginLeft: AppSpaces.S8,
    maxWidth: Dimens.width - TILE_SIZE.width - AppSpaces.S48,
  },
});
