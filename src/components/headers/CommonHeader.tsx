/*
 * Renders a bar of left buttons, a middle part and right buttons. The middle is, in order of
 * priority, the caller's own element, an icon that opens into a search field, a plain search
 * field, or the title. Text typed into either field goes to `onChangeText` at once and to
 * `onSearchKey` after a debounce. Both kinds of field report opening and closing through one
 * callback, which stores the state here as well as telling the caller. While a field is open both
 * button groups disappear, so that it can use the whole width.
 */
import { memo, type ReactElement, type ReactNode, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { HeaderSearchAnimation, SEARCH_ICON_SIZE_PX } from './HeaderSearchAnimation';
import { HeaderSearchInput, type HeaderSearchInputProps } from './HeaderSearchInput';

export interface HeaderButtonItem {
  /**
   * Used as the React key, so it must be unique within its side.
   */
  id: number | string;
  /** Rendered as is, instead of a button. */
  customComponent?: ReactElement | (() => ReactNode);
  /** Hides the item. Only applies to `right`. */
  invisible?: boolean;
  isIcon?: boolean;
  nameIcon?: IconName;
  heightIcon?: number;
  /** Not used: icons are square. */
  widthIcon?: number;
  colorIcon?: ColorValue;
  textButton?: string;
  /** The accessible name of an icon button. */
  accessibilityLabel?: string;
  styleButton?: StyleProp<ViewStyle>;
  styleTextButton?: StyleProp<TextStyle>;
  onHandle?: () => void;
}

export interface CommonHeaderProps extends Pick<
  HeaderSearchInputProps,
  | 'distance'
  | 'isShowViewSearch'
  | 'onBlur'
  | 'onChangeText'
  | 'onFocus'
  | 'onSubmitSearch'
  | 'onTriggeredHashtag'
  | 'placeholderSearch'
  | 'position'
  | 'positionOnPress'
  | 'trigger'
  | 'triggerInput'
> {
  /** Defaults to the back button. */
  left?: HeaderButtonItem[];
  right?: HeaderButtonItem[];
  /** A string, or an element when `isSearchAnimation` is set. */
  title?: ReactNode;
  /** Replaces the title or search field. */
  center?: ReactNode;
  /**
   * Removes the back button. An empty `left` does not, since it falls back to the default.
   */
  isNoLeft?: boolean;
  /** A line under the header. */
  isShadow?: boolean;
  /** Goes back by default. */
  onBack?: () => void;
  /**
   * Like the default icon height and left button style below, this reaches the back button only;
   * items passed in `left` or `right` bring their own.
   */
  colorIconDefault?: ColorValue;
  heightIconDefault?: number;
  /** Not used: icons are square. */
  widthIconDefault?: number;
  styleButtonLeftDefault?: StyleProp<ViewStyle>;
  styleContainer?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  /** A search field in the middle. */
  isSearch?: boolean;
  /** A search icon beside the title, which opens into a field. */
  isSearchAnimation?: boolean;
  /**
   * Puts the title before the search icon instead of after it.
   */
  isTitleLeftInCaseSearchAnimation?: boolean;
  keySearching?: string;
  /** Called with the debounced search text. */
  onSearchKey?: (text: string) => void;
  /** Called when a search field opens or closes. */
  onSetStatusShowViewSearch?: (isOpen: boolean) => void;
}

const HEIGHT_PX = 56;
const SEARCH_DEBOUNCE_MS = 400;

// Widths used to centre the title.
const BUTTON_WIDTH_PX = 32;
/**
 * The spacer's style and the centring sum both use this value; if they differed, the title would
 * drift off centre.
 */
const SPACER_WIDTH_PX = 16;

export const getHeaderHeight = () => HEIGHT_PX;

function HeaderButton({ item }: { item: HeaderButtonItem }) {
  if (item.customComponent) {
    // A function is called here, not mounted as a component, so a hook inside it would run as part
    // of HeaderButton.
    return typeof item.customComponent === 'function' ? item.customComponent() : item.customComponent;
  }
  return (
    <TouchableDebounce
      accessibilityLabel={item.accessibilityLabel}
      accessibilityRole="button"
      hitSlop={HitSlop}
      onPress={item.onHandle}
      style={[styles.button, item.styleButton]}
    >
      {item.isIcon ? (
        <Icon icon={item.nameIcon} size={item.heightIcon} color={item.colorIcon} />
      ) : (
        <Text style={[styles.textButton, item.styleTextButton]}>{item.textButton}</Text>
      )}
    </TouchableDebounce>
  );
}

/** The header of the older screens: buttons, a title or a search field, buttons. */
export const CommonHeader = memo(function CommonHeader({
  left = [],
  right = [],
  title = '',
  center,
  isNoLeft = false,
  isShadow = false,
  onBack,
  colorIconDefault = AppTheme.colors.secondary,
  heightIconDefault,
  styleButtonLeftDefault,
  styleContainer,
  styleTitle,
  isSearch = false,
  isSearchAnimation = false,
  isTitleLeftInCaseSearchAnimation = false,
  placeholderSearch,
  keySearching = '',
  onChangeText,
  onSearchKey,
  onSubmitSearch,
  onSetStatusShowViewSearch,
  triggerInput,
  ...searchInput
}: CommonHeaderProps) {
  const leave = useLeave();
  const [isShowSearchAnimationInput, setIsShowSearchAnimationInput] = useState(false);
  const hasSearch = isSearch || isSearchAnimation;
  // Resets when the field is removed, so that it comes back closed.
  if (isShowSearchAnimationInput && (center || !hasSearch)) {
    // Setting state during render makes React render again at once, before the children. The
    // condition is false on that second pass, so it cannot loop.
    setIsShowSearchAnimationInput(false);
  }

  const debouncedSearch = useDebouncedCallback((text: string) => onSearchKey?.(text), SEARCH_DEBOUNCE_MS);
  const search = {
    placeholderSearch,
    triggerInput,
    onChangeText: (text: string) => {
      onChangeText?.(text);
      debouncedSearch(text);
    },
    onStatusShowFullSearchInput: (isOpen: boolean) => {
      setIsShowSearchAnimationInput(isOpen);
      onSetStatusShowViewSearch?.(isOpen);
    },
  };

  const back: HeaderButtonItem = {
    id: 'back',
    isIcon: true,
    nameIcon: 'arrow_back',
    heightIcon: heightIconDefault,
    colorIcon: colorIconDefault,
    accessibilityLabel: 'Quay lại',
    styleButton: styleButtonLeftDefault,
    onHandle: onBack ?? leave,
  };
  // With a search in the middle, an empty side takes no room at all; otherwise a small gap stands
  // in for the missing buttons.
  const spacer = !hasSearch && <View style={styles.spacer} />;
  const leftItems = isNoLeft || isShowSearchAnimationInput ? [] : left.length ? left : [back];
  const rightItems = isShowSearchAnimationInput ? [] : right.filter(item => !item.invisible);
  const buttons = (items: HeaderButtonItem[]) => items.map(item => <HeaderButton key={item.id} item={item} />);

  // Pads the narrower side so that the title is centred on the screen.
  const widthOf = (items: HeaderButtonItem[]) => items.length * BUTTON_WIDTH_PX || (hasSearch ? 0 : SPACER_WIDTH_PX);
  // The search icon shares the middle with the title, so it counts towards the side it stands on.
  // With a back button, no right items and no search: 32 - 16 = 16, so the title gets 16 more
  // padding on the right. With the search icon before the title: 32 - 0 + 35 = 67 more on the
  // right. With the title first: 32 - 0 - 35 = -3, so 3 more on the left.
  const searchIcon = isSearchAnimation ? SEARCH_ICON_SIZE_PX : 0;
  const imbalance =
    widthOf(leftItems) - widthOf(rightItems) + (isTitleLeftInCaseSearchAnimation ? -searchIcon : searchIcon);
  // At most one side gets extra padding, the one opposite the wider group. `styleTitle` comes last
  // and can override it. An empty title is not announced as a header.
  const titleText = (
    <Text
      accessibilityRole={title ? 'header' : undefined}
      numberOfLines={1}
      style={[
        styles.title,
        { paddingLeft: AppSpaces.S8 + Math.max(0, -imbalance), paddingRight: AppSpaces.S8 + Math.max(0, imbalance) },
        styleTitle,
      ]}
    >
      {title}
    </Text>
  );

  let middle = center;
  if (!middle && isSearchAnimation) {
    // A string gets the centred text style; an element is shown as passed, without the centring
    // padding. Either is dropped while the field is open.
    const shownTitle = !isShowSearchAnimationInput && (typeof title === 'string' ? titleText : title);
    middle = (
      <View style={styles.searchAnimation}>
        {isTitleLeftInCaseSearchAnimation && shownTitle}
        <HeaderSearchAnimation {...search} value={keySearching} />
        {!isTitleLeftInCaseSearchAnimation && shownTitle}
      </View>
    );
  } else if (!middle && isSearch) {
    // `search` is spread after `searchInput`, so that the wrapped handlers above win.
    middle = (
      <HeaderSearchInput {...searchInput} {...search} keySearching={keySearching} onSubmitSearch={onSubmitSearch} />
    );
  }

  return (
    <View style={[styles.header, isShadow && styles.line, styleContainer]}>
      {leftItems.length ? buttons(leftItems) : spacer}
      {middle || titleText}
      {rightItems.length ? buttons(rightItems) : spacer}
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.white,
    flexDirection: 'row',
    height: HEIGHT_PX,
    paddingHorizontal: AppSpaces.S10,
  },
  line: { borderBottomColor: AppTheme.colors.tertiary_light, borderBottomWidth: 1 },
  spacer: { width: SPACER_WIDTH_PX },
  button: { alignItems: 'center', justifyContent: 'center', padding: AppSpaces.S4 },
  textButton: { color: '#666', fontSize: FSize.S14 },
  title: { color: AppTheme.colors.secondary, flex: 5, fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  searchAnimation: { alignItems: 'center', flex: 5, flexDirection: 'row' },
});
