import type { ReactNode } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { FallbackScreen } from '@/components/feedback/FallbackScreen';

/** Wraps each screen of a navigator, so that one that throws doesn't take the others with it. */
export const screenLayout = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary Frame={FallbackScreen}>{children}</ErrorBoundary>
);
