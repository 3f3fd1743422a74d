import type { ImageRequireSource, StyleProp, ViewStyle } from 'react-native';

export interface Point {
  lat: number;
  lng: number;
}

export interface NamedPoint extends Point {
  name: string;
}

/** What is in sight, in degrees. */
export interface Region extends Point {
  latSpan: number;
  lngSpan: number;
}

export interface PlaceMapProps {
  /** The map glides to a new one. */
  region: Region;
  /** Its radius in metres. It is seen whole, however narrow the region. */
  circle?: Point & { radius: number };
  /** A callout of one line stands open; one with a description opens when the marker is tapped. */
  marker?: Point & { icon: ImageRequireSource; callout: string; description?: string };
  /** The blue dot where the phone is, as long as the app may know that. The map never asks for access. */
  showsUserLocation?: boolean;
  /** What lies over the map's edges, in points. */
  covered?: { top: number; bottom: number };
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What the browser draws while it has no pictures of the land; the phones' maps bring their own. */
export interface Sketch {
  /** The land of each comes in several pieces. */
  districts: (NamedPoint & { land: Point[][] })[];
  /** Wards, landmarks, and the towns around the city. */
  places: NamedPoint[];
  sea: Point[][];
  /** Their width in metres. */
  rivers: { width: number; course: Point[] }[];
}

export const MOVE_TIME = 350;
/** The callout is back by then, in ms after a move began. */
export const CALLOUT_DELAY = 700;

export const CIRCLE_FILL = 'rgba(255, 200, 60, 0.25)';
export const CIRCLE_STROKE = 'rgba(255, 200, 60, 1)';
export const MARKER_SIZE = 48;
