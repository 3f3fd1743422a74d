/*
 * Shows a comment's picture at a fixed size and opens it in the zoom viewer when pressed.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Thumbnail } from '@/components/DesignKit';
import { AppSpaces } from '@/theme/sizes';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { NavigationServices } from '@/utils/NavigationServices';

interface CommentImageProps {
  /** The name of a stored image. */
  imageName: string;
  /**
   * Handed on to the touchable, which takes the touch itself, so a long press on the picture can
   * do what it does on the comment around it.
   */
  onLongPress?: () => void;
}

export function CommentImage({ imageName, onLongPress }: CommentImageProps) {
  // Built once and used twice, so the viewer opens the same image as the one shown.
  const link = convertImageNameToLinkImage(imageName);
  return (
    <TouchableDebounce
      accessibilityLabel="Xem ảnh"
      style={styles.frame}
      onPress={() => NavigationServices.navigate('ImagesZoomViewer', { imageUrls: [link] })}
      onLongPress={onLongPress}
    >
      <Thumbnail height={AppSpaces.S160} source={{ uri: link }} width={AppSpaces.S128} />
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({ frame: { alignSelf: 'flex-start', marginTop: AppSpaces.S8 } });
