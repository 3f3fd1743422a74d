/*
 * Renders a text field whose label moves between placeholder and caption, with an optional
 * counter, phone prefix, password toggle, verification icon and error message. The label's state
 * is derived on each render from focus and `value`, not stored. The caption, prefix and icons are
 * laid over the input with absolute positions, so `getPaddings` has to reserve matching room
 * inside the input. The caller's style is split in two: the outer part goes to the wrapping view,
 * the box part to the input and the pieces that must match it. Validity is not computed here but
 * comes in through the props.
 */
import { type ComponentType, memo, useId, useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextStyle, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { errorProps, FieldError, keepFocusProps, splitStyle } from './fieldParts';
import { TextInputWrapFont, type TextInputWrapFontProps } from './TextInputWrapFont';

/**
 * Props not named in the component are passed on to the input. The label, the counter and the
 * prefix look at `value` and not at the native text, so a field that is to keep its caption after
 * losing focus must be given `value`.
 */
export interface InputTitleProps extends TextInputWrapFontProps {
  /** The floating label: a placeholder while empty, a small caption above the text otherwise. */
  title?: string;
  /**
   * Adds a star to the placeholder or the label; it doesn't check that anything was entered.
   */
  isRequire?: boolean;
  /** "vn-phone-code" shows the country's code before the number; the value stays as typed. */
  mask?: string;
  /**
   * Has three states: false turns the border red and shows the message, true reserves more room at
   * the right, and undefined does neither.
   */
  isValid?: boolean;
  /**
   * Ignored unless `isValid` is exactly false.
   */
  inValidMessage?: string;
  /**
   * Shows the check mark and a green border, which gives way to the error and focus colours.
   */
  verifyTick?: boolean;
  /**
   * Puts a spinner in the place of the check mark. The border stays green if `verifyTick` is also
   * set.
   */
  verifyLoading?: boolean;
  /** Replaces the plain text input. */
  Input?: ComponentType<TextInputWrapFontProps>;
}

/**
 * Shared by the check mark and the spinner, so that swapping one for the other doesn't move the
 * row.
 */
const ICON_SIZE_PX = 24;
/**
 * The top padding that keeps the text below the floating caption.
 */
const LABEL_HEIGHT_PX = 26;
const PHONE_CODE = '+84 - ';
// Initial value for the default font size, so that the number doesn't jump before the prefix is measured.
const PHONE_CODE_WIDTH_PX = 61;
// The keyboard would otherwise autocorrect a revealed password.
const passwordProps = { autoCapitalize: 'none', autoCorrect: false } as const;

interface Contents {
  isLabelFloating: boolean;
  multiline: boolean;
  /** The room for the icons. */
  rightSpace: number;
  /** The width of the country's code, or 0 without one. */
  codeWidth: number;
}

/** Makes room for what surrounds the text. The field's own style wins where it can. */
function getPaddings(style: TextStyle, { isLabelFloating, multiline, rightSpace, codeWidth }: Contents): TextStyle {
  // The most specific padding wins, then the axis, then the overall one. With `??` a padding of 0
  // still counts as set by the caller.
  const top = style.paddingTop ?? style.paddingVertical ?? style.padding;
  const right = style.paddingRight ?? style.paddingHorizontal ?? style.padding;
  const left = style.paddingLeft ?? style.paddingHorizontal ?? style.padding;
  // Without a floating label a multiline field takes this fixed padding, even if its style sets
  // another top padding.
  const topWithoutLabel = multiline ? AppSpaces.S16 : (top ?? 0);
  // The floating case uses `||`, so a top padding of 0 also becomes 26 and the text doesn't run
  // under the caption. The measured code width already includes the prefix's own left inset, so
  // just an explicit left padding is added: a width of 61 gives 61 with none set and 71 with 10. A
  // percentage can't be added to a width and counts as 0.
  return {
    paddingTop: isLabelFloating ? top || LABEL_HEIGHT_PX : topWithoutLabel,
    paddingRight: right ?? rightSpace,
    paddingLeft: codeWidth ? codeWidth + (Number(left) || 0) : (left ?? AppSpaces.S16),
  };
}

/** The standard form field, with a floating label. */
export const InputTitle = memo(function InputTitle({
  title,
  placeholder,
  isRequire = false,
  value,
  maxLength,
  multiline = false,
  secureTextEntry = false,
  mask,
  isValid,
  inValidMessage,
  verifyTick = false,
  verifyLoading = false,
  editable = true,
  Input = TextInputWrapFont,
  style,
  onLayout,
  onFocus,
  onBlur,
  ...others
}: InputTitleProps) {
  // Follows the raw focus events, even on a read-only field; `isFocused` below filters them. A
  // field that becomes editable while it has focus therefore looks focused at once.
  const [hasFocus, setHasFocus] = useState(false);
  const [isRevealed, setIsRevealed] = useState(false);
  // Measured from the rendered prefix, because the caller's font size and weight change its width.
  const [codeWidth, setCodeWidth] = useState(PHONE_CODE_WIDTH_PX);
  const errorId = useId();
  // The split is redone when the identity of `style` changes, so a style object written inline by
  // the parent repeats it on each of the parent's renders.
  const { outerStyle, boxStyle } = useMemo(() => splitStyle(style), [style]);

  // Hides the text again once the field stops being a password, so that it starts hidden if it
  // becomes one later. Setting state during render is allowed here because the condition is false
  // on the next pass.
  if (isRevealed && !secureTextEntry) {
    setIsRevealed(false);
  }

  // Browsers also focus read-only fields.
  const isFocused = hasFocus && editable;
  // Without a title nothing floats. For a multiline field an empty string is enough to float the
  // label, but an undefined `value` is not.
  const isLabelFloating = !!title && (isFocused || !!value || (multiline && value !== undefined));
  // An empty multiline field shows its label at the top, but as large as a placeholder.
  const isLabelLarge = isLabelFloating && !isFocused && !value;
  // Tied to the floating label, since otherwise the prefix would lie over the placeholder. It
  // follows that a field without a title shows no prefix.
  const hasCode = isLabelFloating && mask === 'vn-phone-code';
  const hasVerifyIcon = verifyTick || verifyLoading;
  // The tick and the spinner share one place, so the count is 0, 1 or 2.
  const iconCount = Number(secureTextEntry) + Number(hasVerifyIcon);
  const error = isValid === false ? inValidMessage : undefined;
  const caption = title || placeholder;
  // A stored text can be longer than what may be typed.
  const remaining = maxLength && Math.max(maxLength - (value?.length ?? 0), 0);

  const backgroundColor = boxStyle.backgroundColor ?? AppColors.tertiary_grey_3;
  // The caption's background lies inside the 1 px border, so its corners need a radius 1 px
  // smaller than the box's to follow the same curve.
  const corner = Number(boxStyle.borderRadius ?? AppSpaces.S8) - 1;
  // Each icon takes 32, which is its 24 px and a gap of 8. Two icons thus add 64 to the margin,
  // while none makes the second argument 0 and leaves the default room.
  const rightSpace = Math.max(isValid ? AppSpaces.S40 : AppSpaces.S16, iconCount && AppSpaces.S8 + iconCount * 32);
  const paddings = getPaddings(boxStyle, {
    isLabelFloating,
    multiline,
    rightSpace,
    codeWidth: hasCode ? codeWidth : 0,
  });
  // The first match wins: error, then focus, then verified. The fallback is transparent rather
  // than no border, so the text doesn't shift when a colour appears.
  const borderColor =
    (isValid === false && AppColors.error) ||
    (isFocused && AppColors.black) ||
    (verifyTick && AppColors.primary_green) ||
    AppColors.transparent;

  // The order of the input's props matters. The password defaults come before the caller's props
  // and can be overridden, while the error props, handlers, value and style come after them and
  // can't. The computed paddings follow the box style for the same reason.
  return (
    <View onLayout={onLayout} style={outerStyle}>
      <View>
        <Input
          accessibilityLabel={caption}
          placeholderTextColor={AppColors.tertiary_grey}
          {...(secureTextEntry && passwordProps)}
          {...others}
          {...errorProps(error, errorId)}
          editable={editable}
          maxLength={maxLength}
          multiline={multiline}
          onBlur={event => {
            setHasFocus(false);
            onBlur?.(event);
          }}
          onFocus={event => {
            // The caller's handler is taken out of the props and called from here, as passing it
            // on directly would replace the focus tracking.
            setHasFocus(true);
            onFocus?.(event);
          }}
          placeholder={isLabelFloating || !caption ? undefined : caption + (isRequire ? '*' : '')}
          secureTextEntry={secureTextEntry && !isRevealed}
          style={[styles.input, multiline && styles.multiline, boxStyle, paddings, { borderColor }]}
          value={value}
        />
        {(isLabelFloating || !!maxLength) && (
          <View
            style={[
              styles.captionRow,
              isLabelFloating && { backgroundColor, borderTopLeftRadius: corner, borderTopRightRadius: corner },
              isLabelLarge && styles.largeCaptionRow,
            ]}
          >
            <Text numberOfLines={1} style={[styles.caption, isLabelLarge && styles.largeCaption]}>
              {isLabelFloating && title}
              {isLabelFloating && isRequire && (isLabelLarge ? '*' : <Text style={styles.star}>*</Text>)}
            </Text>
            {!!maxLength && <Text style={[styles.count, { backgroundColor }]}>{remaining}</Text>}
          </View>
        )}
        {hasCode && (
          <View onLayout={event => setCodeWidth(event.nativeEvent.layout.width)} style={styles.code}>
            <Text
              style={{
                color: AppColors.tertiary_grey,
                fontSize: boxStyle.fontSize ?? FSize.S16,
                fontWeight: boxStyle.fontWeight ?? '500',
              }}
            >
              {PHONE_CODE}
            </Text>
          </View>
        )}
        {iconCount > 0 && (
          <View style={[styles.icons, { pointerEvents: secureTextEntry ? 'auto' : 'none' }]}>
            {secureTextEntry && (
              <TouchableDebounce
                accessibilityLabel={isRevealed ? 'Ẩn mật khẩu' : 'Hiện mật khẩu'}
                hitSlop={HitSlop}
                noDebounce
                onPress={() => setIsRevealed(!isRevealed)}
                {...keepFocusProps}
              >
                <Icon icon={isRevealed ? 'eye_watch' : 'eye'} />
              </TouchableDebounce>
            )}
            {verifyLoading ? (
              <ActivityIndicator color={AppColors.tertiary_grey} style={styles.spinner} />
            ) : (
              verifyTick && (
                <Icon
                  accessible
                  accessibilityLabel="Đã xác thực"
                  color={AppColors.primary_green}
                  icon="check_circle"
                  size={ICON_SIZE_PX}
                />
              )
            )}
          </View>
        )}
      </View>
      <FieldError nativeID={errorId}>{error}</FieldError>
    </View>
  );
});

/**
 * The overlays ignore presses so that a tap on them still focuses the input; the icon row accepts
 * them just for a password. The caption row is inset by 1 px on three sides to leave the input's
 * border visible.
 */
const styles = StyleSheet.create({
  input: {
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    backgroundColor: AppColors.tertiary_grey_3,
    color: AppColors.black,
    fontSize: FSize.S16,
    fontWeight: '500',
    height: AppSpaces.S60,
  },
  multiline: { textAlignVertical: 'top' },
  // Presses go through to the field beneath.
  captionRow: {
    flexDirection: 'row',
    height: AppSpaces.S24,
    left: 1,
    pointerEvents: 'none',
    position: 'absolute',
    right: 1,
    top: 1,
  },
  caption: {
    color: AppColors.tertiary_grey,
    flex: 1,
    fontSize: FSize.S10,
    marginLeft: AppSpaces.S16,
    marginRight: AppSpaces.S8,
    marginTop: AppSpaces.S8,
  },
  largeCaptionRow: { height: AppSpaces.S44 },
  largeCaption: { fontSize: FSize.S16, marginTop: AppSpaces.S16 },
  star: { color: AppColors.error, fontSize: FSize.S10 },
  count: {
    alignSelf: 'flex-start',
    color: AppColors.tertiary_grey,
    fontSize: FSize.S10,
    lineHeight: 12,
    marginRight: AppSpaces.S8,
    marginTop: AppSpaces.S4,
  },
  code: {
    height: AppSpaces.S36,
    justifyContent: 'center',
    left: 0,
    paddingLeft: AppSpaces.S16,
    // Aligns the prefix with the typed text.
    paddingTop: AppSpaces.S2,
    pointerEvents: 'none',
    position: 'absolute',
    top: AppSpaces.S24,
  },
  icons: { flexDirection: 'row', gap: AppSpaces.S8, position: 'absolute', right: AppSpaces.S8, top: AppSpaces.S28 },
  spinner: { height: ICON_SIZE_PX, width: ICON_SIZE_PX },
});
