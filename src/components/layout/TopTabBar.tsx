import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export type TopTabOptions = {
  title: string;
  /** Puts a dot on the label. */
  hasUnread?: boolean;
};

interface TopTabBarProps {
  tabs: TopTabOptions[];
  active: number;
  onSelect: (index: number) => void;
}

const INDICATOR_ANIMATION_MS = 200;

/** Assumes that it spans the full window width. */
export function TopTabBar({ tabs, active, onSelect }: TopTabBarProps) {
  const width = useWindowDimensions().width / tabs.length;
  const [indicatorIndex] = useState(() => new Animated.Value(active));

  useEffect(() => {
    Animated.timing(indicatorIndex, {
      toValue: active,
      duration: INDICATOR_ANIMATION_MS,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [indicatorIndex, active]);

  const translateX = indicatorIndex.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map(({ title, hasUnread }, index) => (
        <TouchableDebounce
          key={index}
          noDebounce
          accessibilityRole="tab"
          accessibilityLabel={hasUnread ? `${title}, có tin chưa đọc` : undefined}
          aria-selected={index === active}
          style={styles.tab}
          onPress={() => onSelect(index)}
        >
          <View>
            <Text numberOfLines={1} style={[styles.label, index !== active && styles.inactive]}>
              {title}
            </Text>
            {hasUnread && <View style={styles.dot} />}
          </View>
        </TouchableDebounce>
      ))}
      <Animated.View style={[styles.indicator, { width, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    backgroundColor: AppColors.white,
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    height: AppSpaces.S48,
  },
  tab: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  label: { fontWeight: '600' },
  inactive: { color: AppColors.tertiary_grey },
  dot: {
    backgroundColor: AppColors.primary_pink,
    borderRadius: 4,
    height: 8,
    position: 'absolute',
    right: -12,
    top: -4,
    width: 8,
  },
  indicator: { backgroundColor: AppColors.black, bottom: -1, height: 2, left: 0, position: 'absolute' },
});
