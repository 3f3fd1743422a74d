import Slider from '@react-native-community/slider';
import { useRef, useState } from 'react';
import { Image, Platform, View } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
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

// The library indexes the increments by slider value and drops the unit's last character for "1", hence the padding.
const accessibilityProps = { accessibilityIncrements: ['0', ...distances.map(String)], accessibilityUnits: 'km ' };

// On iOS the library can't load a picture. There it draws a green disc, and the picture covers that at rest.
const hasPlainThumb = Platform.OS === 'ios';
/** Makes the ring in the picture, which has a margin, as large as the disc. */
const PICTURE_SCALE = 1.2;

/** The track and thumb of both distance sliders. */
export function DistanceTrack({ distance, onValueChange, disabled, tapToSeek }: DistanceTrackProps) {
  const isSliding = useRef(false);
  const [isAtRest, setAtRest] = useState(true);
  const [stop, setStop] = useThumbStop(distance);
  const report = (newStop: number) => {
    setStop(newStop);
    onValueChange?.(distanceForStop(newStop));
  };

  return (
    <View>
      <Slider
        {...accessibilityProps}
        accessibilityLabel={TRACK_LABEL}
        disabled={disabled}
        maximumTrackTintColor={AppColors.tertiary_grey_3}
        maximumValue={distances.length}
        minimumTrackTintColor={AppColors.primary_green}
        minimumValue={1}
        onSlidingComplete={newStop => {
          isSliding.current = false;
          setAtRest(true);
          report(newStop);
        }}
        onSlidingStart={() => {
          isSliding.current = true;
          setAtRest(false);
        }}
        onValueChange={newStop => {
          // Screen readers change the value without firing `onSlidingComplete`.
          if (!isSliding.current) {
            report(newStop);
          }
        }}
        step={1}
        style={{ height: TRACK_HEIGHT_PX }}
        tapToSeek={tapToSeek}
        thumbImage={hasPlainThumb ? undefined : Image.resolveAssetSource(IconsAsset.oval())}
        thumbSize={THUMB_SIZE_PX}
        thumbTintColor={hasPlainThumb ? AppColors.primary_green : undefined}
        value={stop}
      />
      {hasPlainThumb && isAtRest && <DistanceThumb stop={stop} style={{ transform: [{ scale: PICTURE_SCALE }] }} />}
    </View>
  );
}
