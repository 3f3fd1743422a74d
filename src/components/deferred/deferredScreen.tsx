import { FallbackScreen } from '@/components/feedback/FallbackScreen';
import { ShowError } from '@/components/feedback/ShowError';
import { Spinner } from '@/components/feedback/Spinner';
import { loadDeferredChunk, useDeferredChunk } from '@/platform/deferredChunk/deferredChunk';

import { deferredComponent, type ModuleWithExport } from './deferredComponent';

const NO_NETWORK = { status: 600 };

function LoadingScreen() {
  const hasFailed = useDeferredChunk() === 'failed';
  return (
    <FallbackScreen>
      {hasFailed ? <ShowError error={NO_NETWORK} onPress={loadDeferredChunk} /> : <Spinner />}
    </FallbackScreen>
  );
}

/** `deferredComponent` for a whole screen: a spinner while its code loads, and the error view when that fails. */
export const deferredScreen = <Name extends string, Module extends ModuleWithExport<Name>>(
  load: () => Promise<Module>,
  name: Name,
) => deferredComponent(load, name, LoadingScreen);
