/*
 * Offers a button that reads the device position and passes it to the parent as a lat/lng point.
 * The permission status picks one of three forms: a locate button, a button that deals with
 * missing access, or a disabled placeholder. A successful reading starts a countdown that disables
 * the locate button and shows the seconds left in its title.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/components/DesignKit';
import { useLocationPermission } from '@/hooks/locale/useLocationPermission';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { Point } from '@/platform/map/types';
import { AppSpaces } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';
import { findPosition } from '@/utils/functional/findPosition';

import { alertNoPosition } from '../parts/alerts';

const COOLDOWN_SECONDS = 60;

/** Gets the position once, then is disabled for a minute. */
export function DetectGPSButton({ onLocationChange }: { onLocationChange: (location: Point) => void }) {
  const navigation = useNavigation();
  const { status, request, explain } = useLocationPermission();
  const { remaining, start } = useCooldown();

  const { submit: locate, submitting: isLocating } = useSubmit(async () => {
    // Asks only if access isn't granted yet. Any answer other than 'granted' ends the attempt
    // without an alert or a cooldown.
    if (status !== 'granted' && (await request()) !== 'granted') {
      return;
    }
    const position = await findPosition();
    // Finding a position takes time, and the user may have moved to another screen meanwhile. The
    // result is then dropped, along with its alert.
    if (!navigation.isFocused()) {
      return;
    }
    if (position) {
      onLocationChange({ lat: position.coords.latitude, lng: position.coords.longitude });
      // Started only after a position was delivered, so a failed attempt can be repeated without
      // waiting.
      start();
    } else {
      alertNoPosition();
    }
  });

  // 'denied' shares the locate button because a press can still ask for access. 'blocked' is
  // handled below, where a press calls `explain` instead.
  if (status === 'granted' || status === 'denied') {
    return (
      <Button
        buttonStyle={styles.button}
        disabled={remaining > 0}
        loading={isLocating}
        onPress={() => locate()}
        title={`Tìm quận/huyện xung quanh${remaining > 0 ? ` (${remaining}s)` : ''}`}
      />
    );
  }
  if (status === 'blocked' || status === 'unavailable') {
    const press = status === 'blocked' ? explain : () => InfoAlert('Lỗi', 'Không xác định được vị trí của bạn');
    return <Button buttonStyle={styles.button} onPress={press} title="Cho quyền truy cập vị trí" />;
  }
  // Covers a status that is none of the four above, such as one not determined yet.
  return <Button buttonStyle={styles.button} disabled title="Đang xác định..." />;
}

/** Computed from the clock, because timers pause in the background. */
function useCooldown() {
  const [startedAt, setStartedAt] = useState<number>();
  const [remaining, setRemaining] = useState(0);

  useEffect(() => {
    if (startedAt === undefined) {
      return;
    }
    const ticks = setInterval(() => {
      // With 12.4 seconds elapsed, the floor gives 12 and 48 remain. After 90 seconds in the
      // background the next tick yields -30, which stops the timer and, not being above 0, enables
      // the button.
      const left = COOLDOWN_SECONDS - Math.floor((Date.now() - startedAt) / 1000);
      setRemaining(left);
      if (left <= 0) {
        clearInterval(ticks);
      }
    }, 1000);
    return () => clearInterval(ticks);
  }, [startedAt]);

  // A new start time re-runs the effect, whose cleanup clears the previous interval first.
  return { remaining, start: () => setStartedAt(Date.now()) };
}

const styles = StyleSheet.create({ button: { margin: AppSpaces.S16 } });
