/*
 * Shows a search icon until it is pressed, then a text field with a cancel button in its place.
 * Opening tells the parent, mounts the field and slides it in; closing slides it out first and
 * only then tells the parent and brings the icon back. One animated value holds the horizontal
 * offset for both directions, and a timer ties the end of the closing slide to the change of
 * state.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { TextInputWrapFont } from '@/components/inputs/TextInputWrapFont';
import { TriggerInput } from '@/components/inputs/TriggerInput';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppTheme } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface HeaderSearchAnimationProps {
  value?: string;
  onChangeText?: (text: string) => void;
  placeholderSearch?: string;
  /**
   * Called with true as soon as the icon is pressed, but with false only once the field has slid
   * out.
   */
  onStatusShowFullSearchInput?: (isOpen: boolean) => void;
  /** The field keeps its own text and reports hashtags or mentions. */
  triggerInput?: boolean;
  trigger?: string;
  onTriggeredHashtag?: (word?: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Width of the collapsed field. */
export const SEARCH_ICON_SIZE_PX = 35;

const OPEN_MS = 350;
/**
 * Also the delay before the field is removed, so that the slide can finish.
 */
const CLOSE_MS = 200;

/** A search icon that opens into a field, which slides in from the left. */
export function HeaderSearchAnimation({
  value,
  onChangeText,
  placeholderSearch = 'search animation',
  onStatusShowFullSearchInput,
  triggerInput = false,
  trigger,
  onTriggeredHashtag,
  style,
}: HeaderSearchAnimationProps) {
  const [isOpen, setIsOpen] = useState(false);
  // The first opening slides in from -200; later ones start from -500, where closing left the
  // value. The state initialiser creates the value once and keeps it across renders.
  const [left] = useState(() => new Animated.Value(-200));
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // If the header is removed during the closing slide, the pending timer must not call the parent
  // any more.
  useEffect(() => () => clearTimeout(closeTimer.current), []);

  // The native driver is used everywhere but on the web.
  const slide = (toValue: number, duration: number) =>
    Animated.timing(left, { toValue, duration, useNativeDriver: Platform.OS !== 'web' }).start();

  const open = () => {
    onStatusShowFullSearchInput?.(true);
    setIsOpen(true);
    slide(0, OPEN_MS);
  };

  const close = () => {
    // A second press on cancel restarts the wait, so the parent hears of the closing once.
    clearTimeout(closeTimer.current);
    slide(-500, CLOSE_MS);
    // Removing the field right away would cut the slide short.
    closeTimer.current = setTimeout(() => {
      onStatusShowFullSearchInput?.(false);
      setIsOpen(false);
    }, CLOSE_MS);
  };

  if (!isOpen) {
    return (
      <TouchableDebounce
        noDebounce
        accessibilityLabel="Tìm kiếm"
        hitSlop={HitSlop}
        onPress={open}
        style={[styles.button, style]}
      >
        <Icon icon="search" color={AppTheme.colors.secondary} />
      </TouchableDebounce>
    );
  }

  // The field is mounted by opening it, so `autoFocus` brings up the keyboard without a second
  // tap.
  const inputProps = {
    autoFocus: true,
    onChangeText,
    placeholder: placeholderSearch,
    style: styles.input,
  };
  return (
    <Animated.View style={[styles.row, style, { transform: [{ translateX: left }] }]}>
      {triggerInput ? (
        <TriggerInput
          {...inputProps}
          defaultValue={value}
          trigger={trigger}
          onTriggered={onTriggeredHashtag}
          textInputProps={{ placeholderTextColor: AppTheme.colors.tertiary }}
          styleContainer={styles.triggerInput}
        />
      ) : (
        <TextInputWrapFont {...inputProps} value={value} />
      )}
      <TouchableDebounce noDebounce hitSlop={HitSlop} onPress={close} style={styles.cancel}>
        <Text style={styles.cancelText}>Huỷ</Text>
      </TouchableDebounce>
    </Animated.View>
  );
}

/**
 * A fixed width, worked out once when the module loads; the 84 left over makes room for the
 * margins and the cancel button.
 */
const INPUT_WIDTH_PX = Dimens.width - 84;

const styles = StyleSheet.create({
  button: { alignItems: 'center', height: SEARCH_ICON_SIZE_PX, justifyContent: 'center', width: SEARCH_ICON_SIZE_PX },
  row: { alignItems: 'center', flexDirection: 'row' },
  triggerInput: { width: 'auto' },
  input: {
    backgroundColor: AppTheme.colors.greyBackGround,
    borderRadius: 8,
    fontSize: FSize.S16,
    height: AppSpaces.S36,
    marginLeft: AppSpaces.S14,
    paddingHorizontal: AppSpaces.S12,
    width: INPUT_WIDTH_PX,
  },
  cancel: { alignItems: 'center', height: 35, justifyContent: 'center', marginLeft: 5, width: 35 },
  cancelText: { color: AppTheme.colors.secondary, fontSize: FSize.S12, fontWeight: 'bold' },
});
