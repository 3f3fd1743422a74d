/*
 * Draws the top bar of the group screen from a scroll value that the parent owns. Colours and the
 * opacity of the avatar and title are both derived from that one value, so they move together
 * without any state here. The buttons on the right depend on the group's category and on
 * membership: a member outside the sister category gets invite and more, a non-member gets share,
 * and the sister category gets neither. Apart from going back and opening the invitations, presses
 * are handed to the parent.
 */
import { memo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ButtonProps } from '@/components/buttons/Button';
import { HitSlop } from '@/components/buttons/HitSlop';
import { Avatar, Button, Text } from '@/components/DesignKit';
import { animationColor } from '@/components/headers/animationColor';
import { CATE_GROUP_DUSK_LEAF, type ForumGroup } from '@/models/ForumGroup';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

interface GroupDetailHeaderProps {
  /**
   * While this is undefined, the back and share buttons still show, because the missing category
   * doesn't equal the sister one and the missing membership counts as not being a member.
   */
  data?: ForumGroup;
  /** The group is being left or deleted. */
  isBusy: boolean;
  /**
   * Owned by the parent, which must drive this same instance from its scrolling; a plain number
   * has no interpolate.
   */
  scrollY: Animated.Value;
  onPressMore: () => void;
  onPressShare: () => void;
}

/** "transparent" is black, which would turn a light colour grey halfway through the blend. */
const CLEAR = 'rgba(255, 255, 255, 0)';

/** Floats over the cover, and becomes a solid bar with the group's name as the page scrolls. */
export const GroupDetailHeader = memo(function GroupDetailHeader({
  data,
  isBusy,
  scrollY,
  onPressMore,
  onPressShare,
}: GroupDetailHeaderProps) {
  const { top } = useSafeAreaInsets();
  const isSisterGroup = data?.categoryId === CATE_GROUP_DUSK_LEAF;
  // The name fades in between offsets 70 and 90: at 80 the opacity is (80 - 70) / 20 = 0.5.
  // Clamping holds it at 0 above the range's start and at 1 past its end; without it, offset 0
  // would extrapolate to -3.5.
  const opacity = scrollY.interpolate({ inputRange: [70, 90], outputRange: [0, 1], extrapolate: 'clamp' });

  return (
    <Animated.View
      style={[
        styles.bar,
        {
          backgroundColor: animationColor(scrollY, CLEAR, AppColors.white),
          borderBottomColor: animationColor(scrollY, CLEAR, AppColors.tertiary_grey_3),
          paddingTop: top + AppSpaces.S8,
        },
      ]}
    >
      <RoundButton accessibilityLabel="Quay lại" iconName="arrow_back" onPress={() => NavigationServices.goBack()} />
      <Animated.View aria-hidden style={[styles.group, { opacity }]}>
        {data && (
          <>
            <Avatar source={{ uri: data.cover }} />
            <Text numberOfLines={1} style={styles.title}>
              {data.title}
            </Text>
          </>
        )}
      </Animated.View>
      {data?.isMember && !isSisterGroup && (
        <RoundButton
          accessibilityLabel="Mời hàng xóm"
          iconName="person_add_alt_1"
          onPress={() => NavigationServices.navigate('InviteGroup', { groupId: data.id })}
        />
      )}
      {!isSisterGroup &&
        (data?.isMember ? (
          <RoundButton
            accessibilityLabel="Tuỳ chọn hội"
            iconName="moreHorizontalIcon"
            loading={isBusy}
            onPress={onPressMore}
          />
        ) : (
          <RoundButton accessibilityLabel="Chia sẻ hội" iconName="share" onPress={onPressShare} />
        ))}
    </Animated.View>
  );
});

/**
 * The caller's props are spread last, so they win over the defaults given here.
 */
const RoundButton = (props: ButtonProps) => (
  <Button
    buttonColor={AppColors.white}
    buttonStyle={styles.button}
    height={AppSpaces.S40}
    hitSlop={HitSlop}
    {...props}
  />
);

/**
 * Absolute positioning takes the bar out of the layout, so it pushes no content down. The name's
 * area ignores touches, since it covers the middle of the bar even while invisible, and its flex
 * keeps the right-hand buttons at the edge when there is no group yet.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    left: 0,
    paddingBottom: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S8,
    position: 'absolute',
    right: 0,
    top: 0,
  },
  group: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S8, pointerEvents: 'none' },
  title: { flex: 1, fontSize: FSize.S16, fontWeight: '700' },
  button: { width: AppSpaces.S40 },
});
