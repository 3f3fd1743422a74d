import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';

import {
  distanceForStop,
  distances,
  type DistanceTrackProps,
  THUMB_SIZE_PX,
  TRACK_HEIGHT_PX,
  TRACK_LABEL,
  useThumbStop,
} from './distanceStops';
import { DistanceThumb } from './DistanceThumb';

/** An invisible range input handles touch, mouse and keyboard; the visible track is rendered beneath it. */
export function DistanceTrack({ distance, onValueChange, disabled }: DistanceTrackProps) {
  const [stop, setStop] = useThumbStop(distance);
  const [isFocused, setFocused] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  const dragStartStop = useRef<number>(undefined);

  // React's `onChange` fires on every step; the DOM "change" event fires only on release.
  const report = useEffectEvent(() => onValueChange?.(distanceForStop(Number(input.current?.value))));
  useEffect(() => {
    const slider = input.current;
    const onChange = () => report();
    slider?.addEventListener('change', onChange);
    return () => slider?.removeEventListener('change', onChange);
  }, []);

  const progress = (stop - 1) / (distances.length - 1);
  return (
    <View style={styles.box}>
      <View style={styles.line}>
        <View style={[styles.filled, { width: `${progress * 100}%` }]} />
      </View>
      <DistanceThumb stop={stop} style={isFocused && styles.focused} />
      <input
        aria-label={TRACK_LABEL}
        aria-valuetext={`${distanceForStop(stop)} km`}
        disabled={disabled}
        max={distances.length}
        min={1}
        onBlur={() => setFocused(false)}
        onChange={event => setStop(Number(event.target.value))}
        onFocus={event => setFocused(event.target.matches(':focus-visible'))}
        onPointerDown={() => (dragStartStop.current = stop)}
        // The browser fires no "change" when the thumb is released where it started.
        onPointerUp={() => !disabled && dragStartStop.current === stop && onValueChange?.(distanceForStop(stop))}
        ref={input}
        step={1}
        style={{ cursor: disabled ? 'default' : 'pointer', height: '100%', margin: 0, opacity: 0, width: '100%' }}
        type="range"
        value={stop}
      />
    </View>
  );
}

const LINE_HEIGHT_PX = 4;

const styles = StyleSheet.create({
  box: { height: TRACK_HEIGHT_PX },
  line: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: LINE_HEIGHT_PX / 2,
    height: LINE_HEIGHT_PX,
    left: THUMB_SIZE_PX / 2,
    position: 'absolute',
    right: THUMB_SIZE_PX / 2,
    top: (TRACK_HEIGHT_PX - LINE_HEIGHT_PX) / 2,
  },
  filled: { backgroundColor: AppColors.primary_green, borderRadius: LINE_HEIGHT_PX / 2, height: LINE_HEIGHT_PX },
  focused: { boxShadow: `0 0 0 4px ${AppColors.secondary_green}` },
});
