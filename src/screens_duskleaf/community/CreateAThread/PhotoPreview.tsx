/*
 * Shows the form's photo across the available width, with a remove button in the corner and a veil
 * marked 'Lỗi' once its upload has failed. A running upload isn't marked. Removal is left to the
 * parent, which owns the photo.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text, Thumbnail } from '@/components/DesignKit';
import { PhotoVeil } from '@/components/media/PhotoVeil';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import type { ThreadFormPhoto } from '../parts/useThreadPhotos';

/** The photo of a new thread, in its own shape. */
export function PhotoPreview({ photo, onRemove }: { photo: ThreadFormPhoto; onRemove: () => void }) {
  // Matches the S16 padding on both sides of the form's scroll body; if one changes, the other
  // must follow.
  const width = useWindowDimensions().width - 2 * AppSpaces.S16;
  // At a width of 320, a photo of 800 × 1000 gets a height of 400. Without both sizes, or with a
  // 0, it falls back to a square.
  const height = photo.w && photo.h ? (width * photo.h) / photo.w : width;
  return (
    <View>
      <Thumbnail height={height} resizeMode="contain" source={{ uri: photo.uri }} width={width} />
      {photo.status === 'FAILURE' && (
        <PhotoVeil borderRadius={AppSpaces.S8}>
          <Text style={styles.failure}>Lỗi</Text>
        </PhotoVeil>
      )}
      <TouchableDebounce accessibilityLabel="Xoá ảnh" style={styles.remove} onPress={onRemove}>
        <Icon color={null} icon="x_circle" size="large" />
      </TouchableDebounce>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { color: AppColors.white, fontSize: FSize.S16, fontWeight: '700' },
  remove: { padding: AppSpaces.S8, position: 'absolute', right: 0, top: 0 },
});
