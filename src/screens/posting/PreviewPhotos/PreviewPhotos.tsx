/*
 * Pages through a post's photos with zoom, and lets the seller delete one or choose the cover. The
 * list, position and cover come from the route params once, and from then on live in local state.
 * Each change is made there and also passed to the opener's callback, so both sides must pick the
 * same next cover after a delete.
 */
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { OverlayBar } from '@/components/camera/OverlayBar';
import { OverlayButton } from '@/components/camera/OverlayButton';
import { Button, Icon, Text } from '@/components/DesignKit';
import { ZoomableImages } from '@/components/media/ZoomableImages/ZoomableImages';
import { storedLinkOf } from '@/components/posting/photos/postPhotos';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { PostPhotoItem } from '@/models/PostDraft';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * Takes the first address that isn't null or undefined. An empty displayUrl would still win,
 * because ?? doesn't skip empty strings.
 */
const addressOf = (photo: PostPhotoItem) => photo.displayUrl ?? photo.localSource?.uri ?? storedLinkOf(photo) ?? '';

/** Shows a post's photos full screen, and reports a delete or a new cover to its opener at once. */
export function PreviewPhotos() {
  // A link may open this screen without parameters.
  const { imageUrls = [], activeIndex = 0, coverIndex = -1, onDelete, setAsCover } = useParams<'PreviewPhotos'>();
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const isSettled = useIsSettled();
  const [photos, setPhotos] = useState(imageUrls);
  const [position, setPosition] = useState(activeIndex);
  // Kept as an id because a delete shifts the indexes. The default index of -1 finds no photo, so
  // no cover is marked.
  const [coverId, setCoverId] = useState(imageUrls[coverIndex]?.id);
  // Undefined when the list is empty, which hides the counter and the cover button.
  const shown = photos[position];

  const makeCover = (photo: PostPhotoItem) => {
    setCoverId(photo.id);
    setAsCover(photo);
  };

  // Deleting C at position 2 of A, B, C moves to position 1 and shows B. Deleting A at position 0
  // keeps the position, which now shows B, and B becomes the cover if A was.
  const deleteShown = () => {
    if (shown) {
      onDelete(shown);
    }
    const others = photos.filter(photo => photo !== shown);
    // Nothing is left to show, which is also the case when the screen was opened without photos.
    if (!others[0]) {
      leave();
      return;
    }
    // The shorter list changes the pager's key, and the new position is set in the same batch, so
    // the remounted pager starts at the right photo.
    setPhotos(others);
    setPosition(Math.min(position, others.length - 1));
    // The opener does the same with its own list.
    if (shown?.id === coverId) {
      setCoverId(others[0].id);
    }
  };

  // Shows only the black background until the screen has settled. The return has to stay below the
  // hooks, which must run on every render.
  if (!isSettled) {
    return <View style={styles.screen} />;
  }
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {/* The pager reads its position only on mount. */}
      <ZoomableImages
        key={photos.length}
        imageUrls={photos.map(addressOf)}
        position={position}
        onChangePosition={setPosition}
        onCancel={leave}
      />
      <OverlayBar>
        <OverlayButton icon="delete" label="Xoá ảnh" onPress={deleteShown} />
        {shown && (
          <Text style={styles.whiteText}>
            {position + 1}/{photos.length}
          </Text>
        )}
        <OverlayButton icon="x" label="Đóng" onPress={leave} />
      </OverlayBar>
      <View style={[styles.footer, { bottom: bottom + AppSpaces.S16 }]}>
        {shown && shown.id !== coverId && (
          <Button
            title="Lấy làm ảnh bìa"
            buttonColor={AppColors.primary_green}
            height={AppSpaces.S40}
            titleStyle={styles.whiteText}
            onPress={() => makeCover(shown)}
          />
        )}
        {shown?.takeBy === 'CAMERA' && (
          <View style={styles.badge}>
            <Icon
              accessible
              accessibilityLabel="Chụp bằng Morvani camera"
              icon="posting_camera"
              color={AppColors.white}
            />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The footer lies over the photos, and box-none lets touches beside its button and badge reach
 * them.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: 'black', flex: 1, overflow: 'hidden' },
  whiteText: { color: AppColors.white, fontWeight: '600' },
  footer: {
    alignItems: 'center',
    height: AppSpaces.S40,
    left: 0,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
  },
  badge: {
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    borderRadius: AppSpaces.S20,
    left: AppSpaces.S8,
    padding: AppSpaces.S8,
    position: 'absolute',
  },
});
