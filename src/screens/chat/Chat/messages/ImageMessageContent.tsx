import { StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text, Thumbnail } from '@/components/DesignKit';
import { SPACING_VALUE } from '@/components/messages/messageStyle';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import { getReadableUri } from '@/platform/localFiles/localFiles';
import { useReadableUri } from '@/platform/localFiles/useReadableUri';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { getUrlFromImage, hasPhotoFailed } from '@/utils/chatImages';
import { NavigationServices } from '@/utils/NavigationServices';

interface Frame {
  width: number;
  height: number;
  left?: number;
  top?: number;
}

const lastFrame: Frame = { left: 192, top: 123, width: 93, height: 122 };

/** For one photo, for two, and for three or more. */
const layouts: { size: Frame; frames: Frame[] }[] = [
  { size: { width: 134, height: 175 }, frames: [{ width: 134, height: 175 }] },
  {
    size: { width: 268, height: 175 },
    frames: [
      { width: 132, height: 175 },
      { left: 136, width: 132, height: 175 },
    ],
  },
  {
    size: { width: 285, height: 245 },
    frames: [{ width: 190, height: 245 }, { left: 192, width: 93, height: 121 }, lastFrame],
  },
];

interface ImageMessageContentProps {
  message: ChatMessage;
  onRetrySendImage(message: ChatMessage): void;
}

/** Up to three of a message's photos; a veil over the third counts the rest. */
export function ImageMessageContent({ message, onRetrySendImage }: ImageMessageContentProps) {
  const images = message.images ?? [];
  const layout = layouts[Math.min(images.length, layouts.length) - 1];
  if (!layout) {
    return null;
  }
  const { size, frames } = layout;
  const addresses = images.map(getUrlFromImage);
  const hiddenCount = images.length - frames.length;
  const failedUnderVeil = images.slice(frames.length - 1).filter(hasPhotoFailed).length;

  const openGallery = async (activeIndex: number) => {
    const imageUrls = await Promise.all(addresses.map(address => getReadableUri(address).catch(() => '')));
    NavigationServices.navigate('ImagesZoomViewer', { imageUrls, activeIndex });
  };
  const retry = () => onRetrySendImage(message);

  const renderPhoto = (frame: Frame, index: number) => {
    const isVeiled = frame === lastFrame && hiddenCount > 0;
    const isFailed = !isVeiled && hasPhotoFailed(images[index]!);
    const label = isVeiled ? `Xem thêm ${hiddenCount} ảnh` : `${isFailed ? 'Gửi lại' : 'Xem'} ảnh ${index + 1}`;
    return (
      <TouchableDebounce
        key={index}
        accessibilityLabel={label}
        style={[styles.photo, frame]}
        onPress={isFailed ? retry : () => openGallery(isVeiled ? frames.length : index)}
      >
        <Photo address={addresses[index]} frame={frame} />
        {isVeiled && (
          <View style={[styles.cover, styles.veil]}>
            <Text style={styles.count}>+ {hiddenCount}</Text>
          </View>
        )}
        {isFailed && (
          <View style={[styles.cover, styles.dimmed]}>
            <FailureMark />
          </View>
        )}
      </TouchableDebounce>
    );
  };

  return (
    <View style={size}>
      {frames.map(renderPhoto)}
      {hiddenCount > 0 && failedUnderVeil > 0 && (
        <TouchableDebounce accessibilityLabel={`Gửi lại ${failedUnderVeil} ảnh`} style={styles.corner} onPress={retry}>
          <FailureMark />
        </TouchableDebounce>
      )}
    </View>
  );
}

const FailureMark = () => (
  <View style={styles.mark}>
    <Icon icon={iconsPNG.icError} size={28} color={AppColors.error} />
  </View>
);

function Photo({ address, frame: { width, height } }: { address?: string; frame: Frame }) {
  const uri = useReadableUri(address);
  return uri === undefined ? null : <Thumbnail source={{ uri }} width={width} height={height} borderRadius={0} />;
}

const styles = StyleSheet.create({
  photo: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: SPACING_VALUE.BORDER_RADIUS,
    overflow: 'hidden',
    position: 'absolute',
  },
  cover: { alignItems: 'center', inset: 0, justifyContent: 'center', position: 'absolute' },
  veil: { backgroundColor: 'rgba(52, 52, 52, 0.8)' },
  dimmed: { backgroundColor: AppColors.black_04 },
  count: { color: AppColors.white, fontSize: FSize.S24, fontWeight: '600' },
  mark: { backgroundColor: AppColors.white, borderRadius: 14 },
  corner: { bottom: 0, padding: 8, position: 'absolute', right: 0 },
});
