/*
 * Lays out a message's photos as one, two or a block of three, where the third tile stands for all
 * that follow when there are more. Each layout hands the same props to its tiles, which pick their
 * photo by index. A press opens the full view at that index, or sends again if the photo has
 * failed. The veiled tile splits these two actions into separate touch areas.
 */
import { StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text, Thumbnail } from '@/components/DesignKit';
import { SPACING_VALUE } from '@/components/messages/messageStyle';
import type { ChatImageItem } from '@/models/chat/ChatMessage';
import { useReadableUri } from '@/platform/localFiles/useReadableUri';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { getUrlFromImage, hasPhotoFailed } from '@/utils/chatImages';

interface LayoutProps {
  images: ChatImageItem[];
  /**
   * The index is zero-based and counts all photos of the message, not just the drawn ones.
   */
  onClickViewFull(index: number): void;
  /**
   * Takes no index, so a retry concerns the message as a whole and not the pressed photo.
   */
  onClickRetry(): void;
}

interface Size {
  width: number;
  height: number;
}

/**
 * With exactly three photos each has a plain tile. From the fourth on, the third tile is veiled.
 */
const MAX_DRAWN = 3;
const HALF: Size = { width: 132, height: 175 };
const SMALL: Size = { width: 93, height: 121 };

export const SingleImageLayout = (props: LayoutProps) => <Photo {...props} index={0} width={134} height={175} />;

/**
 * Needs at least two photos, since each tile reads its own index without a check.
 */
export const TwoImagesLayout = (props: LayoutProps) => (
  <Row style={styles.pair}>
    <Photo {...props} index={0} {...HALF} />
    <Photo {...props} index={1} {...HALF} />
  </Row>
);

/**
 * Needs at least three photos. The large one is on the left and the two small ones are stacked
 * beside it.
 */
export const MultiImagesLayout = (props: LayoutProps) => (
  <Row style={styles.block}>
    <Photo {...props} index={0} width={190} height={245} />
    <View style={styles.block}>
      <Photo {...props} index={1} {...SMALL} />
      {props.images.length > MAX_DRAWN ? <VeiledPhoto {...props} /> : <Photo {...props} index={2} {...SMALL} />}
    </View>
  </Row>
);

/**
 * The rest of the props is just the width and height, which size both the touch area and the
 * picture inside it.
 */
function Photo({ images, index, onClickViewFull, onClickRetry, ...size }: LayoutProps & Size & { index: number }) {
  // The index has to exist: the assertion only silences the type check, and a missing photo would
  // reach the code below as undefined.
  const image = images[index]!;
  const hasFailed = hasPhotoFailed(image);
  return (
    <TouchableDebounce
      accessibilityLabel={`${hasFailed ? 'Gửi lại' : 'Xem'} ảnh ${index + 1}`}
      style={[styles.photo, size]}
      onPress={() => (hasFailed ? onClickRetry() : onClickViewFull(index))}
    >
      <Picture image={image} {...size} />
      {hasFailed && <ImageRetryOverlay />}
    </TouchableDebounce>
  );
}

/** The last photo that is drawn. It counts the rest, and marks a failure among them or of its own. */
function VeiledPhoto({ images, onClickViewFull, onClickRetry }: LayoutProps) {
  // Starts at the drawn third photo, so its own failure is counted too. With five photos this
  // holds the third to the fifth, while hiddenCount is 5 - 3 = 2.
  const veiled = images.slice(MAX_DRAWN - 1);
  const hiddenCount = images.length - MAX_DRAWN;
  const failedCount = veiled.filter(hasPhotoFailed).length;
  // The retry mark is a sibling of the veiled tile and not its child, so pressing it resends
  // without opening the full view. The tile itself opens at index 3, the first photo that isn't
  // drawn.
  return (
    <View>
      <TouchableDebounce
        accessibilityLabel={`Xem thêm ${hiddenCount} ảnh`}
        style={[styles.photo, SMALL]}
        onPress={() => onClickViewFull(MAX_DRAWN)}
      >
        <Picture image={veiled[0]!} {...SMALL} />
        <View style={[styles.cover, styles.veil]}>
          <Text style={styles.count}>+ {hiddenCount}</Text>
        </View>
      </TouchableDebounce>
      {failedCount > 0 && (
        <TouchableDebounce
          accessibilityLabel={`Gửi lại ${failedCount} ảnh`}
          style={styles.corner}
          onPress={onClickRetry}
        >
          <FailureMark />
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * Until there is a readable uri nothing is drawn, and the grey background of the tile shows in its
 * place.
 */
function Picture({ image, ...size }: Size & { image: ChatImageItem }) {
  const uri = useReadableUri(getUrlFromImage(image));
  return uri === undefined ? null : <Thumbnail source={{ uri }} {...size} borderRadius={0} />;
}

const ImageRetryOverlay = () => (
  <View style={[styles.cover, styles.dimmed]}>
    <FailureMark />
  </View>
);

/**
 * The white disc behind the icon has a radius of 14, half the icon's size of 28, which makes it a
 * circle.
 */
const FailureMark = () => (
  <View style={styles.mark}>
    <Icon icon={iconsPNG.icError} size={28} color={AppColors.error} />
  </View>
);

/**
 * The tile clips its content, which rounds the corners of the picture and of the overlays, as
 * these have no radius of their own.
 */
const styles = StyleSheet.create({
  pair: { gap: AppSpaces.S4 },
  block: { gap: AppSpaces.S2 },
  photo: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: SPACING_VALUE.BORDER_RADIUS, overflow: 'hidden' },
  cover: { alignItems: 'center', inset: 0, justifyContent: 'center', position: 'absolute' },
  veil: { backgroundColor: 'rgba(52, 52, 52, 0.8)' },
  dimmed: { backgroundColor: AppColors.black_04 },
  count: { color: AppColors.white, fontSize: FSize.S24, fontWeight: '600' },
  mark: { backgroundColor: AppColors.white, borderRadius: 14 },
  corner: { bottom: 0, padding: 8, position: 'absolute', right: 0 },
});
