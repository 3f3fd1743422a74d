import type { ImageRequireSource, StyleProp, ViewStyle } from 'react-native';

export interface Point {
  lat: number;
  lng: number;
}

interface NamedPoint extends Point {
  name: string;
}

/** The visible area, in degrees. */
export interface Region extends Point {
  latSpan: number;
  lngSpan: number;
}

export interface PlaceMapProps {
  /** The map animates when this changes. */
  region: Region;
  /** Radius in metres. The region is widened to show the whole circle. */
  circle?: Point & { radius: number };
  /** A callout without a description is always open; one with a description opens on tap. */
  marker?: Point & { icon: ImageRequireSource; callout: string; description?: string };
  /** Shows the user's position if permission is already granted. Never requests it. */
  showsUserLocation?: boolean;
  /** How much of the map's edges other views cover, in points. */
  covered?: { top: number; bottom: number };
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Fallback geometry that the browser draws when it has no map tiles. */
export interface Sketch {
  /** Each district's land consists of several polygons. */
  districts: (NamedPoint & { land: Point[][] })[];
  /** Wards, landmarks, and the towns around the city. */
  places: NamedPoint[];
  sea: Point[][];
  /** Their width in metres. */
  rivers: { width: number; course: Point[] }[];
}

export const MOVE_ANIMATION_MS = 350;
/** Time from the start of a move until the callout is shown again. */
export const CALLOUT_DELAY_MS = 700;

export const CIRCLE_FILL = 'rgba(255, 200, 60, 0.25)';
export const CIRCLE_STROKE = 'rgba(255, 200, 60, 1)';
export const MARKER_SIZE_PX = 48;
