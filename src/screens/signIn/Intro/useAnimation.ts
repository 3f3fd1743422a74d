/*
 * Loads the animation for a slide once the running interactions are over, and shares each download
 * between all components that ask for the same address.
 */
import { useEffect, useState } from 'react';

import type { Animation } from '@/platform/animation/Animation';
import type { AnimationDocument } from '@/platform/animation/types';
import { runAfterInteractions } from '@/platform/interactions/interactions';

type Player = typeof Animation;
type Loaded = [AnimationDocument, Player];

/**
 * Holds promises rather than results, so a second request made during a download joins it.
 */
const cache = new Map<string, Promise<Loaded>>();

async function fetchDocument(url: string): Promise<AnimationDocument> {
  const response = await fetch(url);
  const document = await response.json();
  // An error response with a JSON body is rejected here, while one that isn't JSON already fails
  // while being parsed.
  if (!Array.isArray(document?.layers)) {
    throw new Error(`No animation (${response.status})`);
  }
  return document;
}

/** Loads an animation and its player component. Undefined until both have loaded, or if either fails. */
export function useAnimation(url?: string) {
  const [animation, setAnimation] = useState<{ document: AnimationDocument; Player: Player }>();

  useEffect(() => {
    if (!url) {
      return;
    }
    let isCancelled = false;
    const load = () => {
      if (!cache.has(url)) {
        // Imported on demand, alongside the document, so the player's code isn't needed before the
        // first animation.
        const player = import('@/platform/animation/Animation').then(module => module.Animation);
        cache.set(url, Promise.all([fetchDocument(url), player]));
      }
      cache.get(url)!.then(
        ([document, Player]) => isCancelled || setAnimation({ document, Player }),
        error => {
          // Without this the failed promise would stay, and later mounts could not try again.
          cache.delete(url);
          console.log('An animation of the first slides is missing:', (error as Error).message);
        },
      );
    };
    const cancel = runAfterInteractions(load);
    return () => {
      // Cancelling stops a load that hasn't begun. For one under way the flag only prevents the
      // state update, and its result stays in the cache.
      isCancelled = true;
      cancel();
    };
  }, [url]);
  return animation;
}
