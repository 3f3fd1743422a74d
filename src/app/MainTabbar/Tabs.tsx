import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { Text } from '@/components/DesignKit';
import { HomeTab } from '@/screens/home/HomeTab/HomeTab';
import { Profile } from '@/screens/profile/Profile/Profile';
import { totalUnreadSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { ComingTab } from './ComingTab';
import { CarouselTabIcon, CommunityTabIcon, HomeTabIcon, InboxTabIcon, ProfileTabIcon } from './tabIcons';

const Tab = createBottomTabNavigator();

const getHome = () => HomeTab;
const getComingTab = () => ComingTab;
const getProfile = () => Profile;

/** A list that is on the screen already takes the press as a wish to see its top. */
const onPress = (event: 'HOME_TABBAR_ON_DUPLICATE_CLICK' | 'COMMUNITY_TAB_ON_DUPLICATE_CLICK') => ({
  tabPress: () => emitter.emit(event),
});

/** Only the tab that is looked at is there; the others come when first pressed. */
export const Tabs = memo(function Tabs() {
  const { bottom } = useSafeAreaInsets();
  const unread = useSelector(totalUnreadSelector.selector, totalUnreadSelector.equalityFn);
  return (
    <Tab.Navigator
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: AppColors.black,
        tabBarInactiveTintColor: AppColors.tertiary_grey_2,
        tabBarLabelPosition: 'below-icon',
        tabBarLabel: TabLabel,
        tabBarIconStyle: styles.icon,
        tabBarStyle: [styles.bar, { height: AppSpaces.S64 + bottom }],
      }}
    >
      <Tab.Screen
        name="HomeTab"
        getComponent={getHome}
        options={{ title: 'Mặt hàng', tabBarIcon: HomeTabIcon }}
        listeners={onPress(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK)}
      />
      <Tab.Screen
        name="Community"
        getComponent={getComingTab}
        options={{ title: 'Cộng đồng', tabBarIcon: CommunityTabIcon }}
        listeners={onPress(AppEvents.COMMUNITY_TAB_ON_DUPLICATE_CLICK)}
      />
      <Tab.Screen
        name="InboxTab"
        getComponent={getComingTab}
        options={{
          title: 'Tin nhắn',
          tabBarIcon: InboxTabIcon,
          tabBarAccessibilityLabel: unread ? `Tin nhắn, ${unread} chưa đọc` : undefined,
        }}
      />
      <Tab.Screen
        name="CarouselTab"
        getComponent={getComingTab}
        options={{ title: 'Quản lý', tabBarIcon: CarouselTabIcon }}
      />
      <Tab.Screen
        name="ProfileTab"
        getComponent={getProfile}
        options={{ title: 'Cá nhân', tabBarIcon: ProfileTabIcon }}
      />
    </Tab.Navigator>
  );
});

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
