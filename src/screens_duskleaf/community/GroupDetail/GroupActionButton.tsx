import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Platform, type ScrollViewProps, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/DesignKit';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { CATE_GROUP_DUSK_LEAF, type ForumGroup } from '@/models/ForumGroup';
import { AppSpaces } from '@/theme/sizes';

export interface GroupActions {
  data?: ForumGroup;
  joining: boolean;
  onPressCreatePost: () => void;
  onPressJoin: () => void;
}

interface GroupActionButtonRef {
  /** With `hide`, it hides the button, but replaces a pending `animatedShow`. */
  animatedShow: (delayMs?: number, hide?: boolean) => void;
  animatedHide: (delayMs?: number) => void;
}

const FIRST_DELAY_MS = 1000;
const DRAG_END_DELAY_MS = 500;
const SHOW_DEBOUNCE_MS = 400;
const HIDE_DEBOUNCE_MS = 100;
const SLIDE_MS = 300;

/** Lets a stranger join and a member post. It slides in once the threads have loaded. */
export function GroupActionButton({ ref, ...actions }: GroupActions & { ref?: Ref<GroupActionButtonRef> }) {
  const bottom = useSafeAreaInsets().bottom + AppSpaces.S16;
  const [visibility] = useState(() => new Animated.Value(0));

  const slide = (toValue: number, delay = 0) =>
    Animated.timing(visibility, {
      toValue,
      delay,
      duration: SLIDE_MS,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  const animatedShow = useDebouncedCallback(
    (delay?: number, hide?: boolean) => slide(hide ? 0 : 1, delay),
    SHOW_DEBOUNCE_MS,
  );
  const animatedHide = useDebouncedCallback((delay?: number) => slide(0, delay), HIDE_DEBOUNCE_MS);
  useImperativeHandle(ref, () => ({ animatedShow, animatedHide }), [animatedShow, animatedHide]);
  useEffect(() => animatedShow(FIRST_DELAY_MS), [animatedShow]);

  if (actions.data?.categoryId === CATE_GROUP_DUSK_LEAF) {
    return null;
  }
  const translateY = visibility.interpolate({ inputRange: [0, 1], outputRange: [bottom + AppSpaces.S40, 0] });
  return (
    <Animated.View style={[styles.button, { bottom, opacity: visibility, transform: [{ translateY }] }]}>
      <JoinOrPostButton {...actions} />
    </Animated.View>
  );
}

/** The button's ref, and the props of the list under it, which hide the button while the list scrolls. */
export function useSlidingActionButton() {
  const button = useRef<GroupActionButtonRef>(null);
  const onScrollBeginDrag = () => button.current?.animatedHide();
  const onMomentumScrollEnd = () => button.current?.animatedShow();
  const scrollProps: ScrollViewProps =
    Platform.OS === 'ios'
      ? {
          onScrollBeginDrag,
          onScrollEndDrag: () => button.current?.animatedShow(DRAG_END_DELAY_MS),
          onMomentumScrollBegin: () => button.current?.animatedShow(0, true),
          onMomentumScrollEnd,
        }
      : // Android reports the end of a momentum scroll after every drag.
        { onScrollBeginDrag, onMomentumScrollEnd };
  return { button, scrollProps };
}

export const JoinOrPostButton = ({ data, joining, onPressCreatePost, onPressJoin }: GroupActions) =>
  data?.isMember ? (
    <Button iconName="add" title="Đăng bài" onPress={onPressCreatePost} />
  ) : (
    <Button buttonStyle={styles.join} loading={joining} title="Tham gia hội" onPress={onPressJoin} />
  );

const styles = StyleSheet.create({
  button: { alignSelf: 'center', position: 'absolute' },
  // As wide as its title, also while it shows a spinner.
  join: { minWidth: AppSpaces.S128 },
});
