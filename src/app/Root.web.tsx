import { lazy, Suspense } from 'react';

import { letListsDraw } from '@/platform/interactions/letListsDraw.web';

import { App } from './App';

letListsDraw();

const KitPage = lazy(() => import('./kit/KitPage'));

/** The app; or, at "?kit", the page that shows the parts that screens are made of. */
export function Root() {
  if (!new URLSearchParams(window.location.search).has('kit')) {
    return <App />;
  }
  return (
    <Suspense>
      <KitPage />
    </Suspense>
  );
}
