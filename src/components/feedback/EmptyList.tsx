/*
 * Fills the available space with a centred picture, a title, an optional message and an optional
 * button. Title and message each accept either a string, which gets the built-in text styling, or
 * an element, which is rendered as it is. Defaults cover the picture, title and button label, so
 * the component works without any props.
 */
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button } from '@/components/buttons/Button';
import type { IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppSpaces, FSize } from '@/theme/sizes';

import { fillAndCenter } from './fillAndCenter';

export interface EmptyListProps {
  /** A string, or an element to render instead. */
  title?: ReactNode;
  /**
   * Nothing is rendered when this is left out. `messageStyle` applies only to a string.
   */
  message?: ReactNode;
  emptyImage?: ImageSourcePropType;
  /** When set, a button is shown. */
  onPress?: () => void;
  /**
   * Has no effect without `onPress`, like the other button props.
   */
  buttonText?: string;
  buttonIcon?: IconName;
  /**
   * Merged after the built-in container style, so its values win.
   */
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * Ignored when `title` is an element, which has to bring its own style.
   */
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** The empty state of a list. */
export function EmptyList({
  title = 'Danh sách rỗng',
  message,
  emptyImage = ImagesPNG.hands_point,
  onPress,
  buttonText = 'Tải lại',
  buttonIcon,
  containerStyle,
  imageStyle,
  titleStyle,
  messageStyle,
  buttonStyle,
  buttonTextStyle,
}: EmptyListProps) {
  return (
    <View style={[styles.container, containerStyle]}>
      <Image source={emptyImage} resizeMode="contain" style={[styles.image, imageStyle]} />
      {typeof title === 'string' ? <Text style={[styles.title, titleStyle]}>{title}</Text> : title}
      {typeof message === 'string' ? <Text style={[styles.message, messageStyle]}>{message}</Text> : message}
      {onPress && (
        <Button
          iconName={buttonIcon}
          title={buttonText}
          onPress={onPress}
          buttonStyle={[styles.button, buttonStyle]}
          titleStyle={buttonTextStyle}
        />
      )}
    </View>
  );
}

/**
 * The container's paddings come after the spread, so they take precedence over the same keys in
 * `fillAndCenter`.
 */
const styles = StyleSheet.create({
  container: { ...fillAndCenter, paddingHorizontal: AppSpaces.S40, paddingVertical: AppSpaces.S16 },
  // When space is tight, the image shrinks instead of the text.
  image: { width: 240, height: 180, flexShrink: 1 },
  title: { fontSize: FSize.S16, fontWeight: '700', marginTop: AppSpaces.S16, textAlign: 'center' },
  message: { fontSize: FSize.S12, marginTop: AppSpaces.S4, textAlign: 'center' },
  button: { marginTop: AppSpaces.S16, paddingHorizontal: AppSpaces.S32 },
});
