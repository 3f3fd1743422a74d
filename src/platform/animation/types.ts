import type { StyleProp, ViewStyle } from 'react-native';

/** A vector-animation document. */
export interface AnimationDocument {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: { p?: string }[];
  layers: object[];
}

export interface AnimationProps {
  source: AnimationDocument;
  /** Plays from the start. */
  isPlaying: boolean;
  loop?: boolean;
  /** Shows the last frame instead of animating. */
  showLastFrame: boolean;
  /** Called when the first frame has rendered. */
  onReady: () => void;
  style?: StyleProp<ViewStyle>;
}
