import type { ReactNode } from 'react';

export interface OverWindowProps {
  /** A screen reader leaves out what lies below. */
  isModal: boolean;
  children: ReactNode;
}
