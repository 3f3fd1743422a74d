import { deferredComponent } from '@/components/deferred/deferredComponent';
import { letListsDraw } from '@/platform/interactions/letListsDraw.web';

import { App } from './App';

letListsDraw();

const KitPage = deferredComponent(() => import('./kit/KitPage'), 'default');

/** The app; or, at "?kit", the page that shows the parts that screens are made of. */
export function Root() {
  return new URLSearchParams(window.location.search).has('kit') ? <KitPage /> : <App />;
}
