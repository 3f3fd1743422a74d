import type { ReactNode } from 'react';

import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';
import { FallbackScreen } from '@/components/feedback/FallbackScreen';

/** Gives each screen its own error boundary, so that one crash doesn't take down the others. */
export const screenLayout = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary Frame={FallbackScreen}>{children}</ErrorBoundary>
);
