/*
 * Provides the heart and bell buttons, each with a count that is refreshed when the tab mounts or
 * regains focus. useCount makes the requests and lets through the answer to the newest one alone;
 * the heart then stores it in component state, while the bell dispatches it to Redux and reads it
 * back through a selector. CountingButton turns the number into a badge and an accessibility
 * label, coloured by the look it is given. The bell must drop a pending answer before its press
 * handler runs.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { getTotalUnreadNotificationService } from '@/services/notifications/notificationServices';
import { getFavoriteProductNumberService } from '@/services/product/productServices';
import { NotificationFetchUnreadSuccessAction } from '@/state/NotificationReducer/actions';
import { notifyBadgeSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';

interface Pressed {
  onPress: () => void;
}

export function FavouritesHeartButton({ onPress }: Pressed) {
  const [count, setCount] = useState(0);
  useCount(getFavoriteProductNumberService, ({ responseCode, data }) => {
    // Other response codes are passed over, so the heart keeps the number it already shows.
    if (responseCode === 200) {
      setCount(Number(data));
    }
  });
  return <CountingButton icon="heart" label="Mặt hàng yêu thích" count={count} look={quiet} onPress={onPress} />;
}

export function NotificationBellButton({ onPress }: Pressed) {
  const dispatch = useDispatch();
  // Read from the store and not from the answer itself, so the badge follows the store even when
  // this button has asked for nothing.
  const count = Number(useSelector(notifyBadgeSelector.selector, notifyBadgeSelector.equalityFn));
  const dropPending = useCount(getTotalUnreadNotificationService, ({ data }) =>
    dispatch(NotificationFetchUnreadSuccessAction(data)),
  );

  const press = () => {
    // A count from before would bring the badge back.
    dropPending();
    onPress();
  };
  return <CountingButton icon="notifications" label="Thông báo" count={count} look={loud} onPress={press} />;
}

/** Lets the tab be drawn first, and makes one request of its mount and its first focus. */
const ASK_AFTER = 50;

/** Asks for a count whenever the tab is looked at; without an answer the last one stays. Returns what drops an answer. */
function useCount<Answer>(service: () => Promise<Answer>, onAnswer: (answer: Answer) => void): () => void {
  const pending = useRef<Promise<Answer>>(undefined);
  // Created once through the state initialiser. A new function on each render would rerun the
  // effect below, which would drop the answer and ask again.
  const [drop] = useState(() => () => {
    pending.current = undefined;
  });

  const ask = useDebouncedCallback(() => {
    const request = service();
    pending.current = request;
    // The ref acts as a ticket: an answer counts only if its own promise is still stored there. A
    // newer request replaces the ticket and drop removes it, so a slow old answer cannot overwrite
    // a newer one.
    request.then(answer => request === pending.current && onAnswer(answer)).catch(() => undefined);
  }, ASK_AFTER);

  useAppEvent(AppEvents.HOMESCREEN_ON_SCREEN_FOCUS, ask);
  useEffect(() => {
    ask();
    // Unmounting clears the ticket too, so an answer that is still on its way does not reach
    // onAnswer.
    return drop;
  }, [ask, drop]);
  return drop;
}

interface CountingButtonProps extends Pressed {
  icon: IconName;
  label: string;
  count: number;
  look: { badge: ViewStyle; count: TextStyle };
}

/**
 * A count of 9 is shown as it is and 10 becomes 9+, but the label is read out with the full
 * number. At 0 both the badge and the number in the label are left out.
 */
function CountingButton({ icon, label, count, look, onPress }: CountingButtonProps) {
  return (
    <TouchableDebounce
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      style={styles.button}
      onPress={onPress}
    >
      <Icon icon={icon} />
      {count > 0 && (
        <View style={[styles.badge, look.badge]}>
          <Text style={[styles.count, look.count]}>{count > 9 ? '9+' : count}</Text>
        </View>
      )}
    </TouchableDebounce>
  );
}

/**
 * A look sets colours only. It comes after the shared badge style in the array, so its values
 * would win if both set the same property.
 */
const quiet = StyleSheet.create({
  badge: { backgroundColor: AppColors.white, borderColor: AppColors.black },
  count: { color: AppColors.black },
});

const loud = StyleSheet.create({
  badge: { backgroundColor: AppColors.primary_pink, borderColor: AppColors.white },
  count: { color: AppColors.white },
});

const styles = StyleSheet.create({
  button: { height: AppSpaces.S48, justifyContent: 'center', paddingHorizontal: AppSpaces.S8 },
  badge: {
    alignItems: 'center',
    borderRadius: 9,
    borderWidth: 1,
    height: 18,
    justifyContent: 'center',
    minWidth: 18,
    paddingHorizontal: AppSpaces.S2,
    position: 'absolute',
    right: 0,
    top: AppSpaces.S6,
  },
  count: { fontSize: FSize.S10, fontWeight: '600' },
});
