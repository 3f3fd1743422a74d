import { type ColorValue, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Avatar, Icon, Text } from '@/components/DesignKit';
import { bulletinBadgeSelector, totalUnreadSelector, unreadFeedSelector, userAvatarSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

interface TabIconProps {
  color: ColorValue;
}

export const HomeTabIcon = ({ color }: TabIconProps) => <Icon icon="home" color={color} />;

export function CommunityTabIcon({ color }: TabIconProps) {
  const newThreads = useSelector(bulletinBadgeSelector.selector, bulletinBadgeSelector.equalityFn);
  return (
    <View>
      <Icon icon="groups" color={color} />
      {!!newThreads && <View style={styles.dot} />}
    </View>
  );
}

export function InboxTabIcon({ color }: TabIconProps) {
  const unread = useSelector(totalUnreadSelector.selector, totalUnreadSelector.equalityFn);
  return (
    <View>
      <Icon icon="chating" color={color} />
      {!!unread && (
        <View style={styles.badge}>
          <Text style={styles.count}>{unread}</Text>
        </View>
      )}
    </View>
  );
}

export const CarouselTabIcon = ({ color }: TabIconProps) => <Icon icon="store" color={color} />;

export function ProfileTabIcon() {
  const avatar = useSelector(userAvatarSelector.selector, userAvatarSelector.equalityFn);
  const unreadReplies = useSelector(unreadFeedSelector.selector, unreadFeedSelector.equalityFn);
  return (
    <View>
      <Avatar source={{ uri: avatar }} size="small" />
      {!!unreadReplies && <View style={styles.dot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: AppColors.primary_pink,
  },
  badge: {
    position: 'absolute',
    top: -6,
    left: 12,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: AppColors.white,
    backgroundColor: AppColors.primary_pink,
  },
  count: { color: AppColors.white, fontSize: FSize.S10, fontWeight: '600' },
});
