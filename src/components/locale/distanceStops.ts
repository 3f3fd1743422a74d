import { DEFAULT_DISTANCE } from '@/models/Locale';

/** In km: the sliders stop at these alone. */
export const distances = [1, 3, 5, 10, 15];

/** Counted from 1. */
export const stopOf = (distance?: number): number =>
  distances.indexOf(distance ?? DEFAULT_DISTANCE) + 1 || distances.indexOf(DEFAULT_DISTANCE) + 1;

export const distanceAt = (stop: number): number => distances[stop - 1] ?? DEFAULT_DISTANCE;

export interface DistanceTrackProps {
  distance?: number;
  /** Told of the distance, in km, where the thumb is let go. */
  onValueChange?: (distance: number) => void;
  disabled?: boolean;
  tapToSeek?: boolean;
}

export const TRACK_HEIGHT = 40;
export const THUMB = 20;
export const TRACK_NAME = 'Khoảng cách';
