/*
 * Renders two icon buttons with a number badge, one holding its count in local state and the other
 * reading it from the Redux store. Both pass a service and a response handler to useCount, which
 * asks again on mount and on each home focus event, and hands on a response only while its request
 * is the latest. The resulting number goes to BadgeButton, which draws it in one of two colour
 * variants. Pressing the bell first discards a pending response, then runs the caller's handler.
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

interface PressProps {
  onPress: () => void;
}

export function FavouritesHeartButton({ onPress }: PressProps) {
  const [count, setCount] = useState(0);
  useCount(getFavoriteProductNumberService, ({ responseCode, data }) => {
    // A response with another code leaves the last count, so a failed request does not blank the
    // badge.
    if (responseCode === 200) {
      setCount(Number(data));
    }
  });
  return <BadgeButton icon="heart" label="Mặt hàng yêu thích" count={count} variant={outlined} onPress={onPress} />;
}

export function NotificationBellButton({ onPress }: PressProps) {
  const dispatch = useDispatch();
  // The store owns this count: the response is dispatched rather than kept here, and a change made
  // to it elsewhere also shows on the bell.
  const count = Number(useSelector(notifyBadgeSelector.selector, notifyBadgeSelector.equalityFn));
  const dropPending = useCount(getTotalUnreadNotificationService, ({ data }) =>
    dispatch(NotificationFetchUnreadSuccessAction(data)),
  );

  const press = () => {
    // A pending response would restore the badge.
    dropPending();
    onPress();
  };
  return <BadgeButton icon="notifications" label="Thông báo" count={count} variant={filled} onPress={press} />;
}

/** Lets the tab render first, and merges the mount and the first focus into one request. */
const FETCH_DEBOUNCE_MS = 50;

/** Fetches a count on each focus, ignoring failures. Returns a function that discards the pending response. */
function useCount<Result>(service: () => Promise<Result>, onResponse: (response: Result) => void): () => void {
  const pending = useRef<Promise<Result>>(undefined);
  // The lazy initialiser runs once, so drop keeps one identity and can be an effect dependency
  // without causing a new fetch.
  const [drop] = useState(() => () => {
    pending.current = undefined;
  });

  const fetchCount = useDebouncedCallback(() => {
    const request = service();
    pending.current = request;
    // Promises are compared by identity. If request B starts while A is pending, the ref holds B
    // and A's response is skipped; after drop it holds undefined and neither matches.
    request.then(response => request === pending.current && onResponse(response)).catch(() => undefined);
  }, FETCH_DEBOUNCE_MS);

  useAppEvent(AppEvents.HOMESCREEN_ON_SCREEN_FOCUS, fetchCount);
  useEffect(() => {
    fetchCount();
    return drop;
  }, [fetchCount, drop]);
  return drop;
}

interface BadgeButtonProps extends PressProps {
  icon: IconName;
  label: string;
  count: number;
  variant: { badge: ViewStyle; count: TextStyle };
}

/**
 * Zero shows no badge and adds nothing to the label. With 12 the badge reads 9+, while the
 * accessibility label gives the exact 12.
 */
function BadgeButton({ icon, label, count, variant, onPress }: BadgeButtonProps) {
  return (
    <TouchableDebounce
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      style={styles.button}
      onPress={onPress}
    >
      <Icon icon={icon} />
      {count > 0 && (
        <View style={[styles.badge, variant.badge]}>
          <Text style={[styles.count, variant.count]}>{count > 9 ? '9+' : count}</Text>
        </View>
      )}
    </TouchableDebounce>
  );
}

const outlined = StyleSheet.create({
  badge: { backgroundColor: AppColors.white, borderColor: AppColors.black },
  count: { color: AppColors.black },
});

const filled = StyleSheet.create({
  badge: { backgroundColor: AppColors.primary_pink, borderColor: AppColors.white },
  count: { color: AppColors.white },
});

/**
 * The radius is half of the 18 height, so a single digit sits in a circle, and minWidth lets 9+
 * stretch it sideways.
 */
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
