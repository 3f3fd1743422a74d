/*
 * Arranges a thread's photos by their number and turns the stored names into links. The three
 * layouts share renderTile, which draws a photo at a given size and, if the grid is pressable,
 * makes it open the gallery with all the links. Nothing is drawn for a thread without photos.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Thumbnail } from '@/components/media/Thumbnail';
import { useNaturalSize } from '@/components/media/useNaturalSize';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { NavigationServices } from '@/utils/NavigationServices';

interface ThreadPhotoGridProps {
  /** Names of stored images. */
  imageNames?: string[] | null;
  /** Defaults to the window's width without the usual margins. */
  widthContainer?: number;
  /** Opens the gallery on a press. Otherwise a press goes to whatever is around the grid. */
  pressable?: boolean;
}

/** Height by width, the shape of most photos that the app takes. */
const PHOTO_RATIO = 1.25;
const MAX_TILES = 3;

/** A thread's photos: one in its own shape, two side by side, or a large one beside two small ones. */
export const ThreadPhotoGrid = memo(function ThreadPhotoGrid({
  imageNames,
  widthContainer,
  pressable = false,
}: ThreadPhotoGridProps) {
  const windowWidth = useWindowDimensions().width;
  const width = widthContainer ?? windowWidth - 2 * AppSpaces.S16;
  const imageUrls = (imageNames ?? []).map(name => convertImageNameToLinkImage(name));

  // The position must exist in imageUrls, which each layout guarantees by checking the length
  // first. The cover is drawn after the photo and so lies on top of it.
  const renderTile = (position: number, tileWidth: number, tileHeight: number, cover?: ReactNode) => {
    const uri = imageUrls[position]!;
    const content = (
      <>
        <Thumbnail borderRadius={0} height={tileHeight} source={{ uri }} width={tileWidth} />
        {cover}
      </>
    );
    return pressable ? (
      <TouchableDebounce
        accessibilityLabel={`Xem ảnh ${position + 1}`}
        onPress={() =>
          NavigationServices.navigate('ImagesZoomViewer', { imageUrls, activeIndex: imageUrls.indexOf(uri) })
        }
      >
        {content}
      </TouchableDebounce>
    ) : (
      <View>{content}</View>
    );
  };

  if (!imageUrls.length) {
    return null;
  }
  if (imageUrls.length === 1) {
    // A component of its own, because the hook that measures the photo can't be called after the
    // early returns above. That way only a single photo is measured.
    return <SinglePhotoLayout uri={imageUrls[0]!} width={width} renderPhoto={height => renderTile(0, width, height)} />;
  }
  if (imageUrls.length === 2) {
    // One unit is set aside as the gap. At a width of 343 each tile is 171 wide, and the row's
    // space-between puts the remaining 1 in the middle.
    const tileWidth = Math.floor((width - 1) / 2);
    return (
      <View style={[styles.row, { width }]}>
        {renderTile(0, tileWidth, tileWidth * PHOTO_RATIO)}
        {renderTile(1, tileWidth, tileWidth * PHOTO_RATIO)}
      </View>
    );
  }

  // At a width of 343 this is 114: the large tile is 228 by 285 and the small ones are 141.5 high.
  // That leaves 1 between the columns and 2 between the small tiles.
  const tileWidth = Math.floor((width - 1) / 3);
  const smallHeight = tileWidth * PHOTO_RATIO - 1;
  // Zero for exactly three photos, in which case the third tile has no veil.
  const hiddenCount = imageUrls.length - MAX_TILES;
  return (
    <View style={[styles.row, { width }]}>
      {renderTile(0, 2 * tileWidth, 2 * tileWidth * PHOTO_RATIO)}
      <View style={styles.column}>
        {renderTile(1, tileWidth, smallHeight)}
        {renderTile(
          2,
          tileWidth,
          smallHeight,
          hiddenCount > 0 && (
            <View style={styles.veil}>
              <Text style={styles.hiddenCount}>+ {hiddenCount}</Text>
            </View>
          ),
        )}
      </View>
    </View>
  );
});

interface SinglePhotoLayoutProps {
  uri: string;
  width: number;
  renderPhoto: (height: number) => ReactNode;
}

function SinglePhotoLayout({ uri, width, renderPhoto }: SinglePhotoLayoutProps) {
  const size = useNaturalSize(uri);
  // Until the size is known, or if its width is 0, the usual ratio stands in, which also avoids
  // dividing by zero. A photo of 400 by 600 gives 1.5, so at a width of 300 it is 450 high.
  const ratio = size?.width ? size.height / size.width : PHOTO_RATIO;
  return renderPhoto(width * ratio);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { justifyContent: 'space-between' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(52, 52, 52, 0.7)',
    justifyContent: 'center',
  },
  hiddenCount: { color: AppColors.white, fontSize: FSize.S24, fontWeight: '600' },
});
