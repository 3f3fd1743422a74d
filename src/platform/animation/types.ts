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
  /** Plays it once, from its start. */
  isPlaying: boolean;
  /** Shows the end, where all has arrived, in place of any motion. */
  isStill: boolean;
  /** Its first picture is drawn. */
  onReady: () => void;
  style?: StyleProp<ViewStyle>;
}
