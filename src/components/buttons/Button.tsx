/*
 * Draws the app's button on top of `TouchableDebounce`, which handles the presses. The props
 * become layers of style, where a later one overrides an earlier one: base, height and radius,
 * type, the caller's style, and last the disabled style. The content is either a spinner or the
 * icon and title, and the accessible name sits on the touchable itself, so it stays when the
 * spinner replaces the title.
 */
import { memo, type ReactElement } from 'react';
import {
  type ColorValue,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Spinner } from '@/components/feedback/Spinner';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text, type TextProps } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { TouchableDebounce, type TouchableDebounceProps } from './TouchableDebounce';

export interface BaseButtonProps extends Omit<
  TouchableDebounceProps,
  'accessibilityLabel' | 'children' | 'loadingProps' | 'style'
> {
  type?: 'solid' | 'outline' | 'clear';
  /** The string "32" also makes the title small; a number only sets the height. */
  height?: number | `${number}`;
  /** Shows a spinner instead of the content. Presses still fire; `useRequest` and `useSubmit` ignore them. */
  loading?: boolean;
  /** An icon name, or an element to render as is. */
  iconName?: IconName | ReactElement;
  iconIsRight?: boolean;
  iconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: TextProps['numberOfLines'];
  buttonColor?: ColorValue;
  /**
   * 24 by default, half the default height of 48, which rounds the ends fully.
   */
  borderRadius?: number;
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after `buttonStyle`, and only while disabled.
   */
  disabledStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after the grey of a disabled title, so a colour given here wins.
   */
  disabledTitleStyle?: StyleProp<TextStyle>;
}

/** Screen readers need either a title or a label. */
type ButtonLabelProps = { title: string; accessibilityLabel?: string } | { title?: string; accessibilityLabel: string };

export type ButtonProps = BaseButtonProps & ButtonLabelProps;

/**
 * A lower button gets extra touch area on each side to make up the difference: a height of 32
 * gives (44 - 32) / 2 = 6, while 48 gives -2, which is raised to 0.
 */
const MIN_TOUCH_HEIGHT_PX = 44;

/**
 * `loading` is not passed on, because `TouchableDebounce` ignores presses while its own `loading`
 * is set; this button draws the spinner itself and stays pressable. `memo` compares props
 * shallowly, so an inline style, icon element or handler from the caller still makes it render
 * again.
 */
export const Button = memo(function Button({
  title,
  accessibilityLabel,
  onPress,
  type = 'solid',
  height = '48',
  loading = false,
  disabled = false,
  iconName,
  iconIsRight = false,
  iconStyle,
  titleStyle,
  numberOfLines,
  buttonColor,
  borderRadius = AppSpaces.S24,
  buttonStyle,
  disabledStyle,
  disabledTitleStyle,
  ...others
}: ButtonProps) {
  // A name becomes an `Icon` that turns grey when disabled. An element is used untouched, so
  // neither that grey nor `iconStyle` reaches it.
  const icon =
    typeof iconName === 'string' ? (
      <Icon icon={iconName} color={disabled ? AppColors.tertiary_grey : undefined} style={iconStyle} />
    ) : (
      iconName
    );
  // Being disabled beats `buttonColor`. The result is used by the solid type alone, so
  // `buttonColor` does nothing for an outline or clear button.
  const solidColor = disabled ? AppColors.tertiary_grey_3 : buttonColor || AppColors.primary_yellow;

  return (
    <TouchableDebounce
      activeOpacity={onPress ? 0.6 : 1}
      hitSlop={Math.max(0, (MIN_TOUCH_HEIGHT_PX - Number(height)) / 2)}
      {...others}
      accessibilityLabel={accessibilityLabel || title}
      aria-busy={loading || undefined}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        { height: Number(height), borderRadius },
        icon && !title && styles.iconOnly,
        type === 'solid' && { backgroundColor: solidColor },
        type === 'outline' && styles.outline,
        type === 'outline' && disabled && styles.disabledOutline,
        buttonStyle,
        disabled && disabledStyle,
      ]}
    >
      {loading ? (
        <Spinner />
      ) : (
        <>
          {!iconIsRight && icon}
          {!!title && (
            <Text
              numberOfLines={numberOfLines}
              style={[
                styles.title,
                icon && styles.titleBesideIcon,
                height === '32' && styles.smallTitle,
                titleStyle,
                disabled && styles.disabledTitle,
                disabled && disabledTitleStyle,
              ]}
            >
              {title}
            </Text>
          )}
          {iconIsRight && icon}
        </>
      )}
    </TouchableDebounce>
  );
});

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S16,
  },
  iconOnly: { paddingHorizontal: AppSpaces.S8 },
  outline: { borderColor: AppTheme.colors.black, borderWidth: 1 },
  disabledOutline: { borderColor: '#999999' },
  title: { flexShrink: 1, fontSize: FSize.S14, fontWeight: '600', textAlign: 'center' },
  smallTitle: { fontSize: FSize.S12 },
  titleBesideIcon: { marginLeft: AppSpaces.S8 },
  disabledTitle: { color: AppColors.tertiary_grey },
});
