import { memo, type ReactElement, type ReactNode, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { HeaderSearchAnimation, SEARCH_ICON } from './HeaderSearchAnimation';
import { HeaderSearchInput, type HeaderSearchInputProps } from './HeaderSearchInput';

export interface HeaderButtonItem {
  id: number | string;
  /** Drawn as it comes, in place of a button. */
  customComponent?: ReactElement | (() => ReactNode);
  /** Leaves the entry out; on the right only. */
  invisible?: boolean;
  isIcon?: boolean;
  nameIcon?: IconName;
  heightIcon?: number;
  /** Not used: icons are square. */
  widthIcon?: number;
  colorIcon?: ColorValue;
  textButton?: string;
  /** What a screen reader says for an icon. */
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
  /** Without entries, the back button. */
  left?: HeaderButtonItem[];
  right?: HeaderButtonItem[];
  /** A view only beside the search field that slides in. */
  title?: ReactNode;
  /** In place of the title or search field. */
  center?: ReactNode;
  isNoLeft?: boolean;
  /** A line under the header. */
  isShadow?: boolean;
  onBack?: () => void;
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
  isTitleLeftInCaseSearchAnimation?: boolean;
  keySearching?: string;
  /** The search text, once typing rests. */
  onSearchKey?: (text: string) => void;
  /** Told when a search field opens and closes. */
  onSetStatusShowViewSearch?: (isOpen: boolean) => void;
}

const HEIGHT = 56;
const SEARCH_DELAY = 400;

// How wide things beside the title are.
const BUTTON = 32;
const BLANK = 16;

export const getHeaderHeight = () => HEIGHT;

function HeaderButton({ item }: { item: HeaderButtonItem }) {
  if (item.customComponent) {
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
  const [isShowSearchAnimationInput, setIsShowSearchAnimationInput] = useState(false);
  const hasSearch = isSearch || isSearchAnimation;
  // The next field starts closed.
  if (isShowSearchAnimationInput && (center || !hasSearch)) {
    setIsShowSearchAnimationInput(false);
  }

  const searchSoon = useDebouncedCallback((text: string) => onSearchKey?.(text), SEARCH_DELAY);
  const search = {
    placeholderSearch,
    triggerInput,
    onChangeText: (text: string) => {
      onChangeText?.(text);
      searchSoon(text);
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
    onHandle: onBack,
  };
  const blank = !hasSearch && <View style={styles.blank} />;
  const leftItems = isNoLeft || isShowSearchAnimationInput ? [] : left.length ? left : [back];
  const rightItems = isShowSearchAnimationInput ? [] : right.filter(item => !item.invisible);
  const buttons = (items: HeaderButtonItem[]) => items.map(item => <HeaderButton key={item.id} item={item} />);

  // The narrower side gets as much room as the other, so that the title stands in the middle of the screen.
  const widthOf = (items: HeaderButtonItem[]) => items.length * BUTTON || (hasSearch ? 0 : BLANK);
  const searchIcon = isSearchAnimation ? SEARCH_ICON : 0;
  const lean = widthOf(leftItems) - widthOf(rightItems) + (isTitleLeftInCaseSearchAnimation ? -searchIcon : searchIcon);
  const titleText = (
    <Text
      accessibilityRole="header"
      numberOfLines={1}
      style={[
        styles.title,
        { paddingLeft: AppSpaces.S8 + Math.max(0, -lean), paddingRight: AppSpaces.S8 + Math.max(0, lean) },
        styleTitle,
      ]}
    >
      {title}
    </Text>
  );

  let middle = center;
  if (!middle && isSearchAnimation) {
    const shownTitle = !isShowSearchAnimationInput && (typeof title === 'string' ? titleText : title);
    middle = (
      <View style={styles.searchAnimation}>
        {isTitleLeftInCaseSearchAnimation && shownTitle}
        <HeaderSearchAnimation {...search} value={keySearching} />
        {!isTitleLeftInCaseSearchAnimation && shownTitle}
      </View>
    );
  } else if (!middle && isSearch) {
    middle = (
      <HeaderSearchInput {...searchInput} {...search} keySearching={keySearching} onSubmitSearch={onSubmitSearch} />
    );
  }

  return (
    <View style={[styles.header, isShadow && styles.line, styleContainer]}>
      {leftItems.length ? buttons(leftItems) : blank}
      {middle || titleText}
      {rightItems.length ? buttons(rightItems) : blank}
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.white,
    flexDirection: 'row',
    height: HEIGHT,
    paddingHorizontal: AppSpaces.S10,
  },
  line: { borderBottomColor: AppTheme.colors.tertiary_light, borderBottomWidth: 1 },
  blank: { width: BLANK },
  button: { alignItems: 'center', justifyContent: 'center', padding: AppSpaces.S4 },
  textButton: { color: '#666', fontSize: FSize.S14 },
  title: { color: AppTheme.colors.secondary, flex: 5, fontSize: FSize.S16, fontWeight: '700', textAlign: 'center' },
  searchAnimation: { alignItems: 'center', flex: 5, flexDirection: 'row' },
});
