/*
 * Renders the children in place, without a wrapper, and ignores isModal.
 */
import type { OverWindowProps } from './types';

export const OverWindow = ({ children }: OverWindowProps) => children;
