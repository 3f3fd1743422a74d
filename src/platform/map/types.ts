import type { ImageRequireSource, StyleProp, ViewStyle } from 'react-native';

export interface Point {
  lat: number;
  lng: number;
}

/** What is in sight, in degrees. */
export interface Region extends Point {
  latSpan: number;
  lngSpan: number;
}

export interface PlaceMapProps {
  /** The map glides to a new one. */
  region: Region;
  /** Its radius in metres. */
  circle?: Point & { radius: number };
  marker?: Point & { icon: ImageRequireSource; callout: string };
  /** Shown in the browser while it has no pictures of the land; the phones' maps bring their own. */
  names?: (Point & { shortName: string })[];
  /** What lies over the map's edges, in points. */
  covered?: { top: number; bottom: number };
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
}

export const MOVE_TIME = 350;
/** The callout is back by then, in ms after a move began. */
export const CALLOUT_DELAY = 700;

export const CIRCLE_FILL = 'rgba(255, 200, 60, 0.25)';
export const CIRCLE_STROKE = 'rgba(255, 200, 60, 1)';
export const MARKER_SIZE = 48;
