import { type ComponentType, type JSXElementConstructor, useEffect } from 'react';

import { loadDeferredChunk, useDeferredChunk } from '@/platform/deferredChunk/deferredChunk';

/** A module that exports a component under `Name`. */
export type ModuleWithExport<Name extends string> = Record<Name, JSXElementConstructor<never>>;

type PropsOf<Component> = Component extends (props: infer Props) => unknown ? Props & object : never;

/**
 * A lazily loaded component. Its module is evaluated on first render; in the browser it is part of the single deferred
 * chunk, and `Placeholder` shows until that has loaded. Write the `import()` inline: see `bundler/`.
 */
export function deferredComponent<Name extends string, Module extends ModuleWithExport<Name>>(
  load: () => Promise<Module>,
  name: Name,
  Placeholder?: ComponentType<PropsOf<Module[Name]>>,
) {
  type Props = PropsOf<Module[Name]>;
  // Babel has replaced the `import()` with a synchronous call.
  const requireModule = load as unknown as () => Record<Name, ComponentType<Props>>;

  return function Deferred(props: Props) {
    const isLoaded = useDeferredChunk() === 'loaded';
    useEffect(() => void loadDeferredChunk(), []);
    const Component: ComponentType<Props> | undefined = isLoaded ? requireModule()[name] : Placeholder;
    return Component ? <Component {...props} /> : null;
  };
}
