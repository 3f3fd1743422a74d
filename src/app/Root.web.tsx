import { deferredComponent } from '@/components/deferred/deferredComponent';
import { letListsDraw } from '@/platform/interactions/letListsDraw.web';

import { App } from './App';

letListsDraw();

const KitPage = deferredComponent(() => import('./kit/KitPage'), 'default');

/** The app, or the component gallery at "?kit". */
export function Root() {
  return new URLSearchParams(window.location.search).has('kit') ? <KitPage /> : <App />;
}
