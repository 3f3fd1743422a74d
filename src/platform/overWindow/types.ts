import type { ReactNode } from 'react';

export interface OverWindowProps {
  /** Hides the content behind from screen readers. */
  isModal: boolean;
  children: ReactNode;
}
