/*
 * Draws the strip at the top of a sheet: a centred title of at most two lines, with a close button
 * laid over its right edge. The strip's height is exported because useSheetHeight adds the same
 * constant to the content height, which keeps the sheet tall enough for the bar.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface SheetTitleBarProps {
  title?: string;
  /** Called when the close button is pressed. */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  closeButtonStyle?: StyleProp<ViewStyle>;
}

/**
 * A containerStyle that sets another height does not change the sum in useSheetHeight.
 */
export const CONTENT_HEIGHT_TITLE = 60;

export function SheetTitleBar({ title, onPress, containerStyle, titleStyle, closeButtonStyle }: SheetTitleBarProps) {
  return (
    <View style={[styles.bar, containerStyle]}>
      <Text accessibilityRole="header" numberOfLines={2} style={[styles.title, titleStyle]}>
        {title}
      </Text>
      <TouchableDebounce accessibilityLabel="Đóng" style={[styles.close, closeButtonStyle]} onPress={() => onPress?.()}>
        <Icon icon="x" />
      </TouchableDebounce>
    </View>
  );
}

/**
 * The close button is absolutely positioned and takes no room in the layout. The S48 padding on
 * both sides keeps the title centred and clear of the S48-wide button.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.white,
    height: CONTENT_HEIGHT_TITLE,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S48,
    width: '100%',
  },
  title: { fontSize: AppTheme.fontSize.h2, fontWeight: 'bold', textAlign: 'center' },
  close: {
    alignItems: 'center',
    bottom: 0,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: AppSpaces.S48,
  },
});
