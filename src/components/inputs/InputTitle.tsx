import { memo, useId, useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { errorProps, FieldError, keepFocus, splitStyle } from './fieldParts';
import { TextInputWrapFont, type TextInputWrapFontProps } from './TextInputWrapFont';

export interface InputTitleProps extends TextInputWrapFontProps {
  /** Stands in the empty field, and small above the text otherwise. */
  title?: string;
  isRequire?: boolean;
  /** "vn-phone-code" shows the country's code before the number; the value stays as typed. */
  mask?: string;
  isValid?: boolean;
  inValidMessage?: string;
  verifyTick?: boolean;
  verifyLoading?: boolean;
}

const MARK = 24;
const PHONE_CODE = '+84 - ';
// In the usual type size. Each phone measures its own, but a number must not jump when its field appears.
const PHONE_CODE_WIDTH = 61;
// Once it's shown, the keyboard would correct a password like any text.
const passwordTyping = { autoCapitalize: 'none', autoCorrect: false } as const;

/** The field of nearly every form: its caption makes room for the text. */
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
  style,
  onLayout,
  onFocus,
  onBlur,
  ...others
}: InputTitleProps) {
  const [hasFocus, setHasFocus] = useState(false);
  const [isRevealed, setIsRevealed] = useState(false);
  const [codeWidth, setCodeWidth] = useState(PHONE_CODE_WIDTH);
  const errorId = useId();
  const { place, look } = useMemo(() => splitStyle(style), [style]);

  if (isRevealed && !secureTextEntry) {
    setIsRevealed(false);
  }

  // A browser also focuses a field that takes no text.
  const isFocused = hasFocus && editable;
  const isRaised = !!title && (isFocused || !!value || (multiline && value !== undefined));
  const hasCode = isRaised && mask === 'vn-phone-code';
  const hasVerifyMark = verifyTick || verifyLoading;
  const marks = Number(secureTextEntry) + Number(hasVerifyMark);
  const error = isValid === false ? inValidMessage : undefined;
  const caption = title || placeholder;

  const backgroundColor = look.backgroundColor ?? AppColors.tertiary_grey_3;
  const corner = Number(look.borderRadius ?? AppSpaces.S8) - 1;
  const top = look.paddingTop ?? look.paddingVertical ?? look.padding;
  const right = look.paddingRight ?? look.paddingHorizontal ?? look.padding;
  const left = look.paddingLeft ?? look.paddingHorizontal ?? look.padding;
  const computed = {
    borderColor:
      (isValid === false && AppColors.error) ||
      (isFocused && AppColors.black) ||
      (verifyTick && AppColors.primary_green) ||
      AppColors.transparent,
    paddingTop: isRaised ? top || 26 : multiline ? AppSpaces.S16 : (top ?? 0),
    paddingRight: right ?? Math.max(isValid ? AppSpaces.S40 : AppSpaces.S16, marks && AppSpaces.S8 + marks * 32),
    paddingLeft: hasCode ? codeWidth + (Number(left) || 0) : (left ?? AppSpaces.S16),
  };

  return (
    <View onLayout={onLayout} style={place}>
      <View>
        <TextInputWrapFont
          accessibilityLabel={caption}
          placeholderTextColor={AppColors.tertiary_grey}
          {...(secureTextEntry && passwordTyping)}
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
            setHasFocus(true);
            onFocus?.(event);
          }}
          placeholder={isRaised || !caption ? undefined : caption + (isRequire ? '*' : '')}
          secureTextEntry={secureTextEntry && !isRevealed}
          style={[styles.input, multiline && styles.multiline, look, computed]}
          value={value}
        />
        {(isRaised || !!maxLength) && (
          <View
            style={[
              styles.strip,
              isRaised && { backgroundColor, borderTopLeftRadius: corner, borderTopRightRadius: corner },
            ]}
          >
            <Text numberOfLines={1} style={styles.caption}>
              {isRaised && title}
              {isRaised && isRequire && <Text style={styles.star}>*</Text>}
            </Text>
            {!!maxLength && <Text style={[styles.count, { backgroundColor }]}>{maxLength - (value?.length ?? 0)}</Text>}
          </View>
        )}
        {hasCode && (
          <View onLayout={event => setCodeWidth(event.nativeEvent.layout.width)} style={styles.code}>
            <Text
              style={{
                color: AppColors.tertiary_grey,
                fontSize: look.fontSize ?? FSize.S16,
                fontWeight: look.fontWeight ?? '500',
              }}
            >
              {PHONE_CODE}
            </Text>
          </View>
        )}
        {marks > 0 && (
          <View style={[styles.marks, { pointerEvents: secureTextEntry ? 'auto' : 'none' }]}>
            {secureTextEntry && (
              <TouchableDebounce
                accessibilityLabel={isRevealed ? 'Ẩn mật khẩu' : 'Hiện mật khẩu'}
                hitSlop={HitSlop}
                noDebounce
                onPress={() => setIsRevealed(!isRevealed)}
                {...keepFocus}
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
                  size={MARK}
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
  strip: {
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
  star: { color: AppColors.error, fontSize: FSize.S10 },
  count: {
    alignSelf: 'flex-start',
    color: AppColors.tertiary_grey_2,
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
    // The typed text begins that much lower.
    paddingTop: AppSpaces.S2,
    pointerEvents: 'none',
    position: 'absolute',
    top: AppSpaces.S24,
  },
  marks: { flexDirection: 'row', gap: AppSpaces.S8, position: 'absolute', right: AppSpaces.S8, top: AppSpaces.S28 },
  spinner: { height: MARK, width: MARK },
});
