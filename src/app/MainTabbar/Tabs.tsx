/*
 * Draws the bottom bar and mounts the screens behind it. A table fixes the order, titles and icons
 * of the tabs, and the registry supplies the screen of the same name for each. The store adds the
 * unread total, which is read out with the inbox tab, and the user id, which serves as navigation
 * key: when it changes, the navigator discards the tabs' screens and builds new ones. A press
 * reaches the navigator only after takePress accepts it, and the tabs with a press event then emit
 * it.
 */
import {
  type BottomTabBarButtonProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { memo, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { Text } from '@/components/DesignKit';
import type { TabName } from '@/models/routes/shell';
import { takePress } from '@/platform/gestures/takePress';
import { totalUnreadSelector, userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { screenLayout } from '../navigation/screenLayout';
import { screensOf } from '../routes/ScreenRegistry';

import { CarouselTabIcon, CommunityTabIcon, HomeTabIcon, InboxTabIcon, ProfileTabIcon } from './tabIcons';

const Tab = createBottomTabNavigator();

interface TabButton {
  title: string;
  icon: BottomTabNavigationOptions['tabBarIcon'];
  /** Emitted on every press, so that an already visible list can scroll to the top. */
  pressEvent?: 'HOME_TABBAR_ON_DUPLICATE_CLICK' | 'COMMUNITY_TAB_ON_DUPLICATE_CLICK';
}

/** From left to right. */
const buttons: Record<TabName, TabButton> = {
  HomeTab: { title: 'Mặt hàng', icon: HomeTabIcon, pressEvent: AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK },
  Community: { title: 'Cộng đồng', icon: CommunityTabIcon, pressEvent: AppEvents.COMMUNITY_TAB_ON_DUPLICATE_CLICK },
  InboxTab: { title: 'Tin nhắn', icon: InboxTabIcon },
  CarouselTab: { title: 'Quản lý', icon: CarouselTabIcon },
  ProfileTab: { title: 'Cá nhân', icon: ProfileTabIcon },
};

/** A tab mounts when it is first opened. */
export const Tabs = memo(function Tabs() {
  // The bar grows by the inset, so that its buttons keep their height above the system's home
  // indicator.
  const { bottom } = useSafeAreaInsets();
  // A total of 120 makes the inbox label 'Tin nhắn, 120 chưa đọc'. With 0 the label is undefined,
  // and the navigator falls back to its own.
  const unread = useSelector(totalUnreadSelector.selector, totalUnreadSelector.equalityFn);
  // A guest who signs in stays on his tab, but the tabs' contents were his.
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Every key of buttons needs a screen of the same name in here, or its Tab.Screen would be left
  // without a component.
  const screens = screensOf('tabs');
  return (
    <Tab.Navigator
      screenLayout={screenLayout}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: AppColors.black,
        tabBarInactiveTintColor: AppColors.tertiary_grey,
        tabBarButton: props => <TabButton {...props} />,
        tabBarLabelPosition: 'below-icon',
        tabBarLabel: TabLabel,
        tabBarIconStyle: styles.icon,
        tabBarStyle: [styles.bar, { height: AppSpaces.S64 + bottom }],
      }}
    >
      {Object.entries(buttons).map(([name, { title, icon, pressEvent }]) => (
        <Tab.Screen
          key={name}
          {...screens.find(screen => screen.name === name)!}
          navigationKey={String(userId)}
          options={{
            title,
            tabBarIcon: icon,
            tabBarAccessibilityLabel: name === 'InboxTab' && unread ? `${title}, ${unread} chưa đọc` : undefined,
          }}
          listeners={pressEvent && { tabPress: () => emitter.emit(pressEvent) }}
        />
      ))}
    </Tab.Navigator>
  );
});

/** Otherwise Android would show the press, which iOS doesn't, and a browser would follow the link itself. */
const unusedProps = { android_ripple: undefined, href: undefined };

/**
 * The order of the spreads matters: unusedProps comes after props to override what the navigator
 * passes. onPress is taken out beforehand, because it may run only when takePress accepts the
 * event.
 */
function TabButton({ onPress, ...props }: BottomTabBarButtonProps) {
  // takePress receives this ref along with the event, so it has to point to the very Pressable
  // that was pressed.
  const pressable = useRef(null);
  return (
    <Pressable
      {...props}
      {...unusedProps}
      ref={pressable}
      onPress={event => takePress(event, pressable) && onPress?.(event)}
    />
  );
}

/**
 * The navigator passes the active or inactive tint as color and the tab's title as children. A
 * title that is too long is cut off instead of wrapping, which would upset the bar's fixed height.
 */
function TabLabel({ color, children }: { color: string; children: string }) {
  return (
    <Text numberOfLines={1} style={[styles.label, { color }]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    elevation: 0,
  },
  icon: { marginTop: AppSpaces.S4 },
  // On a narrow phone the longest label needs the button's padding too.
  label: {
    fontSize: FSize.S10,
    fontWeight: '500',
    marginBottom: AppSpaces.S8,
    marginHorizontal: -AppSpaces.S4,
    maxWidth: AppSpaces.S96,
  },
});
