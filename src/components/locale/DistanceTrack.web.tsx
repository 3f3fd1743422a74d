import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';

import {
  distanceAt,
  distances,
  type DistanceTrackProps,
  stopOf,
  THUMB,
  TRACK_HEIGHT,
  TRACK_NAME,
} from './distanceStops';

/** The browser's own slider, unseen, takes touches, mouse and keys; what one sees is drawn under it. */
export function DistanceTrack({ distance, onValueChange, disabled }: DistanceTrackProps) {
  const [stop, setStop] = useState(stopOf(distance));
  const [shown, setShown] = useState(distance);
  const [isFocused, setFocused] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  const grabbedAt = useRef<number>(undefined);
  if (shown !== distance) {
    setShown(distance);
    setStop(stopOf(distance));
  }

  // React's own "change" comes with every step; the browser's comes when the thumb is let go.
  const report = useEffectEvent(() => onValueChange?.(distanceAt(Number(input.current?.value))));
  useEffect(() => {
    const slider = input.current;
    const onChange = () => report();
    slider?.addEventListener('change', onChange);
    return () => slider?.removeEventListener('change', onChange);
  }, []);

  const way = (stop - 1) / (distances.length - 1);
  return (
    <View style={styles.box}>
      <View style={styles.line}>
        <View style={[styles.passed, { width: `${way * 100}%` }]} />
        <View style={[styles.thumb, { left: `${way * 100}%` }, isFocused && styles.focused]}>
          <Icon color={null} icon="oval" size={THUMB} />
        </View>
      </View>
      <input
        aria-label={TRACK_NAME}
        aria-valuetext={`${distanceAt(stop)} km`}
        disabled={disabled}
        max={distances.length}
        min={1}
        onBlur={() => setFocused(false)}
        onChange={event => setStop(Number(event.target.value))}
        onFocus={event => setFocused(event.target.matches(':focus-visible'))}
        onPointerDown={() => (grabbedAt.current = stop)}
        // The browser says nothing of a thumb that is let go where it was.
        onPointerUp={() => !disabled && grabbedAt.current === stop && onValueChange?.(distanceAt(stop))}
        ref={input}
        step={1}
        style={{ cursor: disabled ? 'default' : 'pointer', height: '100%', margin: 0, opacity: 0, width: '100%' }}
        type="range"
        value={stop}
      />
    </View>
  );
}

const LINE = 4;

const styles = StyleSheet.create({
  box: { height: TRACK_HEIGHT },
  line: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: LINE / 2,
    height: LINE,
    left: THUMB / 2,
    position: 'absolute',
    right: THUMB / 2,
    top: (TRACK_HEIGHT - LINE) / 2,
  },
  passed: { backgroundColor: AppColors.primary_green, borderRadius: LINE / 2, height: LINE },
  thumb: {
    borderRadius: THUMB / 2,
    height: THUMB,
    marginLeft: -THUMB / 2,
    position: 'absolute',
    top: (LINE - THUMB) / 2,
    width: THUMB,
  },
  focused: { boxShadow: `0 0 0 4px ${AppColors.secondary_green}` },
});
