import { deferredComponent } from '@/components/deferred/deferredComponent';
import { unblockListRendering } from '@/platform/interactions/unblockListRendering.web';

import { App } from './App';

unblockListRendering();

const KitPage = deferredComponent(() => import('./kit/KitPage'), 'default');

/** The app, or the component gallery at "?kit". */
export function Root() {
  return new URLSearchParams(window.location.search).has('kit') ? <KitPage /> : <App />;
}
