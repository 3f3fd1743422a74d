import { ErrorBoundary } from '@/components/feedback/ErrorBoundary';

import { DynamicLinkListener } from './DynamicLinkListener';
import { NavigationRoot } from './navigation/NavigationRoot';
import { Providers } from './Providers';
import { SessionLayer } from './session/SessionLayer';

/** The store lives outside React, so a retry at this last boundary keeps the session and the draft. */
export function App() {
  return (
    <ErrorBoundary>
      <Providers>
        <DynamicLinkListener />
        <NavigationRoot />
        <SessionLayer />
      </Providers>
    </ErrorBoundary>
  );
}
