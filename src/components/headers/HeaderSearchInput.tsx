/*
 * Draws a text field with overlays placed on top of it: a search icon on the left, and on the
 * right either the area button or a cancel button. The text belongs to the parent, while the
 * expanded state is kept here. Only the trigger field expands, on focus; it collapses when cancel
 * is pressed or when the parent sets `isShowViewSearch` to false, and the parent is told in each
 * case. The overlays and the field's padding follow from the expanded state, the text and the area
 * props.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { TextInputWrapFont } from '@/components/inputs/TextInputWrapFont';
import { TriggerInput, type TriggerInputHandle } from '@/components/inputs/TriggerInput';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface HeaderSearchInputProps {
  /**
   * The parent must store what `onChangeText` reports and pass it back, or the field won't show
   * the typed text.
   */
  keySearching: string;
  onChangeText?: (text: string) => void;
  placeholderSearch?: string;
  onSubmitSearch?: () => void;
  /** Called when the field expands to full width or collapses. */
  onStatusShowFullSearchInput?: (isExpanded: boolean) => void;
  /** false collapses the field. */
  isShowViewSearch?: boolean;
  /** The field expands on focus and reports hashtags or mentions. */
  triggerInput?: boolean;
  trigger?: string;
  onTriggeredHashtag?: (word?: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  position?: { areaText?: string };
  /** In km. */
  distance?: number | 'MAXIMUM';
  /**
   * Called when the area at the right end is pressed.
   */
  positionOnPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The rounded search field of a header, with the user's area at its right end. */
export function HeaderSearchInput({
  keySearching,
  onChangeText,
  placeholderSearch = 'Tìm kiếm mặt hàng',
  onSubmitSearch,
  onStatusShowFullSearchInput,
  isShowViewSearch,
  triggerInput = false,
  trigger,
  onTriggeredHashtag,
  onFocus,
  onBlur,
  position,
  distance,
  positionOnPress,
  style,
}: HeaderSearchInputProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  // Typed as both kinds of field because either may be mounted; the search icon uses it to focus
  // the field under it.
  const input = useRef<TextInput & TriggerInputHandle>(null);

  // Remembers the last prop value so that a change can be handled during render. When true becomes
  // false on an expanded field, it collapses before anything is drawn; a change to true or
  // undefined leaves it as it is and doesn't expand it.
  const [wasShown, setWasShown] = useState(isShowViewSearch);
  if (isShowViewSearch !== wasShown) {
    setWasShown(isShowViewSearch);
    setIsExpanded(isExpanded && isShowViewSearch !== false);
  }
  // Reads the parent's callback at call time, so that a new function on each render doesn't run
  // the effect again.
  const notifyCollapsed = useEffectEvent(() => onStatusShowFullSearchInput?.(false));
  // Tells the parent in an effect, since its state must not be changed while this component
  // renders. This also runs on mount if the prop starts as false.
  useEffect(() => {
    if (isShowViewSearch === false) {
      notifyCollapsed();
    }
  }, [isShowViewSearch]);

  // Either prop is enough. With `distance` 5 alone, the area shows the pin and "< 5km"; with an
  // empty `position` object alone, it shows just the pin.
  const hasArea = !isExpanded && (position !== undefined || distance !== undefined);
  // The icon lies over the start of the field, so it goes away as soon as there is text.
  const hasIcon = !isExpanded && keySearching === '';
  // Shared by both kinds of field. The style entries are in order: a later one replaces the base
  // padding on the side where an overlay lies.
  const inputProps = {
    ref: input,
    value: keySearching,
    onChangeText,
    placeholder: placeholderSearch,
    onSubmitEditing: onSubmitSearch,
    onBlur,
    style: [
      styles.input,
      hasIcon && styles.besideIcon,
      hasArea && styles.besideArea,
      isExpanded && styles.besideCancel,
    ],
  };
  // The trigger field takes these through `textInputProps`, the plain one directly.
  const search = { placeholderTextColor: AppTheme.colors.tertiary, returnKeyType: 'search' } as const;

  return (
    <View style={[styles.box, style]}>
      {triggerInput ? (
        <TriggerInput
          {...inputProps}
          trigger={trigger}
          onTriggered={onTriggeredHashtag}
          textInputProps={search}
          onFocus={() => {
            setIsExpanded(true);
            onStatusShowFullSearchInput?.(true);
            onFocus?.();
          }}
        />
      ) : (
        <TextInputWrapFont {...inputProps} {...search} onFocus={onFocus} />
      )}
      {hasIcon && (
        <TouchableDebounce
          accessibilityLabel="Tìm kiếm"
          hitSlop={HitSlop}
          onPress={() => input.current?.focus()}
          style={styles.icon}
        >
          <Icon icon="search" size={20} color={AppTheme.colors.tertiary} />
        </TouchableDebounce>
      )}
      {hasArea && (
        <TouchableDebounce hitSlop={HitSlop} onPress={positionOnPress} style={styles.area}>
          <Icon icon="person_pin_circle" size={20} color={AppTheme.colors.secondary} />
          <View style={styles.areaTexts}>
            {!!position?.areaText && (
              <Text numberOfLines={1} style={styles.areaText}>
                {position.areaText}
              </Text>
            )}
            {distance !== undefined && (
              <Text numberOfLines={1} style={styles.distance}>
                {distance === 'MAXIMUM' ? 'Tất cả' : `< ${distance}km`}
              </Text>
            )}
          </View>
        </TouchableDebounce>
      )}
      {isExpanded && (
        <TouchableDebounce
          hitSlop={HitSlop}
          onPress={() => {
            // Cancelling also empties the text, so a parent that stores it gets the search icon
            // back in the collapsed field.
            setIsExpanded(false);
            Keyboard.dismiss();
            onStatusShowFullSearchInput?.(false);
            onChangeText?.('');
          }}
          style={styles.cancel}
        >
          <Text style={styles.cancelText}>Hủy</Text>
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * The overlays are positioned absolutely and take no room, so each `beside` padding must exceed
 * the overlay's width plus its offset, or the text would run under it.
 */
const styles = StyleSheet.create({
  box: { flex: 1, height: AppSpaces.S40 },
  input: {
    backgroundColor: AppTheme.colors.greyBackGround,
    borderRadius: 20,
    fontSize: FSize.S14,
    height: AppSpaces.S40,
    paddingLeft: AppSpaces.S8,
    paddingRight: AppSpaces.S8,
  },
  besideIcon: { paddingLeft: AppSpaces.S36 },
  besideArea: { paddingRight: 118 },
  besideCancel: { paddingRight: AppSpaces.S50 },
  icon: { bottom: 0, justifyContent: 'center', left: AppSpaces.S10, position: 'absolute', top: 0 },
  area: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: 18,
    bottom: AppSpaces.S2,
    flexDirection: 'row',
    gap: AppSpaces.S4,
    paddingHorizontal: AppSpaces.S8,
    position: 'absolute',
    right: AppSpaces.S2,
    top: AppSpaces.S2,
    width: AppSpaces.S110,
  },
  areaTexts: { flex: 1 },
  areaText: { color: AppTheme.colors.secondary, fontSize: FSize.S10, fontWeight: '600' },
  distance: { color: AppTheme.colors.tertiary, fontSize: FSize.S10 },
  cancel: { bottom: 0, justifyContent: 'center', position: 'absolute', right: AppSpaces.S14, top: 0 },
  cancelText: { color: AppTheme.colors.secondary, fontSize: FSize.S12, fontWeight: 'bold' },
});
