/*
 * Wraps a conversation's summary in a swipeable row and reports presses, mutes, deletes and
 * openings to its parent. It changes no conversation itself. When it opens, it hands its own ref
 * to the parent, which can use it to close the row later. Whether the row is open is state, since
 * it affects rendering, while the flag that drops unwanted presses is a ref, since it changes
 * during a gesture.
 */
import { type RefObject, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon } from '@/components/DesignKit';
import type { ConversationItem } from '@/models/ConversationItem';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { ConversationSummary, describeConversation } from './ConversationSummary';

/**
 * The ref object is passed around, not the methods, so a holder can compare rows by identity and
 * finds null once the row has unmounted.
 */
export type SwipeableRef = RefObject<SwipeableMethods | null>;

interface ConversationRowProps {
  row: ConversationItem;
  onPress: (row: ConversationItem) => void;
  onMute: (row: ConversationItem) => void;
  onDelete: (row: ConversationItem) => void;
  onOpen: (swipeable: SwipeableRef) => void;
}

const SPINNER = { color: AppColors.black };
const DELETE_LABEL = 'Xoá cuộc hội thoại';

/** A conversation with its mute and delete buttons, which a swipe to the left reveals. */
export function ConversationRow({ row, onPress, onMute, onDelete, onOpen }: ConversationRowProps) {
  const swipeable = useRef<SwipeableMethods>(null);
  const [isOpen, setOpen] = useState(false);
  // A browser ends a mouse drag with a click, and also sends one for the tap that closes the row.
  const ignoresPress = useRef(false);

  // Without this an ADMIN row would get both the mute button and the matching accessibility
  // action.
  const canMute = row.transactionType !== 'ADMIN';
  // Only an explicit false means muted. A row with the field missing counts as having
  // notifications on.
  const isMuted = row.canNotification === false;
  // Names what a press will do, not the present state.
  const muteLabel = isMuted ? 'Bật thông báo' : 'Tắt thông báo';
  const reveal = () => swipeable.current?.openRight();

  // Browsers have no accessibility actions, so there the buttons stay reachable and open the row when focused.
  const renderActions = () => (
    <View aria-hidden={!isOpen && Platform.OS !== 'web'} style={styles.actions}>
      {canMute && (
        <TouchableDebounce
          accessibilityLabel={muteLabel}
          loading={row.toggleMuting}
          loadingProps={SPINNER}
          style={[styles.action, isMuted ? styles.unmute : styles.mute]}
          onFocus={reveal}
          onPress={() => onMute(row)}
        >
          {isMuted ? (
            <Icon icon="notifications_off" />
          ) : (
            <Icon icon="notification_important" color={AppColors.primary_green} />
          )}
        </TouchableDebounce>
      )}
      <TouchableDebounce
        accessibilityLabel={DELETE_LABEL}
        style={[styles.action, styles.delete]}
        onFocus={reveal}
        onPress={() => onDelete(row)}
      >
        <Icon icon="delete" color={AppColors.primary_pink} />
      </TouchableDebounce>
    </View>
  );

  // The press flag is set in order. Press-in copies isOpen, so a tap on an open row is ignored and
  // one on a closed row counts. A drag that starts after press-in sets it to true, so the click
  // that ends the drag doesn't open the conversation.
  return (
    <Swipeable
      ref={swipeable}
      overshootRight={false}
      childrenContainerStyle={styles.front}
      renderRightActions={renderActions}
      onSwipeableOpenStartDrag={() => (ignoresPress.current = true)}
      onSwipeableWillOpen={() => {
        // Set when opening begins, not when it ends, so the buttons are exposed to screen readers
        // from the start.
        setOpen(true);
        onOpen(swipeable);
      }}
      onSwipeableWillClose={() => setOpen(false)}
    >
      <TouchableDebounce
        accessibilityLabel={describeConversation(row)}
        accessibilityActions={[
          ...(canMute ? [{ name: 'mute', label: muteLabel }] : []),
          { name: 'delete', label: DELETE_LABEL },
        ]}
        activeOpacity={1}
        delayPressIn={0}
        onAccessibilityAction={({ nativeEvent }) => (nativeEvent.actionName === 'mute' ? onMute : onDelete)(row)}
        onPressIn={() => (ignoresPress.current = isOpen)}
        onPress={() => !ignoresPress.current && onPress(row)}
      >
        <ConversationSummary row={row} />
      </TouchableDebounce>
    </Swipeable>
  );
}

/**
 * The white front covers the buttons until the row is moved aside.
 */
const styles = StyleSheet.create({
  front: { backgroundColor: AppColors.white },
  actions: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8, paddingRight: AppSpaces.S16 },
  action: {
    alignItems: 'center',
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  mute: { backgroundColor: AppColors.secondary_green },
  unmute: { backgroundColor: AppColors.tertiary_grey_3 },
  delete: { backgroundColor: AppColors.secondary_pink },
});
