/*
 * Types a rich text as a tree: a value holds a document, its blocks hold nodes, and an inline
 * nests further nodes down to the texts with their marks. Checking `object` narrows a node to text
 * or inline. Child lists may be absent at each level.
 */
import type { TextStyle } from 'react-native';

export interface SlateMark {
  object: 'mark';
  type: string;
  data?: Record<string, unknown>;
}

export interface SlateText {
  object: 'text';
  text: string;
  marks?: SlateMark[];
}

export interface SlateInline {
  object: 'inline';
  data?: { key?: string };
  nodes?: SlateNode[];
}

export type SlateNode = SlateText | SlateInline;

export interface SlateBlock {
  object: 'block';
  type: string;
  nodes?: SlateNode[];
  style?: TextStyle;
}

/** A short rich text managed on the server. */
export interface SlateValue {
  object: 'value';
  document?: { object: 'document'; nodes?: SlateBlock[] };
}
