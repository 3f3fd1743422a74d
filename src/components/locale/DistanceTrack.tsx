import Slider from '@react-native-community/slider';
import { useRef } from 'react';
import { Image } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { AppColors } from '@/theme/colors';

import {
  distanceForStop,
  distances,
  type DistanceTrackProps,
  stopForDistance,
  THUMB_SIZE_PX,
  TRACK_HEIGHT_PX,
  TRACK_LABEL,
} from './distanceStops';

// The library indexes the increments by slider value and drops the unit's last character for "1", hence the padding.
const accessibilityProps = { accessibilityIncrements: ['0', ...distances.map(String)], accessibilityUnits: 'km ' };

/** The track and thumb of both distance sliders. */
export function DistanceTrack({ distance, onValueChange, disabled, tapToSeek }: DistanceTrackProps) {
  const isSliding = useRef(false);
  const report = (stop: number) => onValueChange?.(distanceForStop(stop));

  return (
    <Slider
      {...accessibilityProps}
      accessibilityLabel={TRACK_LABEL}
      disabled={disabled}
      maximumTrackTintColor={AppColors.tertiary_grey_3}
      maximumValue={distances.length}
      minimumTrackTintColor={AppColors.primary_green}
      minimumValue={1}
      onSlidingComplete={stop => {
        isSliding.current = false;
        report(stop);
      }}
      onSlidingStart={() => {
        isSliding.current = true;
      }}
      onValueChange={stop => {
        // Screen readers change the value without firing `onSlidingComplete`.
        if (!isSliding.current) {
          report(stop);
        }
      }}
      step={1}
      style={{ height: TRACK_HEIGHT_PX }}
      tapToSeek={tapToSeek}
      thumbImage={Image.resolveAssetSource(IconsAsset.oval())}
      thumbSize={THUMB_SIZE_PX}
      value={stopForDistance(distance)}
    />
  );
}
