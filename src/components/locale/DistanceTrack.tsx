import Slider from '@react-native-community/slider';
import { useRef } from 'react';
import { Image } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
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

// The library reads the text at the stop's number, and takes a letter off the unit for "1".
const spoken = { accessibilityIncrements: ['0', ...distances.map(String)], accessibilityUnits: 'km ' };

/** The track and thumb of both distance sliders. */
export function DistanceTrack({ distance, onValueChange, disabled, tapToSeek }: DistanceTrackProps) {
  const isSliding = useRef(false);
  const report = (stop: number) => onValueChange?.(distanceAt(stop));

  return (
    <Slider
      {...spoken}
      accessibilityLabel={TRACK_NAME}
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
        // A screen reader moves the thumb without a touch that could end.
        if (!isSliding.current) {
          report(stop);
        }
      }}
      step={1}
      style={{ height: TRACK_HEIGHT }}
      tapToSeek={tapToSeek}
      thumbImage={Image.resolveAssetSource(IconsAsset.oval)}
      thumbSize={THUMB}
      value={stopOf(distance)}
    />
  );
}
