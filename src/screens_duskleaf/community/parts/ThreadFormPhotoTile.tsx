/*
 * Draws one photo of a form, covered by the state of its upload, with a button that takes it out.
 * The parent owns the photo and its `status`: while that is missing, the tile is marked busy and
 * shows a spinner, a status other than `SUCCESS` shows the error text, and `SUCCESS` leaves the
 * picture uncovered. The button calls `onRemove`, and the tile keeps no state of its own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Spinner, Text, Thumbnail } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { PhotoVeil } from '@/components/media/PhotoVeil';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import type { ThreadFormPhoto } from './useThreadPhotos';

interface ThreadFormPhotoTileProps {
  photo: ThreadFormPhoto;
  width?: number;
  height?: number;
  removeLabel: string;
  /**
   * Applied after the default style, so it can move the button out of the top right corner.
   */
  removeStyle?: StyleProp<ViewStyle>;
  onRemove: () => void;
}

/** A form's photo, with the state of its upload. */
export const ThreadFormPhotoTile = ({
  photo: { uri, status },
  width = AppSpaces.S80,
  height = AppSpaces.S100,
  removeLabel,
  removeStyle,
  onRemove,
}: ThreadFormPhotoTileProps) => (
  <View aria-busy={!status} style={{ height, width }}>
    <Thumbnail height={height} source={{ uri }} width={width} />
    {status !== 'SUCCESS' && (
      <PhotoVeil borderRadius={AppSpaces.S8}>
        {status ? <Text style={styles.failure}>Lỗi</Text> : <Spinner color={AppColors.white} />}
      </PhotoVeil>
    )}
    <TouchableDebounce
      accessibilityLabel={removeLabel}
      hitSlop={HitSlop}
      style={[styles.remove, removeStyle]}
      onPress={onRemove}
      {...keepFocusProps}
    >
      <Icon color={null} icon="x_circle" />
    </TouchableDebounce>
  </View>
);

const styles = StyleSheet.create({
  failure: { color: AppColors.white, fontWeight: '700' },
  remove: { padding: AppSpaces.S4, position: 'absolute', right: 0, top: 0 },
});
