import { useState } from 'react';

import { DEFAULT_DISTANCE } from '@/models/Locale';

/** The selectable distances, in km. */
export const distances = [1, 3, 5, 10, 15];

/** Stops are 1-based. */
export const stopForDistance = (distance?: number): number =>
  distances.indexOf(distance ?? DEFAULT_DISTANCE) + 1 || distances.indexOf(DEFAULT_DISTANCE) + 1;

export const distanceForStop = (stop: number): number => distances[stop - 1] ?? DEFAULT_DISTANCE;

/** The stop where the thumb is. The user moves it, and so does a new `distance`. */
export function useThumbStop(distance?: number) {
  const [stop, setStop] = useState(stopForDistance(distance));
  const [prevDistance, setPrevDistance] = useState(distance);
  if (prevDistance !== distance) {
    setPrevDistance(distance);
    setStop(stopForDistance(distance));
  }
  return [stop, setStop] as const;
}

export interface DistanceTrackProps {
  distance?: number;
  /** Called on release with the distance in km. */
  onValueChange?: (distance: number) => void;
  disabled?: boolean;
  tapToSeek?: boolean;
}

export const TRACK_HEIGHT_PX = 40;
export const THUMB_SIZE_PX = 20;
export const TRACK_LABEL = 'Khoảng cách';
