import { useEffect, useState } from 'react';

import type { Animation } from './Animation';

let loadedPlayer: typeof Animation | undefined;

/**
 * `Animation`, once it has loaded. In the browser it is a separate download, and a plain import of it would move it
 * into the first script.
 */
export function useAnimationPlayer() {
  const [loaded, setLoaded] = useState({ Player: loadedPlayer });

  useEffect(() => {
    import('./Animation').then(
      module => setLoaded({ Player: (loadedPlayer = module.Animation) }),
      () => undefined,
    );
  }, []);

  return loaded;
}
